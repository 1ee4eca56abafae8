namespace Linxi.Game;

/// <summary>Opens all lift doors within its range.</summary>
public sealed class GameItemLiftDoorTrigger : StgPrefabAbs
{
    public float range = 10;

    public override void Show()
    {
        base.Show();
        foreach (var door in Scene.All<GameItemLiftDoor>())
            if (Vector3.Distance(door.Owner.Position, Owner.Position) <= range) door.Open();
    }
}
