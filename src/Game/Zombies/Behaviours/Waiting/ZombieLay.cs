namespace Linxi.Game;

/// <summary>A zombie that lies like a corpse until it is woken or hit, and is invulnerable until it has stood up.</summary>
public sealed class ZombieLay : ZombieGrounded
{
    public ZombieLay() => noHurt = true;

    protected override float RiseTime => 1.5f;
    public override string StateMachine => "CommonLay1";

    protected override void React(Wound wound)
    {
        if (!noHurt)
        {
            base.React(wound);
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
