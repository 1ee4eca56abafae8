namespace Linxi.Game;

/// <summary>The cousin charges the hero and strikes, until the last blow has landed.</summary>
public sealed class FirehoseBossAttackNode : PatientBossNode<ZombieFirehoseBoss>
{
    public float MoveSpeed = 11;

    /// <summary>Seconds from one blow to the next. For the first they count from when he sets off.</summary>
    public float attackInterval = 4;

    public float dmg = 10;
    public int attackCount = 1;

    protected override bool StopsBoss => false;

    protected override void Drive(ZombieFirehoseBoss boss) => boss.MoveToHero(this);
}
