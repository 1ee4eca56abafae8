namespace Linxi.Game;

/// <summary>Base of components that run on unscaled time but stop in a pause: the camera, weapons, overlays.</summary>
public abstract class RealTimeScale : Component
{
    /// <summary>
    /// The time scale of all these components. 0 freezes them while the game goes on, as when a
    /// bullet camera runs. Pauses don't change it.
    /// </summary>
    public static float timeScale = 1;

    readonly RealClock clock = new();

    /// <summary>The unscaled delta time of this step. Call it once a step.</summary>
    public float UpdateRealTimeDelta() => clock.Advance() * (Time.Stopped ? 0 : timeScale);

    /// <summary>Leaves out the time spent disabled, so an override has to call it.</summary>
    protected override void Enabled() => clock.Restart();
}
