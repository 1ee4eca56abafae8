namespace Linxi.Game;

/// <summary>
/// The mandarin beckons, and the waves on its object come one after the other, enraged. It doesn't wait for them.
/// </summary>
public sealed class ChineseBossCallNode : PatientBossNode<ZombieChineseBoss>
{
    public List<StgZombieWave> Waves => ZombieWave.Below(Owner);

    protected override bool StopsBoss => false;

    protected override void Drive(ZombieChineseBoss boss) => boss.Call(this);
}
