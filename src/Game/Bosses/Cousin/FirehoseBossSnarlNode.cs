namespace Linxi.Game;

/// <summary>The Cousin roars, a number of times. It does no harm, and leaves time to reload.</summary>
public sealed class FirehoseBossSnarlNode : PatientBossNode<ZombieFirehoseBoss>
{
    public float duration = 5;

    /// <summary>Seconds before the first roar, and before each further one.</summary>
    public float startSnarlInterval = 2, snarlInterval = 5;

    public int snarlCount = 1;

    protected override void Drive(ZombieFirehoseBoss boss) => boss.Snarl(this);
}
