namespace Linxi.Game;

/// <summary>An enemy without a will, for the effects that others have on one.</summary>
sealed class ViewedZombie : ZombieAbs
{
    // It strikes nobody, whatever clip is played.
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
