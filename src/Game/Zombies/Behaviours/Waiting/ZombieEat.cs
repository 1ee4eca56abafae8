namespace Linxi.Game;

/// <summary>
/// A zombie that kneels and eats until it is woken or hit. It updates its state twice a step, so it attacks twice as fast.
/// </summary>
public sealed class ZombieEat : ZombieGrounded
{
    const float TurnAcceleration = 10;

    bool wasEating;

    protected override float RiseTime => 2.5f;
    public override string StateMachine => "CommonEat1";
    protected override bool CanFlinch => isZombieStand;

    public override void WakeUp()
    {
        if (IsWaiting && !isDead) anim.Speed = Rng.Gameplay.Range(0.4f, 0.75f);
        base.WakeUp();
    }

    protected override void React(Wound wound)
    {
        // The hit wakes all zombies nearby, this one included, before Startle is called.
        wasEating = IsWaiting;
        if (!isZombieStand) attackedSeed = 1;
        base.React(wound);
    }

    protected override void SetProp()
    {
        base.SetProp();
        anim.Speed = Rng.Gameplay.Range(0.5f, 1f);
        if (Scene.Find("EatTarget") is { } meal) Owner.LookAt(meal.Position with { Y = Owner.Position.Y });
    }

    protected override void ProcessState()
    {
        base.ProcessState();
        base.ProcessState();
    }

    protected override void Startle()
    {
        if (wasEating) JumpUp();
        else base.Startle();
    }

    protected override void ProcessMove()
    {
        agent.TurnSpeed = Math.Min(agent.TurnSpeed + TurnAcceleration * Time.Delta, RisenTurnSpeed);
        base.ProcessMove();
    }
}
