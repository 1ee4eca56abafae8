namespace Linxi.Host;

/// <summary>An element that is seen. Its object's scale is its size, so it has no children as a rule.</summary>
public abstract class Widget : Element
{
    public Color Color = Color.White;

    /// <summary>Takes pointer input, and so keeps it from all that lies beneath.</summary>
    public bool Touchable;

    [Setting]
    public float Alpha { get => Color.A; set => Color = Color with { A = value }; }

    public override bool TakesInput => Touchable;

    public override void Resize(Vector2 size) => Owner.LocalScale = new Vector3(size, 1);
}
