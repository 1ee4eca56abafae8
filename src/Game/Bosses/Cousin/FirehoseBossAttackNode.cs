namespace Linxi.Game;

/// <summary>The Cousin charges the hero and strikes, until the last blow has landed.</summary>
public sealed class FirehoseBossAttackNode : PatientBossNode<ZombieFirehoseBoss>
{
    public float MoveSpeed = 11;

    /// <summary>Seconds between blows. For the first one they count from the start of the charge.</summary>
    public float attackInterval = 4;

    public float dmg = 10;
    public int attackCount = 1;

    protected override bool StopsBoss => false;

    protected override void Drive(ZombieFirehoseBoss boss) => boss.MoveToHero(this);
}
