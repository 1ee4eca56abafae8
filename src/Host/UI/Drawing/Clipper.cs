/*
 * Cuts a polygon by the four edges of the rectangle in turn, each pass working on the result of
 * the one before. A polygon that is wholly inside is returned untouched.
 */
namespace Linxi.Host;

/// <summary>Clips convex polygons to a rectangle. Clipping on the CPU saves a draw call for each list.</summary>
static class Clipper
{
    /// <summary>
    /// Each edge adds at most one vertex to a convex polygon, so a quad ends with at most 4 + 4.
    /// The span passed to Clip needs room for that many.
    /// </summary>
    public const int MaxVertices = 8;

    /// <summary>Clips the first <paramref name="count"/> vertices in place, and returns how many there are afterwards.</summary>
    public static int Clip(Span<QuadVertex> vertices, int count, Rect clip)
    {
        bool inside = true;
        foreach (ref readonly var vertex in vertices[..count])
            inside &= clip.Contains(vertex.Position.AsVector2());
        if (inside) return count;

        count = ClipAgainst(vertices, count, Vector3.UnitX, clip.Min.X);
        // Negating both axis and edge makes the depth Max.X - x, again positive inside.
        count = ClipAgainst(vertices, count, -Vector3.UnitX, -clip.Max.X);
        count = ClipAgainst(vertices, count, Vector3.UnitY, clip.Min.Y);
        return ClipAgainst(vertices, count, -Vector3.UnitY, -clip.Max.Y);
    }

    static int ClipAgainst(Span<QuadVertex> vertices, int count, Vector3 inwards, float edge)
    {
        Span<QuadVertex> source = stackalloc QuadVertex[count];
        vertices[..count].CopyTo(source);
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            var (a, b) = (source[i], source[(i + 1) % count]);
            float depthA = Vector3.Dot(a.Position, inwards) - edge;
            float depthB = Vector3.Dot(b.Position, inwards) - edge;
            if (depthA >= 0 && kept < MaxVertices) vertices[kept++] = a;
            // A vertex exactly on the edge has depth 0 and is kept itself, so it needs no
            // crossing.
            if (depthA * depthB >= 0 || kept == MaxVertices) continue;
            // Depths of 3 and -1 give t = 0.75, the point where the depth is 0.
            float t = depthA / (depthA - depthB);
            var crossing = Vector3.Lerp(a.Position, b.Position, t);
            vertices[kept++] = new QuadVertex(crossing, Vector2.Lerp(a.Uv, b.Uv, t), a.Color);
        }
        return kept;
    }
}
