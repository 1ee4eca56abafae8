namespace Linxi.Game;

/// <summary>Bursts of a torn image: two bands that jump about, and a shake of the colours.</summary>
/// <param name="split">Picks the distance by which the colours part.</param>
sealed class TornBands(Material material, Func<float> split)
{
    const string Amp = "_Amp", Area = "_Area", Difference = "_DiffControl";
    const float StepTime = 0.03f, TotalCount = 20, BandHeight = 0.05f, Shake = 0.1f, Amplitude = 0.02f;

    static readonly Vector4 NoBand = Vector4.One;

    readonly Curve curve = CCurveManager.GetCurve("slomo_uv");

    float ditherTime, ditherCount, hitTime, hitCount, sinceLast, pause, playTime, fadeIn;
    Vector4 hitControl;

    /// <summary>The minimum of the seconds between two bursts that start by themselves.</summary>
    public float MinPause { get; init; } = 4;

    /// <summary>The maximum of the seconds between two bursts that start by themselves.</summary>
    public float MaxPause { get; init; } = 6;

    static float RandomCount => TotalCount * Rng.Cosmetic.Range(0.5f, 1);

    public void Dither() => Dither(RandomCount);

    public void Hit()
    {
        hitCount = RandomCount;
        Dither();
    }

    /// <summary>Starts a burst whose bands outlast the shake by a number of steps.</summary>
    public void Hit(float longer)
    {
        hitCount = RandomCount;
        Dither(hitCount + longer);
    }

    public void Restart() => material.SetFloat(Amp, fadeIn = 0);

    public void Update(float deltaTime)
    {
        playTime += deltaTime;
        fadeIn = Math.Min(fadeIn + deltaTime, 1);
        if (ditherCount > 0) StepDither(deltaTime);
        if (hitCount > 0) StepHit(deltaTime);
        material.SetFloat("_PTime", playTime);
        material.SetFloat(Amp, fadeIn * Amplitude);

        sinceLast += deltaTime;
        if (sinceLast <= pause) return;
        sinceLast = 0;
        pause = Rng.Cosmetic.Range(MinPause, MaxPause);
        Dither();
    }

    void Dither(float count)
    {
        ditherCount = count;
        ditherTime = 0;
    }

    void StepDither(float deltaTime)
    {
        ditherTime += deltaTime;
        if (ditherTime <= StepTime) return;
        ditherTime = 0;
        float lower = Rng.Cosmetic.Range(0, 0.55f), upper = Rng.Cosmetic.Range(0.5f, 1);
        material.SetVector(Area, --ditherCount > 0 ? new(lower, lower + BandHeight, upper, upper + BandHeight) : NoBand);
    }

    void StepHit(float deltaTime)
    {
        hitTime += deltaTime;
        if (hitTime <= StepTime) return;
        hitTime = 0;
        float strength = curve.Evaluate(1 - ditherCount / TotalCount);
        hitControl.X = strength * Shake * Rng.Cosmetic.Range(-1f, 1);
        hitControl.Y = strength * Shake * Rng.Cosmetic.Range(-1f, 1);
        hitControl.Z = hitControl.X + strength * split();
        hitControl.W = hitControl.Y + strength * split();
        if (--hitCount <= 0) hitControl.X = 0;
        material.SetVector(Difference, hitControl);
    }
}
