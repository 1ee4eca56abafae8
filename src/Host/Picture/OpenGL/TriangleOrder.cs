namespace Linxi.Host;

/// <summary>
/// Puts triangles that lie together next to each other, and numbers vertices as they are first used. A driver then finds most
/// corners in its cache instead of skinning them up to six times.
/// </summary>
static class TriangleOrder
{
    const int BitsPerAxis = 10;

    /// <returns>The new indices, and for each new vertex the old one that it is.</returns>
    public static (int[] Triangles, List<int> Vertices) Tidy(Mesh mesh)
    {
        var triangles = new int[mesh.Triangles.Length];
        var vertices = new List<int>(mesh.Positions.Length);
        var numbers = new int[mesh.Positions.Length];
        Array.Fill(numbers, -1);
        foreach (var part in mesh.Parts)
        {
            int at = part.Start;
            foreach (int first in InOrder(mesh, part))
            {
                foreach (int old in mesh.Triangles.AsSpan(first, 3))
                {
                    if (numbers[old] < 0)
                    {
                        numbers[old] = vertices.Count;
                        vertices.Add(old);
                    }
                    triangles[at++] = numbers[old];
                }
            }
        }
        return (triangles, vertices);
    }

    // Scenery shares few corners, and its maker may have ordered what overlaps.
    static int[] InOrder(Mesh mesh, MeshPart part)
    {
        var firsts = new int[part.Count / 3];
        for (int i = 0; i < firsts.Length; i++)
            firsts[i] = part.Start + 3 * i;
        if (mesh.Weights.Length == 0) return firsts;

        var size = part.Bounds.Size;
        float toCells = ((1 << BitsPerAxis) - 1) / Math.Max(Math.Max(size.X, size.Y), Math.Max(size.Z, 1e-6f));
        int PlaceOf(int first) => ZOrder((mesh.Positions[mesh.Triangles[first]] - part.Bounds.Min) * toCells);
        Array.Sort(Array.ConvertAll(firsts, PlaceOf), firsts);
        return firsts;
    }

    static int ZOrder(Vector3 cell)
    {
        int order = 0;
        for (int bit = 0; bit < BitsPerAxis * 3; bit++)
            order |= ((int)cell[bit % 3] >> bit / 3 & 1) << bit;
        return order;
    }
}
