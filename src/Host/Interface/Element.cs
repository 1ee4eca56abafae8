namespace Linxi.Host;

/// <summary>Something on a canvas that is drawn, takes input, or both.</summary>
public abstract class Element : Component
{
    /// <summary>Within its panel a greater depth lies on top; among equals, what comes later in the file.</summary>
    public int Depth;

    /// <summary>The place of the element that lies on its object's position.</summary>
    public Side Pivot = Side.Center;

    /// <summary>In the object's own space.</summary>
    public abstract Area Area { get; }

    public abstract bool TakesInput { get; }

    /// <summary>Width and height in units. A label's is its font size.</summary>
    public abstract void Resize(Vector2 size);

    internal virtual void Draw(Painter painter)
    {
    }

    protected Area AroundPivot(Vector2 size) => Area.Around(-Pivot.Offset() * size, size);
}
