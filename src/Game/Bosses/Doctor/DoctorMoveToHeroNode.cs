namespace Linxi.Game;

/// <summary>The Doctor charges the hero and claws at him, until he has hit him often enough.</summary>
public sealed class DoctorMoveToHeroNode : BossNode<ZombieDoctorBoss>
{
    /// <summary>Seconds from his arrival to the first blow, and from one to the next.</summary>
    public float startAttackInterval = 1, attackInterval = 4;

    public float dmg = 10;
    public int attackCount = 8;

    protected override void Drive(ZombieDoctorBoss doctor) => doctor.MoveToHero(this);
}
