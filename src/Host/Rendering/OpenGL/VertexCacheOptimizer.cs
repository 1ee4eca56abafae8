namespace Linxi.Host;

/// <summary>
/// Sorts the triangles of skinned meshes along a Z-order curve, and vertices by first use. Most vertices then come from the
/// vertex cache instead of being skinned up to six times.
/// </summary>
static class VertexCacheOptimizer
{
    const int BitsPerAxis = 10;

    /// <returns>The new indices, and the source index of each new vertex.</returns>
    public static (int[] Triangles, List<int> Vertices) Optimize(Mesh mesh)
    {
        var triangles = new int[mesh.Triangles.Length];
        var vertexOrder = new List<int>(mesh.Positions.Length);
        var newIndices = new int[mesh.Positions.Length];
        Array.Fill(newIndices, -1);
        foreach (var part in mesh.Parts)
        {
            int next = part.Start;
            foreach (int first in SortTriangles(mesh, part))
            {
                foreach (int vertex in mesh.Triangles.AsSpan(first, 3))
                {
                    if (newIndices[vertex] < 0)
                    {
                        newIndices[vertex] = vertexOrder.Count;
                        vertexOrder.Add(vertex);
                    }
                    triangles[next++] = newIndices[vertex];
                }
            }
        }
        return (triangles, vertexOrder);
    }

    // Static geometry shares few vertices, and its triangles may overlap in a chosen order.
    static int[] SortTriangles(Mesh mesh, MeshPart part)
    {
        var triangles = new int[part.Count / 3];
        for (int i = 0; i < triangles.Length; i++)
            triangles[i] = part.Start + 3 * i;
        if (mesh.Weights.Length == 0) return triangles;

        var size = part.Bounds.Size;
        float toCells = ((1 << BitsPerAxis) - 1) / Math.Max(Math.Max(size.X, size.Y), Math.Max(size.Z, 1e-6f));
        int MortonCodeOf(int first) => MortonCode((mesh.Positions[mesh.Triangles[first]] - part.Bounds.Min) * toCells);
        Array.Sort(Array.ConvertAll(triangles, MortonCodeOf), triangles);
        return triangles;
    }

    static int MortonCode(Vector3 cell)
    {
        int code = 0;
        for (int bit = 0; bit < BitsPerAxis * 3; bit++)
            code |= ((int)cell[bit % 3] >> bit / 3 & 1) << bit;
        return code;
    }
}
