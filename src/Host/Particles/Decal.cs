namespace Linxi.Host;

/// <summary>A decal on a surface, whose normal is its object's forward axis. Size, rotation and frame are random.</summary>
public sealed class Decal : QuadRenderer, IPreloadsGraphics
{
    // Far enough off the surface to avoid z-fighting.
    const float Gap = 0.025f;

    // Two that are closer than this share of their width look like one.
    const float SamePlace = 0.33f;

    public Texture? Texture;

    /// <summary>Columns and rows of the texture, of which one cell is shown.</summary>
    public Vector2 Frames = Vector2.One;
    public FloatRange Size = 1;
    public FloatRange Rotation = new(0, 360);
    public Color Color = Color.White;
    public float Lit = 1;

    /// <summary>The layers on which it lies: it fades out towards their edge. Without any it is drawn whole.</summary>
    public LayerMask Ground;

    /// <summary>Whether older ones in its place fade out. Dark ones would add up to black.</summary>
    public bool Replaces;

    /// <summary>
    /// The times for which the decal grows, stays and fades out. With 0 <see cref="Seconds"/> it stays for ever.
    /// </summary>
    public float GrowSeconds, Seconds, FadeSeconds = 1;
    public StopAction Afterwards = StopAction.Destroy;

    double spawnedAt;
    float size, angle;
    Vector2 cell;
    GroundGaps gaps;

    public Decal() => Order = -2;

    public override Bounds Bounds => base.Bounds.Grown(size * Owner.WorldScale.Y);

    float Age => (float)(Time.Now - spawnedAt);

    Material EffectiveMaterial => SharedMaterial ?? EffectMaterials.For(isAdditive: false);

    void IPreloadsGraphics.PreloadGraphics() => Graphics.WarmUp(EffectiveMaterial, mainTexture: Texture);

    public override void Fill(QuadBatch batch, in View view)
    {
        float growth = Age < GrowSeconds ? MathF.Sqrt(Age / GrowSeconds) : 1;
        var (right, up) = HalfSides(growth);
        var color = Color * EffectMaterials.LightAt(Owner.Position, Lit);
        if (Seconds > 0 && Age > Seconds) color.A *= Math.Max(0, 1 - (Age - Seconds) / FadeSeconds);

        batch.Use(EffectiveMaterial, Texture);
        var center = Owner.Position + Owner.Forward * Gap;
        if (gaps.Any) AddPieces(batch, center, right, up, color);
        else batch.Add(center, right, up, color, cell / Frames, (cell + Vector2.One) / Frames);
    }

    protected override bool ShowsIn(in View view) => view.Sees(Bounds);

    protected override void Enabled()
    {
        base.Enabled();
        spawnedAt = Time.Now;
        size = Size.Pick(Rng.Cosmetic);
        angle = Rotation.Pick(Rng.Cosmetic);
        cell = new(Rng.Cosmetic.Range(0, (int)Frames.X), Rng.Cosmetic.Range(0, (int)Frames.Y));
        if (Replaces) ReplaceOlder();
        if (Ground == default) return;
        var (right, up) = HalfSides();
        gaps = GroundGaps.Below(Owner.Position, right, up, Ground).Grown();
    }

    protected override void Step()
    {
        if (Seconds > 0 && Age >= Seconds + FadeSeconds) Afterwards.Apply(Owner);
    }

    (Vector3 Right, Vector3 Up) HalfSides(float growth = 1)
    {
        var rotation = Owner.Rotation * Quaternion.FromEuler(0, 0, angle);
        float halfSize = size * Owner.WorldScale.Y * growth / 2;
        return (rotation.Rotate(-Vector3.UnitX) * halfSize, rotation.Rotate(Vector3.UnitY) * halfSize);
    }

    void AddPieces(QuadBatch batch, Vector3 center, Vector3 right, Vector3 up, Color color)
    {
        for (int row = 0; row < GroundGaps.Side - 1; row++)
        {
            for (int column = 0; column < GroundGaps.Side - 1; column++)
            {
                QuadVertex topLeft = Corner(column, row), topRight = Corner(column + 1, row);
                QuadVertex bottomLeft = Corner(column, row + 1), bottomRight = Corner(column + 1, row + 1);
                if (topLeft.Color.A + topRight.Color.A + bottomLeft.Color.A + bottomRight.Color.A > 0)
                    batch.Add(topLeft, topRight, bottomRight, bottomLeft);
            }
        }

        QuadVertex Corner(int column, int row)
        {
            var place = GroundGaps.PlaceOf(column, row);
            var uv = (cell + (place + Vector2.One) / 2) / Frames;
            return new(center + right * place.X - up * place.Y, uv, gaps[column, row] ? color with { A = 0 } : color);
        }
    }

    void ReplaceOlder()
    {
        float reach = SamePlace * size * Owner.WorldScale.Y;
        foreach (var renderer in Running)
        {
            if (renderer is not Decal older || older == this || older.Texture != Texture) continue;
            if (Vector3.Distance(older.Owner.Position, Owner.Position) > reach) continue;
            older.spawnedAt = Math.Min(older.spawnedAt, Time.Now - older.Seconds);
        }
    }
}
