namespace Linxi.Game;

/// <summary>Spawns a level object and waits until it has finished. One that cannot be spawned never blocks the script.</summary>
class StgPrefabBornDealer(StgEventPlacing placing) : StgEventDealer
{
    protected override string Missing => $"{placing.TemplatePath} {placing.behaviour}";

    protected override void Execute()
    {
        var rotation = Quaternion.FromEuler(placing.eulerAngles);
        var instance = PrefabResources.Get(placing.TemplatePath)?.Copy(null, placing.position, rotation);
        if (instance == null || Activate(instance) is not { } stgPrefab)
        {
            Finish();
            return;
        }
        stgPrefab.behaviour = placing.behaviour;
        stgPrefab.endDelegate += BornEnd;
        stgPrefab.Show();
    }

    /// <summary>Activates the instance and returns the component to show.</summary>
    protected virtual StgPrefabAbs? Activate(SceneObject instance)
    {
        instance.Active = true;
        return instance.Get<StgPrefabAbs>();
    }

    protected virtual void BornEnd() => Finish();
}
