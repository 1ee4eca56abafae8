namespace Linxi.Host;

/// <summary>A point of a ribbon; Along is its u texture coordinate.</summary>
readonly record struct RibbonPoint(Vector3 Position, float Width, Color Color, float Along);

/// <summary>Builds a camera-facing strip of quads through a row of points.</summary>
static class Ribbon
{
    public static void Fill(QuadBatch batch, ReadOnlySpan<RibbonPoint> points, in View view)
    {
        QuadVertex upper = default, lower = default;
        for (int i = 0; i < points.Length; i++)
        {
            var (position, width, color, along) = points[i];
            var heading = points[Math.Min(i + 1, points.Length - 1)].Position - points[Math.Max(i - 1, 0)].Position;
            var side = Vector3.Cross(heading, view.Position - position).Normalized * width / 2;
            QuadVertex nextUpper = new(position + side, new(along, 0), color);
            QuadVertex nextLower = new(position - side, new(along, 1), color);
            if (i > 0) batch.Add(upper, nextUpper, nextLower, lower);
            upper = nextUpper;
            lower = nextLower;
        }
    }
}
