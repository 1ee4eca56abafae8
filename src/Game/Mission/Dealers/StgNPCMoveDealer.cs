namespace Linxi.Game;

/// <summary>Places a person and tells them where to go.</summary>
sealed class StgNPCMoveDealer(StgEventNPCMove move) : StgPrefabBornDealer(move)
{
    protected override StgPrefabAbs? Activate(SceneObject placed)
    {
        if (placed.Get<ZombieTarget>() is not { } person)
        {
            placed.Destroy();
            return null;
        }
        person.targetPos = move.targetPosition;
        person.targetPos2 = move.targetPosition2;
        placed.Active = true;
        return person;
    }
}
