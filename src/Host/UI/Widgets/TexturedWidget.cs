namespace Linxi.Host;

/// <summary>A widget that shows a texture. Without a size in its layout it takes the texture's.</summary>
public abstract class TexturedWidget : Widget
{
    public Material? Material;

    /// <summary>Whether the widget is drawn with additive blending.</summary>
    public bool Additive;

    [Setting]
    public Vector2 Size { get => Owner.LocalScale.AsVector2(); set => Resize(value); }

    public override Rect Rect => AroundPivot(Vector2.One);

    protected abstract Vector2? NaturalSize { get; }

    protected Material? EffectiveMaterial => Material ?? (Additive ? QuadBatch.Additive : null);

    public void SizeToPixels() => Size = NaturalSize ?? Size;

    /// <summary>A widget may be drawn into the window or into a render target, which need separate shader warm-ups.</summary>
    protected void PreloadGraphics(Texture? texture)
    {
        if (texture == null || !Graphics.IsPresent) return;
        Graphics.WarmUp(EffectiveMaterial ?? QuadBatch.Alpha, mainTexture: texture);
        Graphics.WarmUp(EffectiveMaterial ?? QuadBatch.Alpha, mainTexture: texture, inWindow: true);
    }

    protected override void Created()
    {
        if (Size == Vector2.One) SizeToPixels();
    }
}
