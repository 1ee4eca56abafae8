namespace Linxi.Host;

/// <summary>A visible element. Its object's scale is its size, so it usually has no children.</summary>
public abstract class Widget : Element
{
    public Color Color = Color.White;

    /// <summary>Whether the widget takes pointer input, which blocks it for everything beneath.</summary>
    public bool Touchable;

    [Setting]
    public float Alpha { get => Color.A; set => Color = Color with { A = value }; }

    public override bool TakesInput => Touchable;

    public override void Resize(Vector2 size) => Owner.LocalScale = new Vector3(size, 1);
}
