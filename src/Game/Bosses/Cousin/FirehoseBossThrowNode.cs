namespace Linxi.Game;

/// <summary>The cousin throws his hose at the hero.</summary>
public sealed class FirehoseBossThrowNode : PatientBossNode<ZombieFirehoseBoss>
{
    /// <summary>Steps, not seconds, before he raises it.</summary>
    public float startThrowTime;

    public float throwDamage;

    protected override void Drive(ZombieFirehoseBoss boss) => boss.Throw(this);
}
