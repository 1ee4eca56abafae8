/*
 * Runs the border through Open and then Settle, each called with a phase rising to 1, before the
 * state becomes Show. OnStart resets this sequence, while the gleam keeps its value across
 * restarts.
 */
namespace Linxi.Game;

/// <summary>A border that opens in two phases, with a gleam that wanders over it. It runs on game time.</summary>
public abstract class AbsShieldEffect(CEffect kind, Material material, float openingTime) : AbsEffect(kind, material)
{
    protected const string Amp = "_Amp", ColorB = "_ColorB";
    const float MinShine = 0.1f, ShineRate = 0.1f;

    float time, shine, ampAtFade;
    bool hasOpened, isShineRising;

    public override void OnStart()
    {
        state = EffectState.Showing;
        time = 0;
        hasOpened = false;
        mat.SetFloat(Amp, 0);
        mat.SetFloat(ColorB, 1.1f);
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        UpdateShine();
        if (hasOpened) Beat();
        if (state != EffectState.Showing) return;
        // An enterTimeScale of 2 halves the step, so an openingTime of 0.5 takes 1 second.
        float phase = Math.Min((time += Time.Delta * subEnterTimeScale) / (hasOpened ? 1 : openingTime), 1);
        if (hasOpened) Settle(phase);
        else Open(phase);
        if (phase < 1) return;
        time = 0;
        // Tested before hasOpened is set, so the end of Open only begins Settle.
        if (hasOpened) state = EffectState.Show;
        hasOpened = true;
    }

    /// <summary>
    /// Fades from the value reached, even when the opening was cut short.
    /// </summary>
    public override void OnFadeOutStart() => ampAtFade = mat.GetFloat(Amp);

    public override void OnFadeOutUpdate(float t) => mat.SetFloat(Amp, (1 - t) * ampAtFade);

    protected abstract void Open(float t);

    protected abstract void Settle(float t);

    protected virtual void Beat() { }

    void UpdateShine()
    {
        shine = Math.Clamp(shine + (isShineRising ? ShineRate : -ShineRate) * Time.Delta, MinShine, 1);
        // Exact comparison works because Clamp returns the bound itself.
        if (shine == (isShineRising ? 1 : MinShine)) isShineRising = !isShineRising;
        mat.SetFloat("_Shine", shine);
    }
}
