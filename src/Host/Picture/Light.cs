namespace Linxi.Host;

/// <summary>A point light, on top of the baked light. Only the few that matter most to a camera are drawn.</summary>
public sealed class Light : Component
{
    public Color Color = Color.White;
    public float Intensity = 1;
    public float Range = 10;

    /// <summary>The share of the intensity that comes and goes, as in a fire.</summary>
    public float Flicker;

    /// <summary>When above 0, the light dies away within so many seconds each time it is switched on.</summary>
    public float FadeSeconds;

    double enabledAt;

    internal static List<Light> Running { get; } = [];

    public float Brightness
    {
        get
        {
            float age = (float)(Time.Now - enabledAt);
            float left = FadeSeconds > 0 ? Math.Max(0, 1 - age / FadeSeconds) : 1;
            float phase = age + Owner.Position.X;
            float waver = 0.5f + 0.25f * (MathF.Sin(phase * 11.3f) + MathF.Sin(phase * 17.9f));
            return Intensity * left * left * (1 - Flicker * waver);
        }
    }

    protected override void Enabled()
    {
        enabledAt = Time.Now;
        Running.Add(this);
    }

    protected override void Disabled() => Running.Remove(this);
}
