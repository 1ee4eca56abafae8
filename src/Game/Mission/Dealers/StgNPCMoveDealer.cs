namespace Linxi.Game;

/// <summary>Places an NPC and sets its destinations.</summary>
sealed class StgNPCMoveDealer(StgEventNPCMove move) : StgPrefabBornDealer(move)
{
    protected override StgPrefabAbs? Activate(SceneObject instance)
    {
        if (instance.Get<ZombieTarget>() is not { } npc)
        {
            instance.Destroy();
            return null;
        }
        npc.targetPos = move.targetPosition;
        npc.targetPos2 = move.targetPosition2;
        instance.Active = true;
        return npc;
    }
}
