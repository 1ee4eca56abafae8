namespace Linxi.Game;

/// <summary>
/// Bends the air for its time and then destroys itself. One that a level places lasts, unless that says how long.
/// </summary>
public abstract class TimedAirObject : AirObject
{
    const float FadeSeconds = 0.5f;

    public float totalDuration = float.MaxValue;

    float currentTime;

    /// <summary>From 0 to 1 over its life.</summary>
    protected float Progress => Math.Min(currentTime / totalDuration, 1);

    /// <summary>In over the first half second and out over the last.</summary>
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
