namespace Linxi.Host;

/// <summary>Shows a whole texture, or a material.</summary>
public class Image : TexturedWidget, IPreloadsGraphics
{
    static readonly Rect WholeTexture = new(Vector2.UnitY, Vector2.UnitX);

    public Texture? Texture;

    /// <summary>Crops the texture to the widget's aspect ratio instead of stretching it.</summary>
    public bool Crops;

    protected override Vector2? NaturalSize => Texture == null ? null : new Vector2(Texture.Width, Texture.Height);

    // Cropped images are backdrops and posters, which are too large to upload ahead.
    void IPreloadsGraphics.PreloadGraphics() => PreloadGraphics(Crops ? null : Texture);

    internal override void Draw(UIRenderer renderer)
    {
        if (Alpha <= 0 || (Texture == null && Material == null)) return;
        var visible = Crops && NaturalSize is { } pixels ? Size / pixels : Vector2.One;
        var visiblePart = Rect.Around(new(0.5f), visible / Math.Max(visible.X, visible.Y));
        renderer.Use(Texture, EffectiveMaterial);
        renderer.Rectangle(renderer.Snap(Rect), WholeTexture.Part(visiblePart), Color);
    }
}
