namespace Linxi.Host;

/// <summary>An axis-aligned rectangle; y points up.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Max)
{
    public static Rect Infinite => new(new(float.MinValue), new(float.MaxValue));
    public static Rect Empty => new(new(float.MaxValue), new(float.MinValue));

    public Vector2 Size => Max - Min;
    public Vector2 Center => (Min + Max) / 2;
    public bool IsEmpty => Min.X >= Max.X || Min.Y >= Max.Y;

    public static Rect Around(Vector2 center, Vector2 size) => new(center - size / 2, center + size / 2);

    /// <summary>The texture coordinates of a block of pixels, whose rows count from the top.</summary>
    public static Rect OfPixels(Vector2 topLeft, Vector2 size, Vector2 textureSize) =>
        new((topLeft + size with { X = 0 }) / textureSize, (topLeft + size with { Y = 0 }) / textureSize);

    /// <summary>The point at a fraction of the width and of the height.</summary>
    public Vector2 At(Vector2 fraction) => Min + Size * fraction;

    public Rect Part(Rect fractions) => new(At(fractions.Min), At(fractions.Max));

    public Rect Placed(Vector2 scale, Vector2 offset) => new(Min * scale + offset, Max * scale + offset);

    public Rect Including(Vector2 point) => new(Vector2.Min(Min, point), Vector2.Max(Max, point));

    public Rect Within(Rect other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    public bool Contains(Vector2 point) => point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;

    public bool Overlaps(Rect other) => Min.X < other.Max.X && Max.X > other.Min.X && Min.Y < other.Max.Y && Max.Y > other.Min.Y;

    /// <summary>The rectangle after a transformation that may move, scale and mirror, but not rotate it.</summary>
    public Rect Transformed(in Matrix4x4 matrix) =>
        Empty.Including(Vector2.Transform(Min, matrix)).Including(Vector2.Transform(Max, matrix));
}
