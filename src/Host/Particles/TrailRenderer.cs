namespace Linxi.Host;

/// <summary>A band along the way that its object has come. Its texture and colours run from the object to the tail.</summary>
public sealed class TrailRenderer : QuadRenderer, IPreparesLook
{
    const int MostPoints = 64;

    public float Seconds = 0.5f;

    /// <summary>The least distance between two corners.</summary>
    public float Spacing = 0.3f;
    public float StartWidth = 0.2f;
    public float EndWidth;
    public Gradient Color = new((0, Host.Color.White), (1, Host.Color.White with { A = 0 }));

    /// <summary>Drawn additively, unless there is a material.</summary>
    public Texture? Texture;

    readonly List<(Vector3 Position, double Time)> way = [];

    protected override bool MovesWithObject => false;

    public void Clear() => way.Clear();

    Material Look => SharedMaterial ?? EffectLook.For(isAdditive: true);

    void IPreparesLook.PrepareLook() => Graphics.Prepare(Look, mainTexture: Texture);

    public override void Fill(QuadBatch batch, in View view)
    {
        Span<RibbonPoint> points = stackalloc RibbonPoint[way.Count + 1];
        for (int i = 0; i < points.Length; i++)
        {
            var (position, time) = i < way.Count ? way[i] : (Owner.Position, Time.Now);
            float age = Math.Min((float)(Time.Now - time) / Seconds, 1);
            points[i] = new(position, float.Lerp(StartWidth, EndWidth, age), Color.Evaluate(age), age);
        }
        batch.Use(Look, Texture);
        Ribbon.Fill(batch, points, view);
    }

    protected override void LateStep()
    {
        while (way.Count == MostPoints || way.Count > 0 && Time.Now - way[0].Time > Seconds)
            way.RemoveAt(0);
        if (way.Count == 0 || Vector3.Distance(way[^1].Position, Owner.Position) >= Spacing) way.Add((Owner.Position, Time.Now));
    }

    protected override void Disabled()
    {
        base.Disabled();
        Clear();
    }
}
