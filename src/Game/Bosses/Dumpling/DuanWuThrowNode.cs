namespace Linxi.Game;

/// <summary>The Dumpling throws boulders at the hero.</summary>
public sealed class DuanWuThrowNode : PatientBossNode<ZombieDuanWuBoss>
{
    /// <summary>Seconds before the first throw, and before each further one.</summary>
    public float startThrowTime, throwInterval;

    public float throwDamage;
    public int attackCount = 2;

    protected override void Drive(ZombieDuanWuBoss boss) => boss.Throw(this);
}
