using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>Spawns a level object that decides when the event's zombie waves start.</summary>
public sealed class StgEventPrefabBornZombie(ScriptNode node) : StgEventPlacing(StgEventType.PrefabBornZombie, node["PXL"])
{
    public override List<StgZombieWave> Waves { get; } = StgZombieWave.ReadAll(node);

    protected override XElement[] Data => [new XElement("PXL", base.Data), StgZombieWave.WriteAll(Waves)];
}
