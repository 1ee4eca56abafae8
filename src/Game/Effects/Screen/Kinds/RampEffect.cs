namespace Linxi.Game;

/// <summary>
/// Base of the effects that raise one value of their material while they appear, hold it, and lower it to 0 while they fade out.
/// </summary>
public abstract class RampEffect(CEffect kind, Material material, float target = 1, float seconds = 1, string property = "_Amp")
    : AbsEffect(kind, material)
{
    float value, valueAtFade;

    public override void OnStart()
    {
        state = EffectState.Showing;
        value = 0;
        mat.SetFloat(property, 0);
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        Animate(timeSinceLoad);
        if (state != EffectState.Showing) return;
        value = Math.Min(value + target / seconds * deltaTime * subEnterTimeScale, target);
        if (value == target) state = EffectState.Show;
        mat.SetFloat(property, value);
    }

    public override void OnFadeOutStart() => valueAtFade = mat.GetFloat(property);

    public override void OnFadeOutUpdate(float t) => mat.SetFloat(property, (1 - t) * valueAtFade);

    /// <summary>Animates the material in every step, also during the fade-out.</summary>
    protected virtual void Animate(float timeSinceLoad) { }
}
