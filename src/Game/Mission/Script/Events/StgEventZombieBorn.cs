using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>Starts one or more zombie waves at the same time.</summary>
public sealed class StgEventZombieBorn(List<StgZombieWave> waves) : StgEventAbs(StgEventType.ZombieBorn)
{
    public override List<StgZombieWave> Waves { get; } = waves;

    protected override XElement[] Data => [StgZombieWave.WriteAll(Waves)];
}
