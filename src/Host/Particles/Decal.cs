namespace Linxi.Host;

/// <summary>A mark on a surface, along whose normal its object looks. It turns out differently each time.</summary>
public sealed class Decal : QuadRenderer, IPreparesLook
{
    // Far enough off the surface for the depth buffer to tell the two apart.
    const float Gap = 0.025f;

    public Texture? Texture;

    /// <summary>Columns and rows of the texture, of which one cell is shown.</summary>
    public Vector2 Frames = Vector2.One;
    public Interval Size = 1;
    public Interval Rotation = new(0, 360);
    public Color Color = Color.White;
    public float Lit = 1;

    /// <summary>How long it spreads, stays and fades. A mark of 0 Seconds stays for ever.</summary>
    public float GrowSeconds, Seconds, FadeSeconds = 1;
    public Ending Afterwards = Ending.Destroy;

    double madeAt;
    float size, angle;
    Vector2 cell;

    public Decal() => Order = -2;

    public override Box Bounds => base.Bounds.Grown(size * Owner.WorldScale.Y);

    float Age => (float)(Time.Now - madeAt);

    Material Look => SharedMaterial ?? EffectLook.For(isAdditive: false);

    void IPreparesLook.PrepareLook() => Graphics.Prepare(Look, mainTexture: Texture);

    public override void Fill(QuadBatch batch, in View view)
    {
        float grown = Age < GrowSeconds ? MathF.Sqrt(Age / GrowSeconds) : 1;
        var turn = Owner.Rotation * Quaternion.FromEuler(0, 0, angle);
        float reach = size * Owner.WorldScale.Y * grown / 2;
        var color = Color * EffectLook.LightAt(Owner.Position, Lit);
        if (Seconds > 0 && Age > Seconds) color.A *= Math.Max(0, 1 - (Age - Seconds) / FadeSeconds);

        batch.Use(Look, Texture);
        batch.Add(Owner.Position + Owner.Forward * Gap, turn.Turn(-Vector3.UnitX) * reach, turn.Turn(Vector3.UnitY) * reach,
            color, cell / Frames, (cell + Vector2.One) / Frames);
    }

    protected override bool ShowsIn(in View view) => view.Sees(Bounds);

    protected override void Enabled()
    {
        base.Enabled();
        (madeAt, size, angle) = (Time.Now, Size.Pick(Rng.Looks), Rotation.Pick(Rng.Looks));
        cell = new(Rng.Looks.Range(0, (int)Frames.X), Rng.Looks.Range(0, (int)Frames.Y));
    }

    protected override void Step()
    {
        if (Seconds > 0 && Age >= Seconds + FadeSeconds) Afterwards.Apply(Owner);
    }
}
