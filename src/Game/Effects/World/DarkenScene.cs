namespace Linxi.Game;

/// <summary>
/// Sinks the level into night within a second, but for a pool of light round a point or a moving body, and brings it back. All
/// that the level's shaders light takes part, bodies that come later included; the weapon in hand doesn't.
/// </summary>
public sealed class DarkenScene : Component
{
    const float FadeSeconds = 1;

    public enum STATE { NULL, START, RUN, END }

    /// <summary>
    /// The radius of the pool of light, the factor by which its fully lit core is smaller, and the light that is left outside.
    /// </summary>
    float rangeOfLight = 20, strongRate = 3, minLight = 0.2f;

    Vector3 focusLocation;
    SceneObject? focusTransform;
    float timer, currentAmp;

    public static DarkenScene? INSTANCE { get => field.Alive(); private set; }

    public STATE currentState { get; private set; }

    public void SetLight(float range, float amp, float minamp) =>
        (rangeOfLight, strongRate, minLight) = (range, amp > 0 ? amp : 1, minamp);

    public void TurnBlack(Vector3 position)
    {
        (focusLocation, focusTransform) = (position, null);
        (currentState, timer, currentAmp) = (STATE.START, 0, 0);
    }

    /// <summary>
    /// Darkens the level round a body. The light follows the body, and stays at its last position once it is gone.
    /// </summary>
    public void TurnBlack(SceneObject focus)
    {
        TurnBlack(focus.Position);
        focusTransform = focus;
    }

    public void ReturnNormal()
    {
        if (currentState != STATE.NULL) (currentState, timer) = (STATE.END, 0);
    }

    protected override void Created() => INSTANCE = this;

    protected override void Step()
    {
        if (currentState == STATE.NULL) return;
        timer += Time.Delta;
        if (currentState == STATE.END) currentAmp = Math.Max(currentAmp - Time.Delta / FadeSeconds, 0);
        else currentAmp = Math.Min(currentAmp + Time.Delta / FadeSeconds, 1);
        if (timer > FadeSeconds && currentState != STATE.RUN)
            currentState = currentState == STATE.START ? STATE.RUN : STATE.NULL;
        SetAmp(currentAmp);
    }

    protected override void Disabled() => Atmosphere.Current.FocusRange = default;

    void SetAmp(float amp)
    {
        if (focusTransform.Alive() is { } body) focusLocation = body.Position;
        var atmosphere = Atmosphere.Current;
        atmosphere.FocusLocation = new(focusLocation, 1 - amp);
        atmosphere.FocusRange = currentState == STATE.NULL ? default : new(rangeOfLight, rangeOfLight / strongRate, minLight, 1);
    }
}
