namespace Linxi.Host;

/// <summary>A decal on a surface, whose normal is its object's forward axis. Size, rotation and frame are random.</summary>
public sealed class Decal : QuadRenderer, IPreloadsGraphics
{
    // Far enough off the surface to avoid z-fighting.
    const float Gap = 0.025f;

    public Texture? Texture;

    /// <summary>Columns and rows of the texture, of which one cell is shown.</summary>
    public Vector2 Frames = Vector2.One;
    public FloatRange Size = 1;
    public FloatRange Rotation = new(0, 360);
    public Color Color = Color.White;
    public float Lit = 1;

    /// <summary>
    /// The times for which the decal grows, stays and fades out. With 0 <see cref="Seconds"/> it stays for ever.
    /// </summary>
    public float GrowSeconds, Seconds, FadeSeconds = 1;
    public StopAction Afterwards = StopAction.Destroy;

    double spawnedAt;
    float size, angle;
    Vector2 cell;

    public Decal() => Order = -2;

    public override Bounds Bounds => base.Bounds.Grown(size * Owner.WorldScale.Y);

    float Age => (float)(Time.Now - spawnedAt);

    Material EffectiveMaterial => SharedMaterial ?? EffectMaterials.For(isAdditive: false);

    void IPreloadsGraphics.PreloadGraphics() => Graphics.WarmUp(EffectiveMaterial, mainTexture: Texture);

    public override void Fill(QuadBatch batch, in View view)
    {
        float growth = Age < GrowSeconds ? MathF.Sqrt(Age / GrowSeconds) : 1;
        var rotation = Owner.Rotation * Quaternion.FromEuler(0, 0, angle);
        float halfSize = size * Owner.WorldScale.Y * growth / 2;
        var color = Color * EffectMaterials.LightAt(Owner.Position, Lit);
        if (Seconds > 0 && Age > Seconds) color.A *= Math.Max(0, 1 - (Age - Seconds) / FadeSeconds);

        batch.Use(EffectiveMaterial, Texture);
        Vector3 right = rotation.Rotate(-Vector3.UnitX) * halfSize, up = rotation.Rotate(Vector3.UnitY) * halfSize;
        batch.Add(Owner.Position + Owner.Forward * Gap, right, up, color, cell / Frames, (cell + Vector2.One) / Frames);
    }

    protected override bool ShowsIn(in View view) => view.Sees(Bounds);

    protected override void Enabled()
    {
        base.Enabled();
        spawnedAt = Time.Now;
        size = Size.Pick(Rng.Cosmetic);
        angle = Rotation.Pick(Rng.Cosmetic);
        cell = new(Rng.Cosmetic.Range(0, (int)Frames.X), Rng.Cosmetic.Range(0, (int)Frames.Y));
    }

    protected override void Step()
    {
        if (Seconds > 0 && Age >= Seconds + FadeSeconds) Afterwards.Apply(Owner);
    }
}
