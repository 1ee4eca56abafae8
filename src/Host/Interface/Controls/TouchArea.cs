namespace Linxi.Host;

/// <summary>An unseen rectangle that takes input. Its object keeps scale 1, so it can hold the widgets that show it.</summary>
public class TouchArea : Element
{
    public Vector2 Size = new(64, 64);

    public override Area Area => AroundPivot(Size);
    public override bool TakesInput => true;

    public override void Resize(Vector2 size) => Size = size;
}
