namespace Linxi.Game;

/// <summary>Clears the blocked edges of all paths around it.</summary>
public sealed class GameItemRemoveObstacle : StgPrefabAbs
{
    public override void Show()
    {
        foreach (var path in Scene.All<ZombiePath>())
            path.RemoveObstacle(Owner.Position);
        FinishAndDestroy();
    }
}
