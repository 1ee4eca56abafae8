namespace Linxi.Host;

/// <summary>A widget that shows a picture. If its layout gives it no size, it takes that of the picture.</summary>
public abstract class PictureWidget : Widget
{
    public Material? Material;

    /// <summary>Adds its light to what lies beneath.</summary>
    public bool Additive;

    [Setting]
    public Vector2 Size { get => Owner.LocalScale.AsVector2(); set => Resize(value); }

    public override Area Area => AroundPivot(Vector2.One);

    protected abstract Vector2? NaturalSize { get; }

    protected Material? Look => Material ?? (Additive ? QuadBatch.Additive : null);

    public void SizeToPixels() => Size = NaturalSize ?? Size;

    /// <summary>A widget may be drawn into the window, or with the level into its target.</summary>
    protected void PrepareLook(Texture? texture)
    {
        if (texture == null || !Graphics.IsPresent) return;
        Graphics.Prepare(Look ?? QuadBatch.Alpha, mainTexture: texture);
        Graphics.Prepare(Look ?? QuadBatch.Alpha, mainTexture: texture, inWindow: true);
    }

    protected override void Created()
    {
        if (Size == Vector2.One) SizeToPixels();
    }
}
