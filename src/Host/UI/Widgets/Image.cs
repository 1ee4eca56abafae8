namespace Linxi.Host;

/// <summary>Shows a whole texture, or a material.</summary>
public class Image : TexturedWidget, IPreloadsGraphics
{
    static readonly Rect WholeTexture = new(Vector2.UnitY, Vector2.UnitX);
    static readonly Rect[] OnePart = [new(Vector2.Zero, Vector2.One)];

    public Texture? Texture;

    /// <summary>Crops the texture to the widget's aspect ratio instead of stretching it.</summary>
    public bool Crops;

    /// <summary>
    /// Draws only the parts of the texture that aren't empty, for a few splashes spread over much of the screen.
    /// </summary>
    public bool Sparse;

    protected override Vector2? NaturalSize => Texture == null ? null : new Vector2(Texture.Width, Texture.Height);

    void IPreloadsGraphics.PreloadGraphics()
    {
        // Cropped images are backdrops and posters, which are too large to upload ahead.
        PreloadGraphics(Crops ? null : Texture);

        // Reads the file, which would be noticed in a fight.
        if (Sparse && Graphics.IsPresent) _ = Texture?.VisibleParts;
    }

    internal override void Draw(UIRenderer renderer)
    {
        if (Alpha <= 0 || (Texture == null && Material == null)) return;
        var visible = Crops && NaturalSize is { } pixels ? Size / pixels : Vector2.One;
        var visiblePart = Rect.Around(new(0.5f), visible / Math.Max(visible.X, visible.Y));
        var rect = renderer.Snap(Rect);
        renderer.Use(Texture, EffectiveMaterial);
        foreach (var part in Sparse && Texture != null ? Texture.VisibleParts : OnePart)
            renderer.Rectangle(rect.Part(part), WholeTexture.Part(visiblePart).Part(part), Color);
    }
}
