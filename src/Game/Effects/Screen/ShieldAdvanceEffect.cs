namespace Linxi.Game;

/// <summary>The honeycomb rim of free ammunition, with a wave every 2.2 seconds. It runs on game time.</summary>
public sealed class ShieldAdvanceEffect(Material material) : AbsEffect(CEffect.ShieldAdvance, material)
{
    const string Amp = "_Amp", ColorB = "_ColorB", WaveSize = "_WaveSize", DistortSize = "_DistortSize";
    const float MinShine = 0.1f, ShineRate = 0.1f, OpeningTime = 0.5f, BeatInterval = 2, BeatTime = 0.2f, WidestWave = 20;

    float time, shine, beatCount, tamp, tDistortSize;
    bool hasOpened, isShineRising, isBeat;

    public override void OnStart()
    {
        (state, time, hasOpened, beatCount) = (EffectState.Showing, 0, false, BeatInterval);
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
        if (hasOpened) Settle(Math.Min(time, 1));
        else Open(Math.Min(time / OpeningTime, 1));
    }

    public override void OnFadeOutStart() => (tamp, tDistortSize) = (mat.GetFloat(Amp), mat.GetFloat(DistortSize));

    public override void OnFadeOutUpdate(float t)
    {
        mat.SetFloat(Amp, (1 - t) * tamp);
        mat.SetFloat(DistortSize, float.Lerp(tDistortSize, 2, t));
    }

    void Open(float share)
    {
        SetWave(10 * share, distortion: 0.8f * share);
        if (share == 1) (time, hasOpened) = (0, true);
    }

    void Settle(float share)
    {
        mat.SetFloat(Amp, share);
        mat.SetFloat(ColorB, float.Lerp(0.2f, 0.5f, share));
        SetWave(float.Lerp(10, WidestWave, share), distortion: float.Lerp(0.8f, 2, share));
        if (share == 1) state = EffectState.Show;
    }

    void SetWave(float size, float distortion)
    {
        mat.SetFloat(WaveSize, size);
        mat.SetFloat(DistortSize, distortion);
    }

    void UpdateShine()
    {
        shine = Math.Clamp(shine + (isShineRising ? ShineRate : -ShineRate) * Time.Delta, MinShine, 1);
        if (shine == (isShineRising ? 1 : MinShine)) isShineRising = !isShineRising;
        mat.SetFloat("_Shine", shine);
    }

    void UpdateWaveBeat()
    {
        beatCount += Time.Delta;
        if (isBeat) mat.SetFloat(WaveSize, Math.Min(beatCount / BeatTime, 1) * WidestWave);
        if (beatCount >= (isBeat ? BeatTime : BeatInterval)) (beatCount, isBeat) = (0, !isBeat);
    }
}
