namespace Linxi.Host;

/// <summary>A band between two points that always faces the eye. Its texture runs from the start (left) to the end.</summary>
public sealed class LineRenderer : QuadRenderer, IPreparesLook
{
    public Vector3 From;
    public Vector3 To = Vector3.UnitZ;

    /// <summary>The points are in the object's space instead of the world's.</summary>
    public bool Local = true;
    public float StartWidth = 0.1f;
    public float EndWidth = 0.1f;
    public Color StartColor = Color.White;
    public Color EndColor = Color.White;

    /// <summary>Drawn additively, unless there is a material.</summary>
    public Texture? Texture;

    public override Box Bounds => Box.Around([InWorld(From), InWorld(To)]).Grown(Math.Max(StartWidth, EndWidth));

    protected override bool MovesWithObject => Local;

    Material Look => SharedMaterial ?? EffectLook.For(isAdditive: true);

    void IPreparesLook.PrepareLook() => Graphics.Prepare(Look, mainTexture: Texture);

    public override void Fill(QuadBatch batch, in View view)
    {
        batch.Use(Look, Texture);
        Ribbon.Fill(batch, [new(InWorld(From), StartWidth, StartColor, 0), new(InWorld(To), EndWidth, EndColor, 1)], view);
    }

    Vector3 InWorld(Vector3 point) => Local ? Owner.ToWorld(point) : point;
}
