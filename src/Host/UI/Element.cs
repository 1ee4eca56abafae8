namespace Linxi.Host;

/// <summary>A rectangle on a canvas that is drawn, takes input, or both.</summary>
public abstract class Element : Component
{
    /// <summary>The order within its panel. Among equals, later siblings are on top.</summary>
    public int Depth;

    /// <summary>The point of the rectangle that lies on the object's position.</summary>
    public Side Pivot = Side.Center;

    /// <summary>The rectangle in local space.</summary>
    public abstract Rect Rect { get; }

    public abstract bool TakesInput { get; }

    /// <summary>The centre of the rectangle in the space of the canvas.</summary>
    public Vector2 Center =>
        Owner.GetAbove<Canvas>()!.Owner.ToLocal(Owner.ToWorld(new Vector3(Rect.Center, 0))).AsVector2();

    /// <summary>Sets width and height in units, or the font size of a label.</summary>
    public abstract void Resize(Vector2 size);

    internal virtual void Draw(UIRenderer renderer)
    {
    }

    protected Rect AroundPivot(Vector2 size) => Rect.Around(-Pivot.Offset() * size, size);
}
