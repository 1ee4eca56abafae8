namespace Linxi.Game;

/// <summary>Kneels at its meal until it is woken or hit. It does everything twice a step, so it is a hasty fighter.</summary>
public sealed class ZombieEat : ZombieGrounded
{
    const float TurnSpeedGain = 10;

    bool wasFeeding;

    protected override float RiseTime => 2.5f;
    protected override string Machine => "CommonEat1";
    protected override bool CanFlinch => isZombieStand;

    public override void WakeUp()
    {
        if (IsWaiting && !isDead) anim.Speed = Rng.Play.Range(0.4f, 0.75f);
        base.WakeUp();
    }

    public override void Hit(float dmg, Vector2 attackedBlend, Vector2 attackedForce, float basePower)
    {
        // The hit wakes everybody near, this one too, before it gets to be startled.
        wasFeeding = IsWaiting;
        if (!isZombieStand) attackedSeed = 1;
        base.Hit(dmg, attackedBlend, attackedForce, basePower);
    }

    protected override void SetProp()
    {
        base.SetProp();
        anim.Speed = Rng.Play.Range(0.5f, 1f);
        if (Scene.Find("EatTarget") is { } meal) Owner.LookAt(meal.Position with { Y = Owner.Position.Y });
    }

    protected override void ProcessState()
    {
        base.ProcessState();
        base.ProcessState();
    }

    protected override void Startle()
    {
        if (wasFeeding) JumpUp();
        else base.Startle();
    }

    protected override void ProcessMove()
    {
        agent.TurnSpeed = Math.Min(agent.TurnSpeed + TurnSpeedGain * Time.Delta, RisenTurnSpeed);
        base.ProcessMove();
    }
}
