namespace Linxi.Game;

/// <summary>The Doctor walks to a place, invulnerable on the way.</summary>
public sealed class DoctorMoveNode : BossNode<ZombieDoctorBoss>
{
    public Vector3 bossPosition;

    protected override void Drive(ZombieDoctorBoss doctor) => doctor.MoveTo(this);
}
