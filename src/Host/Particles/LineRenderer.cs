namespace Linxi.Host;

/// <summary>A camera-facing ribbon between two points. Its texture runs from the start (left) to the end.</summary>
public sealed class LineRenderer : QuadRenderer, IPreloadsGraphics
{
    public Vector3 From;
    public Vector3 To = Vector3.UnitZ;

    /// <summary>Whether the points are in the object's space instead of the world's.</summary>
    public bool Local = true;
    public float StartWidth = 0.1f;
    public float EndWidth = 0.1f;
    public Color StartColor = Color.White;
    public Color EndColor = Color.White;

    /// <summary>The texture. It is drawn with additive blending, unless there is a material.</summary>
    public Texture? Texture;

    public override Bounds Bounds => Bounds.Around([ToWorld(From), ToWorld(To)]).Grown(Math.Max(StartWidth, EndWidth));

    protected override bool MovesWithObject => Local;

    Material EffectiveMaterial => SharedMaterial ?? EffectMaterials.For(isAdditive: true);

    void IPreloadsGraphics.PreloadGraphics() => Graphics.WarmUp(EffectiveMaterial, mainTexture: Texture);

    public override void Fill(QuadBatch batch, in View view)
    {
        batch.Use(EffectiveMaterial, Texture);
        Ribbon.Fill(batch, [new(ToWorld(From), StartWidth, StartColor, 0), new(ToWorld(To), EndWidth, EndColor, 1)], view);
    }

    Vector3 ToWorld(Vector3 point) => Local ? Owner.ToWorld(point) : point;
}
