namespace Linxi.Game;

/// <summary>Spawns a level object that decides when the event's zombie waves start.</summary>
public sealed class StgEventPrefabBornZombie(ScriptNode node) : StgEventPlacing(StgEventType.PrefabBornZombie, node["PXL"])
{
    public override List<StgZombieWave> Waves { get; } = StgZombieWave.ReadAll(node);
}
