/*
 * SetProp finds the ground once with a ray, Step drives the fall towards it, and on touching down
 * ProcessFall switches the agent on and lets Land choose what follows.
 */
namespace Linxi.Game;

/// <summary>Drops straight down from where it was born, dead or alive, and joins the fight on the ground.</summary>
public abstract class ZombieFaller : ZombieAbs
{
    public const int STATE_FALL = 10;

    const float Gravity = 25;
    const float LongestFall = 100;

    float fallSpeed;
    float groundHeight;

    protected abstract string Machine { get; }
    protected override bool StartsOnGround => false;

    /// <summary>A lure doesn't reach it before it is down and going.</summary>
    public override void AttackToWalk()
    {
        // Lying (11) and getting up (12) in the subclasses lie above STATE_FALL, so they are shut
        // out too.
        if (state < STATE_FALL) base.AttackToWalk();
    }

    protected override void SetProp()
    {
        Equip(Machine, mirrored: false);
        anim.Speed = Rng.Play.Range(0.9f, 1.1f);
        state = STATE_FALL;
        var below = Physics.Ray(Owner.Position, -Vector3.UnitY, LongestFall, LayerMask.Of("Scene"));
        // With no ground within reach its own height serves as the ground, and it lands in its
        // first falling step.
        groundHeight = (below?.Point ?? Owner.Position).Y;
    }

    protected override void Step()
    {
        bool falls = state == STATE_FALL;
        base.Step();
        if (falls) ProcessFall();
    }

    protected virtual void ProcessFall()
    {
        fallSpeed += Gravity * Time.Delta;
        // Never sinks below the ground, however long the step, so the landing test below is sure
        // to be met.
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
