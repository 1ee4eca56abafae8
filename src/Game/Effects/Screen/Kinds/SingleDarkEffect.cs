/*
 * Moves _Amp from 1 down to 0 as the clock runs to its cap of 1, and then stops writing. The fade
 * goes back up to 1. It starts from the value stored in OnFadeOutStart, so an unfinished darkening
 * turns round without a jump.
 */
namespace Linxi.Game;

/// <summary>Darkens the level behind the pause panel within a second.</summary>
public sealed class SingleDarkEffect(Material material) : AbsEffect(CEffect.SingleDark, material)
{
    const string Amp = "_Amp";

    float time, tAmp;

    public override void OnStart()
    {
        state = EffectState.Showing;
        time = 0;
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        if (state != EffectState.Showing) return;
        time = Math.Min(time + deltaTime * subEnterTimeScale, 1);
        if (time == 1) state = EffectState.Show;
        mat.SetFloat(Amp, 1 - time);
    }

    public override void OnFadeOutStart() => tAmp = mat.GetFloat(Amp);

    public override void OnFadeOutUpdate(float t) => mat.SetFloat(Amp, float.Lerp(tAmp, 1, t));
}
