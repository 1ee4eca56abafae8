namespace Linxi.Game;

/// <summary>An enemy without behaviour, on which the viewer shows fire and the outline.</summary>
sealed class ViewedZombie : ZombieAbs
{
    // Its attack clips hurt nobody.
    public ViewedZombie() => lastAttackTime = double.PositiveInfinity;

    public required Action BurntDown { get; init; }

    public override void BodyFadeEnd() => BurntDown();

    protected override void Created() => agent.On = false;

    protected override void Step()
    {
    }

    protected override void SetProp()
    {
    }
}
