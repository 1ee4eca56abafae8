namespace Linxi.Host;

/// <summary>An upright rectangle from its lower left to its upper right corner.</summary>
public readonly record struct Area(Vector2 Min, Vector2 Max)
{
    public static Area Everything => new(new(float.MinValue), new(float.MaxValue));
    public static Area Nothing => new(new(float.MaxValue), new(float.MinValue));

    public Vector2 Size => Max - Min;
    public Vector2 Center => (Min + Max) / 2;
    public bool IsEmpty => Min.X >= Max.X || Min.Y >= Max.Y;

    public static Area Around(Vector2 center, Vector2 size) => new(center - size / 2, center + size / 2);

    /// <summary>The texture coordinates of a block of pixels, which are counted from the top.</summary>
    public static Area OfPixels(Vector2 topLeft, Vector2 size, Vector2 textureSize) =>
        new((topLeft + size with { X = 0 }) / textureSize, (topLeft + size with { Y = 0 }) / textureSize);

    /// <summary>The point at these shares of width and height.</summary>
    public Vector2 At(Vector2 share) => Min + Size * share;

    public Area Part(Area shares) => new(At(shares.Min), At(shares.Max));

    public Area Placed(Vector2 scale, Vector2 offset) => new(Min * scale + offset, Max * scale + offset);

    public Area Including(Vector2 point) => new(Vector2.Min(Min, point), Vector2.Max(Max, point));

    public Area Within(Area other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    public bool Contains(Vector2 point) => point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;

    public bool Overlaps(Area other) => Min.X < other.Max.X && Max.X > other.Min.X && Min.Y < other.Max.Y && Max.Y > other.Min.Y;

    /// <summary>For matrices that move, scale and mirror, but don't turn.</summary>
    public Area Transformed(in Matrix4x4 matrix) =>
        Nothing.Including(Vector2.Transform(Min, matrix)).Including(Vector2.Transform(Max, matrix));
}
