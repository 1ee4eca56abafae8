/*
 * Wave builds its water surface from this grid, and indexes its heights and speeds by the same
 * node numbers as the mesh's vertices.
 */
namespace Linxi.Game;

/// <summary>A flat grid in x and z, of cells in rows from the top left corner.</summary>
public readonly record struct GridMesh(float Left, float Top, float Right, float Bottom, int Width, int Height)
{
    /// <summary>
    /// Nodes are the corners of the cells: 2 by 1 cells have 3 * 2 = 6.
    /// </summary>
    public int Nodes => (Width + 1) * (Height + 1);

    /// <summary>
    /// Signed: with Top 1 and Bottom -1, Y is negative and rows advance towards smaller z.
    /// </summary>
    public Vector2 Cell => new((Right - Left) / Width, (Bottom - Top) / Height);

    public int Node(int column, int row) => row * (Width + 1) + column;

    public Mesh CreateMesh()
    {
        var positions = new Vector3[Nodes];
        var uvs = new Vector2[Nodes];
        var triangles = new List<int>(6 * Width * Height);
        for (int row = 0; row <= Height; row++)
        {
            for (int column = 0; column <= Width; column++)
            {
                int node = Node(column, row), below = node + Width + 1;
                positions[node] = new(Left + Cell.X * column, 0, Top + Cell.Y * row);
                uvs[node] = new((float)column / Width, (float)row / Height);
                // The last column and row start no cell. With a Width of 2, the first cell gives
                // 0, 1, 3 and 3, 1, 4.
                if (column < Width && row < Height) triangles.AddRange(node, node + 1, below, below, node + 1, below + 1);
            }
        }
        return new(positions, [.. triangles])
        {
            Uvs = uvs, Normals = [.. Enumerable.Repeat(Vector3.UnitY, Nodes)], Colors = new Vector4[Nodes],
        };
    }
}
