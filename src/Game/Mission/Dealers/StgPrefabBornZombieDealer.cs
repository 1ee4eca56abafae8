namespace Linxi.Game;

/// <summary>Spawns a level object, and the event's waves when the object asks for them.</summary>
sealed class StgPrefabBornZombieDealer(StgEventPrefabBornZombie stgEvent) : StgPrefabBornDealer(stgEvent)
{
    bool isZombieBorn;

    protected override StgPrefabAbs? Activate(SceneObject instance)
    {
        var stgPrefab = base.Activate(instance);
        if (stgPrefab == null) Log.Warning($"Prefab {instance.Name} dont have StgPrefabAbs");
        else stgPrefab.notifyZombieBorn = NotifyZombieBorn;
        return stgPrefab;
    }

    protected override void BornEnd() => UnblockScript();

    void NotifyZombieBorn()
    {
        if (isZombieBorn) return;
        isZombieBorn = true;
        StgZombieBornDealer.StartFromGame(stgEvent.Waves);
    }
}
