namespace Linxi.Game;

/// <summary>Waves of zombies, all started together.</summary>
public sealed class StgEventZombieBorn(List<StgZombieWave> waves) : StgEventAbs(StgEventType.ZombieBorn)
{
    public override List<StgZombieWave> Waves { get; } = waves;
}
