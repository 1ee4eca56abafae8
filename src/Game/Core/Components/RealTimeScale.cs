namespace Linxi.Game;

/// <summary>Base of what keeps its pace in slow motion but stands still in a pause: the camera, weapons, overlays.</summary>
public abstract class RealTimeScale : Component
{
    /// <summary>Stops all of them while the game goes on, as when the view follows a bullet. Pauses leave it alone.</summary>
    public static float timeScale = 1;

    readonly RealClock clock = new();

    public float realTime => clock.Now;

    /// <summary>The real time between the last two updates, pause or not.</summary>
    public float realTimeDelta => clock.Delta;

    /// <summary>Call once a step: the seconds by which to move on.</summary>
    public float UpdateRealTimeDelta() => clock.Advance() * (Time.Stopped ? 0 : timeScale);

    /// <summary>Time spent switched off is never handed out, so whoever overrides this calls it.</summary>
    protected override void Enabled() => clock.Restart();
}
