namespace Linxi.Game;

/// <summary>Breaks all glass and boards within its range, and scares up the crows.</summary>
public sealed class GameItemBreakThingTrigger : StgPrefabAbs
{
    public int range = 10;

    public override void Show()
    {
        base.Show();
        foreach (var thing in Scene.All<GameItemBreakThing>())
            if (Vector3.Distance(thing.Owner.Position, Owner.Position) < range) thing.DoBreak();
        BirdsController.INSTANCE?.NotifyBird(Owner.Position);
    }
}
