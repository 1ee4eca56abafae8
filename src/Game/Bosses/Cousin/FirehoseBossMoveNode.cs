/*
 * Hands its place and speed to the boss's MoveTo, which divides the speed by his scale.
 */
namespace Linxi.Game;

/// <summary>The Cousin walks to a place.</summary>
public sealed class FirehoseBossMoveNode : PatientBossNode<ZombieFirehoseBoss>
{
    public Vector3 bossPosition;
    public float moveSpeed = 11;

    protected override bool StopsBoss => false;

    protected override void Drive(ZombieFirehoseBoss boss) => boss.MoveTo(this);
}
