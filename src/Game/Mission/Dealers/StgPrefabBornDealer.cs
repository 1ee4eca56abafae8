namespace Linxi.Game;

/// <summary>Places a level object and waits for it to end. What cannot be placed never holds the list.</summary>
class StgPrefabBornDealer(StgEventPlacing placing) : StgEventDealer
{
    protected override void Go()
    {
        var rotation = Quaternion.FromEuler(placing.eulerAngles);
        var placed = PrefabResources.Get(placing.TemplatePath)?.Copy(null, placing.position, rotation);
        if (placed == null || Activate(placed) is not { } stgPrefab)
        {
            Finish();
            return;
        }
        stgPrefab.behaviour = placing.behaviour;
        stgPrefab.endDelegate += BornEnd;
        stgPrefab.Show();
    }

    /// <summary>Switches the copy on, and tells which of its components is to be shown.</summary>
    protected virtual StgPrefabAbs? Activate(SceneObject placed)
    {
        placed.Active = true;
        return placed.Get<StgPrefabAbs>();
    }

    protected virtual void BornEnd() => Finish();
}
