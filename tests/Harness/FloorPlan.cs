namespace Linxi.Harness;

/// <summary>Walkable ground from a drawing: each "." is a square tile, x runs to the right and z down the rows.</summary>
public static class FloorPlan
{
    public static NavSurface Lay(string drawing, float tile = 2, float height = 0)
    {
        Vector3[] corners =
        [
            .. from row in drawing.Split('\n').Index()
               from column in row.Item.Index()
               where column.Item == '.'
               from corner in new (int X, int Z)[] { (0, 0), (0, 1), (1, 1), (0, 0), (1, 1), (1, 0) }
               select new Vector3((column.Index + corner.X) * tile, height, (row.Index + corner.Z) * tile),
        ];
        var mesh = new Mesh(corners, [.. Enumerable.Range(0, corners.Length)]);
        return new SceneObject("floor").Add(new NavSurface { Mesh = mesh });
    }

    /// <summary>Two halls of 40 by 42 units, and between them a door 2 wide at x 40 to 42, z 20 to 22.</summary>
    public static NavSurface LayDoorway()
    {
        string hall = new('.', 20);
        return Lay(string.Join('\n', Enumerable.Range(0, 21).Select(row => hall + (row == 10 ? '.' : '#') + hall)));
    }
}
