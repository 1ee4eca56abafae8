/*
 * Moves focus depth and range together over one duration. SetFloat supplies the targets, and
 * OnStart then applies the minimum duration and restarts the clock. When Update arrives, the
 * targets become the starting point of the next run, so the focus travels on from there.
 */
namespace Linxi.Game;

/// <summary>Depth of field. The focus travels from one depth to another.</summary>
public sealed class ScreenDepthEffect(Material material) : AbsEffect(CEffect.ScreenDepth, material)
{
    const string FocusDepth = "_FocusDepth", FocusRange = "_FocusRange";
    const float MinDuration = 0.1f;

    float fromDepth, toDepth, duration, fromRange, focusRange, rangeAtFade, time;

    public override void SetFloat(string name, float value)
    {
        if (name == "fromDepth") fromDepth = value;
        if (name == "toDepth") toDepth = value;
        if (name == "duration") duration = value;
        // Stored as a reciprocal: 2 becomes 0.5. Zero and negative values become 0, which avoids a
        // division by zero.
        if (name == "focusRange") focusRange = value > 0 ? 1 / value : 0;
    }

    public override void OnStart()
    {
        state = EffectState.Showing;
        // Keeps the divisor in Update above zero, even if no duration was set.
        duration = Math.Max(duration, MinDuration);
        time = 0;
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        if (state != EffectState.Showing) return;
        time = Math.Min(time + deltaTime, duration);
        mat.SetFloat(FocusDepth, float.Lerp(fromDepth, toDepth, time / duration));
        mat.SetFloat(FocusRange, float.Lerp(fromRange, focusRange, time / duration));
        if (time < duration) return;
        (fromDepth, fromRange) = (toDepth, focusRange);
        state = EffectState.Show;
    }

    public override void OnFadeOutStart()
    {
        rangeAtFade = mat.GetFloat(FocusRange);
        // A run cut short by the fade also counts as having arrived.
        fromDepth = toDepth;
    }

    public override void OnFadeOutUpdate(float t) => mat.SetFloat(FocusRange, (1 - t) * rangeAtFade);

    // The next time, the effect begins with everything sharp.
    public override void OnEnd() => fromRange = 0;
}
