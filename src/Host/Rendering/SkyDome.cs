/*
 * Lays out a grid of uvs joined by triangles, then maps each uv to a point on the unit sphere, so
 * vertices and uvs share one order.
 */
namespace Linxi.Host;

/// <summary>A sphere for an equirectangular panorama: u runs around the horizon, v from the zenith down.</summary>
static class SkyDome
{
    const int Columns = 48, Rows = 24;

    public static Mesh Build()
    {
        var uvs = new List<Vector2>();
        var triangles = new List<int>();
        for (int row = 0; row <= Rows; row++)
        {
            // The last column repeats the first one's positions with u = 1 instead of 0; otherwise
            // the whole panorama would be squeezed backwards into the closing strip.
            for (int column = 0; column <= Columns; column++)
            {
                int current = uvs.Count, below = current + Columns + 1;
                uvs.Add(new((float)column / Columns, (float)row / Rows));
                if (row < Rows && column < Columns)
                    triangles.AddRange(current, current + 1, below + 1, current, below + 1, below);
            }
        }
        return new([.. uvs.Select(Direction)], [.. triangles]) { Uvs = [.. uvs] };
    }

    static Vector3 Direction(Vector2 uv)
    {
        // The panorama's middle, u = 0.5, gives angle 0 and faces +x; u = 0.75 faces -z.
        var (right, forward) = MathF.SinCos((uv.X - 0.5f) * MathF.Tau);
        var (horizontal, up) = MathF.SinCos(uv.Y * MathF.PI);
        return new(forward * horizontal, up, -right * horizontal);
    }
}
