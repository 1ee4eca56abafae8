/*
 * Adds a repeating wave to what the shield base does. Beat alternates between a pause of 2 seconds
 * and a wave of 0.2; beatCount times both, and isBeat tells which is on. Subclasses set the wave's
 * size and distortion together through SetWave.
 */
namespace Linxi.Game;

/// <summary>A honeycomb border that sends a wave over the screen every 2.2 seconds.</summary>
public abstract class HoneycombEffect(CEffect kind, Material material, float openingTime)
    : AbsShieldEffect(kind, material, openingTime)
{
    protected const float MaxWave = 20, MaxDistortion = 2;
    const string WaveSize = "_WaveSize", DistortSize = "_DistortSize";
    const float OffscreenWave = 34, BeatInterval = 2, BeatTime = 0.2f;

    float beatCount, distortionAtFade;
    bool isBeat;

    public override void OnStart()
    {
        base.OnStart();
        // A full count lets the first Beat end a pause at once, instead of after 2 seconds.
        beatCount = BeatInterval;
        SetWave(OffscreenWave, MaxDistortion);
    }

    public override void OnFadeOutStart()
    {
        base.OnFadeOutStart();
        distortionAtFade = mat.GetFloat(DistortSize);
    }

    public override void OnFadeOutUpdate(float t)
    {
        base.OnFadeOutUpdate(t);
        mat.SetFloat(DistortSize, float.Lerp(distortionAtFade, MaxDistortion, t));
    }

    protected override void Settle(float t)
    {
        mat.SetFloat(Amp, t);
        mat.SetFloat(ColorB, float.Lerp(0.2f, 0.5f, t));
    }

    protected override void Beat()
    {
        beatCount += Time.Delta;
        // Half way, at 0.1 seconds, the size is 10. Beat leaves the size alone during the pause.
        if (isBeat) mat.SetFloat(WaveSize, Math.Min(beatCount / BeatTime, 1) * MaxWave);
        if (beatCount < (isBeat ? BeatTime : BeatInterval)) return;
        beatCount = 0;
        isBeat = !isBeat;
    }

    protected void SetWave(float size, float distortion)
    {
        mat.SetFloat(WaveSize, size);
        mat.SetFloat(DistortSize, distortion);
    }
}
