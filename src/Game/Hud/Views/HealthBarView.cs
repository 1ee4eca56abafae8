namespace Linxi.Game;

/// <summary>A health bar with a second bar that lags behind to show recent damage. It doesn't slow down with the game.</summary>
public abstract class HealthBarView : Component
{
    public Sprite bottomFillSprite, fillSprite;

    float currentPercent = 1;

    /// <summary>The health from 0 to 1.</summary>
    protected abstract float targetPercent { get; }

    /// <summary>Lets the lagging bar catch up at once.</summary>
    protected void ResetPercent() => currentPercent = targetPercent;

    protected override void Started() => ResetPercent();

    protected override void Step()
    {
        currentPercent = float.Lerp(currentPercent, targetPercent, Time.RealDelta);
        fillSprite.FillAmount = targetPercent;
        bottomFillSprite.FillAmount = currentPercent;
    }
}
