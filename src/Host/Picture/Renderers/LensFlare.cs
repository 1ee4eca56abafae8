namespace Linxi.Host;

/// <summary>A glare that faces the camera and keeps its size on the screen.</summary>
public sealed class LensFlare : QuadRenderer
{
    public Texture? Texture;
    public Color Color = Color.White;
    public float Brightness = 1;

    /// <summary>As a share of the picture's height, at brightness 1.</summary>
    public float Size = 0.2f;

    public override void Fill(QuadBatch batch, in View view)
    {
        float reach = Size * Brightness / view.ShareOfHeight(Owner.Position, 2);
        batch.Use(QuadBatch.Additive, Texture);
        batch.Add(Owner.Position, view.Right * reach, view.Up * reach, Color);
    }
}
