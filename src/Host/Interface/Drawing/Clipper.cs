namespace Linxi.Host;

/// <summary>Cuts convex polygons to a window. Done here and not by the graphics card, lists cost no further draw calls.</summary>
static class Clipper
{
    public const int MostCorners = 8;

    /// <summary>Changes the first <paramref name="count"/> corners, and returns how many there are afterwards.</summary>
    public static int Clip(Span<QuadVertex> corners, int count, Area window)
    {
        bool inside = true;
        foreach (ref readonly var corner in corners[..count])
            inside &= window.Contains(corner.Position.AsVector2());
        if (inside) return count;

        count = Cut(corners, count, Vector3.UnitX, window.Min.X);
        count = Cut(corners, count, -Vector3.UnitX, -window.Max.X);
        count = Cut(corners, count, Vector3.UnitY, window.Min.Y);
        return Cut(corners, count, -Vector3.UnitY, -window.Max.Y);
    }

    static int Cut(Span<QuadVertex> corners, int count, Vector3 inwards, float edge)
    {
        Span<QuadVertex> before = stackalloc QuadVertex[count];
        corners[..count].CopyTo(before);
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            var (a, b) = (before[i], before[(i + 1) % count]);
            float depthA = Vector3.Dot(a.Position, inwards) - edge;
            float depthB = Vector3.Dot(b.Position, inwards) - edge;
            if (depthA >= 0 && kept < MostCorners) corners[kept++] = a;
            if (depthA * depthB >= 0 || kept == MostCorners) continue;
            float share = depthA / (depthA - depthB);
            var crossing = Vector3.Lerp(a.Position, b.Position, share);
            corners[kept++] = new QuadVertex(crossing, Vector2.Lerp(a.Uv, b.Uv, share), a.Color);
        }
        return kept;
    }
}
