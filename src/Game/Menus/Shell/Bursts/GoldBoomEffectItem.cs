namespace Linxi.Game;

/// <summary>An icon in a burst of money.</summary>
public class GoldBoomEffectItem : SpinningIcon
{
    const float Life = 3;

    protected float Age { get; private set; }

    protected override void Move(float seconds)
    {
        base.Move(seconds);
        Age += seconds;
        if (Age >= Life) Owner.Destroy();
    }
}
