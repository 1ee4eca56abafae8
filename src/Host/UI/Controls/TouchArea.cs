namespace Linxi.Host;

/// <summary>An invisible rectangle that takes input. Its object keeps a scale of 1, so it can have widgets as children.</summary>
public class TouchArea : Element
{
    public Vector2 Size = new(64, 64);

    public override Rect Rect => AroundPivot(Size);
    public override bool TakesInput => true;

    public override void Resize(Vector2 size) => Size = size;
}
