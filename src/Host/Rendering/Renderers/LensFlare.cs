namespace Linxi.Host;

/// <summary>A billboard with a constant size on the screen.</summary>
public sealed class LensFlare : QuadRenderer
{
    public Texture? Texture;
    public Color Color = Color.White;
    public float Brightness = 1;

    /// <summary>The size as a fraction of the screen's height, at brightness 1.</summary>
    public float Size = 0.2f;

    public override void Fill(QuadBatch batch, in View view)
    {
        float extent = Size * Brightness / view.ScreenFraction(Owner.Position, 2);
        batch.Use(QuadBatch.Additive, Texture);
        batch.Add(Owner.Position, view.Right * extent, view.Up * extent, Color);
    }
}
