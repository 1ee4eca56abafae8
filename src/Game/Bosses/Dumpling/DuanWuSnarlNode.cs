namespace Linxi.Game;

/// <summary>The Dumpling roars, a number of times. Each roar drains the hero until it ends.</summary>
public sealed class DuanWuSnarlNode : PatientBossNode<ZombieDuanWuBoss>
{
    public float duration = 5, dmgPerSecond = 10;

    /// <summary>Seconds before the first roar, and before each further one.</summary>
    public float startSnarlInterval = 2, snarlInterval = 5;

    public int snarlCount = 1;

    protected override void Drive(ZombieDuanWuBoss boss) => boss.Snarl(this);
}
