/*
 * Widens a wave at full strength for two seconds and then sets its own state to Dismiss instead of
 * holding. The fade lowers only the strength and leaves the radius as it is.
 */
namespace Linxi.Game;

/// <summary>One bright wave that brings the colour back.</summary>
public sealed class ReviveEffect(Material material) : AbsEffect(CEffect.Revive, material)
{
    const string Amp = "_Amp", Radius = "_Time1";
    const float Seconds = 2, FullAmp = 8, FullRadius = 32;

    float time;

    public override void OnStart()
    {
        state = EffectState.Showing;
        time = 0;
        mat.SetFloat(Radius, 0);
        mat.SetFloat(Amp, FullAmp);
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        if (state != EffectState.Showing) return;
        time = Math.Min(time + deltaTime, Seconds);
        // After one second the radius is 16.
        mat.SetFloat(Radius, time / Seconds * FullRadius);
        if (time == Seconds) state = EffectState.Dismiss;
    }

    public override void OnFadeOutUpdate(float t) => mat.SetFloat(Amp, (1 - t) * FullAmp);
}
