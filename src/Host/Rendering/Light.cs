namespace Linxi.Host;

/// <summary>A dynamic point light. Only the few with the most influence on an object light it.</summary>
public sealed class Light : Component
{
    public Color Color = Color.White;
    public float Intensity = 1;
    public float Range = 10;

    /// <summary>The fraction of the intensity that varies, as in a fire.</summary>
    public float Flicker;

    /// <summary>When above 0, the light fades out within this time after it is enabled.</summary>
    public float FadeSeconds;

    double enabledAt;

    internal static List<Light> Running { get; } = [];

    public float Brightness
    {
        get
        {
            float age = (float)(Time.Now - enabledAt);
            float fade = FadeSeconds > 0 ? Math.Max(0, 1 - age / FadeSeconds) : 1;
            float phase = age + Owner.Position.X;
            float flicker = 0.5f + 0.25f * (MathF.Sin(phase * 11.3f) + MathF.Sin(phase * 17.9f));
            return Intensity * fade * fade * (1 - Flicker * flicker);
        }
    }

    protected override void Enabled()
    {
        enabledAt = Time.Now;
        Running.Add(this);
    }

    protected override void Disabled() => Running.Remove(this);
}
