namespace Linxi.Game;

/// <summary>
/// Base of the zombies that fall straight down from their spawn point, dead or alive, and join the fight on the ground.
/// </summary>
public abstract class ZombieFaller : ZombieAbs
{
    public const int STATE_FALL = 10;

    const float Gravity = 25;

    // Nobody falls from less: he has come out of the water beside him.
    const float LowestFall = 1.4f;

    float fallSpeed;
    float groundHeight;

    public override bool ComesWalking => false;

    protected override bool StartsOnGround => false;

    /// <summary>A lure has no effect before the zombie has landed and recovered.</summary>
    public override void AttackToWalk()
    {
        if (state < STATE_FALL) base.AttackToWalk();
    }

    protected override void SetProp()
    {
        SetStateMachine(mirrored: false);
        anim.Speed = Rng.Gameplay.Range(0.9f, 1.1f);
        state = STATE_FALL;
        groundHeight = GroundHeight;
        if (Owner.Position.Y - groundHeight < LowestFall) PrefabResources.Spawn("Effect/Surfacing", Owner.Position);
    }

    protected override void Step()
    {
        bool isFalling = state == STATE_FALL;
        base.Step();
        if (isFalling) ProcessFall();
    }

    protected virtual void ProcessFall()
    {
        fallSpeed += Gravity * Time.Delta;
        float height = Math.Max(Owner.Position.Y - fallSpeed * Time.Delta, groundHeight);
        Owner.Position = Owner.Position with { Y = height };
        if (height > groundHeight) return;
        PrefabResources.Spawn("Effect/HitGround", Owner.Position, Quaternion.Identity);
        state = STATE_IDLE;
        if (isDead) return;
        agent.On = true;
        Land();
    }

    protected abstract void Land();
}
