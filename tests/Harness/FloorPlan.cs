namespace Linxi.Harness;

/// <summary>Builds a nav surface from text: each "." is a walkable tile, x runs to the right and z down the rows.</summary>
public static class FloorPlan
{
    public static NavSurface Build(string plan, float tile = 2, float height = 0)
    {
        Vector3[] vertices =
        [
            .. from row in plan.Split('\n').Index()
               from column in row.Item.Index()
               where column.Item == '.'
               from vertex in new (int X, int Z)[] { (0, 0), (0, 1), (1, 1), (0, 0), (1, 1), (1, 0) }
               select new Vector3((column.Index + vertex.X) * tile, height, (row.Index + vertex.Z) * tile),
        ];
        return Place(vertices);
    }

    /// <summary>Builds a nav surface from rectangles, each between two opposite corners. They rise along x.</summary>
    public static NavSurface BuildQuads(params (Vector3 Low, Vector3 High)[] quads) => Place(
    [
        .. from quad in quads
           let left = quad.Low with { Z = quad.High.Z }
           let right = quad.High with { Z = quad.Low.Z }
           from vertex in new[] { quad.Low, left, quad.High, quad.Low, quad.High, right }
           select vertex,
    ]);

    static NavSurface Place(Vector3[] vertices)
    {
        var mesh = new Mesh(vertices, [.. Enumerable.Range(0, vertices.Length)]);
        return new SceneObject("floor").Add(new NavSurface { Mesh = mesh });
    }

    /// <summary>Builds two halls of 40 by 42 units, and between them a door 2 wide at x 40 to 42, z 20 to 22.</summary>
    public static NavSurface BuildDoorway()
    {
        string hall = new('.', 20);
        return Build(string.Join('\n', Enumerable.Range(0, 21).Select(row => hall + (row == 10 ? '.' : '#') + hall)));
    }
}
