namespace Linxi.Game;

/// <summary>
/// The Mandarin beckons, and the waves on the node's object come one after the other, enraged. The node doesn't wait for them.
/// </summary>
public sealed class ChineseBossCallNode : PatientBossNode<ZombieChineseBoss>
{
    public List<StgZombieWave> Waves => ZombieWave.Below(Owner);

    protected override bool StopsBoss => false;

    protected override void Drive(ZombieChineseBoss boss) => boss.Call(this);
}
