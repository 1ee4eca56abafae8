namespace Linxi.Game;

/// <summary>Lies like a corpse until it is woken or hit, and is invulnerable until it has stood up.</summary>
public sealed class ZombieLay : ZombieGrounded
{
    public ZombieLay() => noHurt = true;

    protected override float RiseTime => 1.5f;
    public override string StateMachine => "CommonLay1";

    public override void Hit(float dmg, Vector2 attackedBlend, Vector2 attackedForce, float basePower)
    {
        if (!noHurt)
        {
            base.Hit(dmg, attackedBlend, attackedForce, basePower);
            return;
        }
        if (IsWaiting) JumpUp();
        StgZombieBornDealer.WakeUpAllZombies();
    }

    protected override void ProcessState()
    {
        noHurt = !isZombieStand;
        base.ProcessState();
    }
}
