namespace Linxi.Game;

/// <summary>
/// Base of the air distortions that destroy themselves when their time is up. One that a level places stays, unless the level
/// sets a duration.
/// </summary>
public abstract class TimedAirObject : AirObject
{
    const float FadeSeconds = 0.5f;

    public float totalDuration = float.MaxValue;

    float currentTime;

    /// <summary>The elapsed part of the lifetime, from 0 to 1.</summary>
    protected float Progress => Math.Min(currentTime / totalDuration, 1);

    /// <summary>The fade over the first and the last half second of the lifetime, from 0 to 1.</summary>
    protected float Fade => Math.Clamp(Math.Min(currentTime, totalDuration - currentTime) / FadeSeconds, 0, 1);

    protected void Begin(float duration)
    {
        totalDuration = duration;
        currentTime = 0;
        Show();
    }

    protected override void Step()
    {
        currentTime += Time.Delta;
        Show();
        if (currentTime > totalDuration) Owner.Destroy();
    }

    protected abstract void Show();
}
