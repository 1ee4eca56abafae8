/*
 * Enters in two phases that share the time field, then repeats a wave. Open grows the wave to size
 * 10 in half a second and sets hasOpened; Settle then brings in the border over one second and
 * ends the Showing state. Everything advances on Time.Delta instead of the deltaTime passed in,
 * which ScreenEffect takes from real time.
 */
namespace Linxi.Game;

/// <summary>The honeycomb border for free ammunition, with a wave every 2.2 seconds. It runs on game time.</summary>
public sealed class ShieldAdvanceEffect(Material material) : AbsEffect(CEffect.ShieldAdvance, material)
{
    const string Amp = "_Amp", ColorB = "_ColorB", WaveSize = "_WaveSize", DistortSize = "_DistortSize";
    const float MinShine = 0.1f, ShineRate = 0.1f, OpeningTime = 0.5f, BeatInterval = 2, BeatTime = 0.2f, MaxWave = 20;

    float time, shine, beatCount, tamp, tDistortSize;
    bool hasOpened, isShineRising, isBeat;

    public override void OnStart()
    {
        state = EffectState.Showing;
        time = 0;
        hasOpened = false;
        beatCount = BeatInterval;
        mat.SetFloat(Amp, 0);
        mat.SetFloat(ColorB, 1.1f);
        SetWave(34, distortion: 2);
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        UpdateShine();
        if (hasOpened) UpdateWaveBeat();
        if (state != EffectState.Showing) return;
        time += Time.Delta * subEnterTimeScale;
        // Settle comes after UpdateWaveBeat and so writes the wave size last: until the state is
        // Show, its value from 10 to 20 replaces the beat's.
        if (hasOpened) Settle(Math.Min(time, 1));
        else Open(Math.Min(time / OpeningTime, 1));
    }

    public override void OnFadeOutStart()
    {
        // The fade starts from what the material holds, so it doesn't jump when it interrupts the
        // entry.
        tamp = mat.GetFloat(Amp);
        tDistortSize = mat.GetFloat(DistortSize);
    }

    public override void OnFadeOutUpdate(float t)
    {
        mat.SetFloat(Amp, (1 - t) * tamp);
        mat.SetFloat(DistortSize, float.Lerp(tDistortSize, 2, t));
    }

    void Open(float t)
    {
        SetWave(10 * t, distortion: 0.8f * t);
        if (t < 1) return;
        time = 0;
        hasOpened = true;
    }

    void Settle(float t)
    {
        mat.SetFloat(Amp, t);
        mat.SetFloat(ColorB, float.Lerp(0.2f, 0.5f, t));
        SetWave(float.Lerp(10, MaxWave, t), distortion: float.Lerp(0.8f, 2, t));
        if (t == 1) state = EffectState.Show;
    }

    void SetWave(float size, float distortion)
    {
        mat.SetFloat(WaveSize, size);
        mat.SetFloat(DistortSize, distortion);
    }

    void UpdateShine()
    {
        shine = Math.Clamp(shine + (isShineRising ? ShineRate : -ShineRate) * Time.Delta, MinShine, 1);
        // Clamp returns the bound itself, so the exact comparison is met at each end. From 0.1 to
        // 1 takes 9 seconds.
        if (shine == (isShineRising ? 1 : MinShine)) isShineRising = !isShineRising;
        mat.SetFloat("_Shine", shine);
    }

    void UpdateWaveBeat()
    {
        beatCount += Time.Delta;
        if (isBeat) mat.SetFloat(WaveSize, Math.Min(beatCount / BeatTime, 1) * MaxWave);
        // The same counter times the wave and the rest after it. A wave grows from 0 to 20 in 0.2
        // seconds, passing 10 at 0.1, and then keeps its size for 2 seconds.
        if (beatCount < (isBeat ? BeatTime : BeatInterval)) return;
        beatCount = 0;
        isBeat = !isBeat;
    }
}
