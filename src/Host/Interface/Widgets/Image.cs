namespace Linxi.Host;

/// <summary>Shows a whole texture, or a material.</summary>
public class Image : PictureWidget, IPreparesLook
{
    static readonly Area WholeTexture = new(Vector2.UnitY, Vector2.UnitX);

    public Texture? Texture;

    /// <summary>Fills the widget with the middle of the texture, where it would otherwise be stretched.</summary>
    public bool Crops;

    protected override Vector2? NaturalSize => Texture == null ? null : new Vector2(Texture.Width, Texture.Height);

    // Cropped ones are backdrops and posters: too large to be brought back for a rehearsal.
    void IPreparesLook.PrepareLook() => PrepareLook(Crops ? null : Texture);

    internal override void Draw(Painter painter)
    {
        if (Alpha <= 0 || (Texture == null && Material == null)) return;
        var shown = Crops && NaturalSize is { } pixels ? Size / pixels : Vector2.One;
        var middle = Area.Around(new(0.5f), shown / Math.Max(shown.X, shown.Y));
        painter.Use(Texture, Look);
        painter.Rectangle(painter.Snap(Area), WholeTexture.Part(middle), Color);
    }
}
