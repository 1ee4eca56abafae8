namespace Linxi.Host;

/// <summary>A camera-facing ribbon along its object's recent path. Texture and colours run from the object to the tail.</summary>
public sealed class TrailRenderer : QuadRenderer, IPreloadsGraphics
{
    const int MaxPoints = 64;

    public float Seconds = 0.5f;

    /// <summary>The minimum distance between two points.</summary>
    public float Spacing = 0.3f;
    public float StartWidth = 0.2f;
    public float EndWidth;
    public Gradient Color = new((0, Host.Color.White), (1, Host.Color.White with { A = 0 }));

    /// <summary>The texture. It is drawn with additive blending, unless there is a material.</summary>
    public Texture? Texture;

    readonly List<(Vector3 Position, double Time)> trail = [];

    protected override bool MovesWithObject => false;

    public void Clear() => trail.Clear();

    Material EffectiveMaterial => SharedMaterial ?? EffectMaterials.For(isAdditive: true);

    void IPreloadsGraphics.PreloadGraphics() => Graphics.WarmUp(EffectiveMaterial, mainTexture: Texture);

    public override void Fill(QuadBatch batch, in View view)
    {
        Span<RibbonPoint> points = stackalloc RibbonPoint[trail.Count + 1];
        for (int i = 0; i < points.Length; i++)
        {
            var (position, time) = i < trail.Count ? trail[i] : (Owner.Position, Time.Now);
            float age = Math.Min((float)(Time.Now - time) / Seconds, 1);
            points[i] = new(position, float.Lerp(StartWidth, EndWidth, age), Color.Evaluate(age), age);
        }
        batch.Use(EffectiveMaterial, Texture);
        Ribbon.Fill(batch, points, view);
    }

    protected override void LateStep()
    {
        while (trail.Count == MaxPoints || trail.Count > 0 && Time.Now - trail[0].Time > Seconds)
            trail.RemoveAt(0);
        if (trail.Count == 0 || Vector3.Distance(trail[^1].Position, Owner.Position) >= Spacing)
            trail.Add((Owner.Position, Time.Now));
    }

    protected override void Disabled()
    {
        base.Disabled();
        Clear();
    }
}
