namespace Linxi.Game;

/// <summary>The Dumpling walks to a place.</summary>
public sealed class DuanWuMoveNode : PatientBossNode<ZombieDuanWuBoss>
{
    public Vector3 bossPosition;
    public float desiredSpeed = 8;

    protected override void Drive(ZombieDuanWuBoss boss) => boss.MoveTo(this);
}
