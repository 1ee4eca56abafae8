namespace Linxi.Game;

/// <summary>The shock wave of an explosion.</summary>
public sealed class BombWaveControl : TimedAirObject
{
    const float MinScale = 0.01f, ShortestLife = 0.1f, Strength = 1.5f;

    /// <summary>The radius of the wave front, and its strength, over the lifetime.</summary>
    public Curve waveControl, ampCurve;

    public float maxScale = 10;

    public void Init(Vector3 position, float scale, float duration)
    {
        Owner.Position = position;
        Owner.LocalScale = new(Math.Max(scale, MinScale));
        Begin(duration < MinDuration ? ShortestLife : duration);
    }

    protected override void Show() => Write(new(0, waveControl.Evaluate(Progress), 0, Strength * ampCurve.Evaluate(Progress)));
}
