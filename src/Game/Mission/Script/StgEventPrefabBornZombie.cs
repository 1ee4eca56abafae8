namespace Linxi.Game;

/// <summary>Places a level object that decides for itself when these waves come.</summary>
public sealed class StgEventPrefabBornZombie(ScriptNode node) : StgEventPlacing(StgEventType.PrefabBornZombie, node["PXL"])
{
    public override List<StgZombieWave> Waves { get; } = StgZombieWave.ReadAll(node);
}
