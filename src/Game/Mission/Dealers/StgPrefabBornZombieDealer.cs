namespace Linxi.Game;

/// <summary>Places a level object and stays, to release the event's waves when the object asks for them.</summary>
sealed class StgPrefabBornZombieDealer(StgEventPrefabBornZombie trap) : StgPrefabBornDealer(trap)
{
    bool isZombieBorn;

    protected override StgPrefabAbs? Activate(SceneObject placed)
    {
        var stgPrefab = base.Activate(placed);
        if (stgPrefab == null) Log.Warning($"Prefab {placed.Name} dont have StgPrefabAbs");
        else stgPrefab.notifyZombieBorn = NotifyZombieBorn;
        return stgPrefab;
    }

    protected override void BornEnd() => ReleaseList();

    void NotifyZombieBorn()
    {
        if (isZombieBorn) return;
        isZombieBorn = true;
        StgZombieBornDealer.StartFromGame(trap.Waves);
    }
}
