namespace Linxi.Game;

/// <summary>The Cousin throws his hose at the hero.</summary>
public sealed class FirehoseBossThrowNode : PatientBossNode<ZombieFirehoseBoss>
{
    /// <summary>The time before the throw, in steps instead of seconds.</summary>
    public float startThrowTime;

    public float throwDamage;

    protected override void Drive(ZombieFirehoseBoss boss) => boss.Throw(this);
}
