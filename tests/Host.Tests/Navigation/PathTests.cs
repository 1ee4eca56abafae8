/*
 * Checks paths and nearest points on the nav mesh, on floors built from a drawn plan or from
 * single quads. In the plan a dot is floor and a # is none, and each character is 2 units wide and
 * deep, with x to the right and z downwards. Corners holds the start, the bends and the end, so
 * two corners mean a straight line.
 */
namespace Linxi.Host.Tests;

public sealed class PathTests : IDisposable
{
    /// <summary>
    /// The two columns on the right are an island that cannot be reached from the rest.
    /// </summary>
    const string Plan = """
        .......#..
        .####..#..
        ....#..#..
        ###.#..###
        .......###
        """;

    readonly HostRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void The_nearest_point_is_on_the_nearest_floor_and_within_the_distance_given()
    {
        FloorPlan.Build(Plan);
        FloorPlan.Build("..", height: 6);
        // Two units above the lower floor and four below the upper one; on the next line it is the
        // other way round.
        Assert.Equal(new Vector3(1, 0, 1), Navigation.Nearest(new(1, 2, 1), 5));
        Assert.Equal(new Vector3(1, 6, 1), Navigation.Nearest(new(1, 4, 1), 5));
        Assert.Equal(new Vector3(0, 0, 3), Navigation.Nearest(new(-3, 0, 3), 5));
        Assert.Null(Navigation.Nearest(new(-3, 0, 3), 2));
    }

    [Fact]
    public void Every_path_stays_on_the_nav_mesh_and_is_as_long_there_as_back()
    {
        FloorPlan.Build(Plan);
        var rng = new Rng(4);
        for (int i = 0; i < 300; i++)
        {
            var (from, to) = (Anywhere(), Anywhere());
            var path = Navigation.Path(from, to)!;
            Assert.False(path.Partial);
            Assert.Near(to, path.Corners[^1]);
            // Tries 20 points along each leg, as corners on the mesh do not prove that the line
            // between them is on it too.
            foreach (var (a, b) in path.Corners.Zip(path.Corners.Skip(1)))
                Assert.All(Enumerable.Range(0, 20), k => Assert.NotNull(Navigation.Nearest(Vector3.Lerp(a, b, k / 20f), 0.01f)));
            Assert.Equal(path.Length, Navigation.Path(to, from)!.Length, 1.0);
        }

        // Stops at x 14, where the island's side begins, so a full path exists between any two of
        // these points.
        Vector3 Anywhere() => Navigation.Nearest(new(rng.Range(0, 14f), 0, rng.Range(0, 10f)), 10)!.Value;
    }

    [Fact]
    public void A_path_bends_only_at_walls()
    {
        FloorPlan.BuildDoorway();
        Assert.Equal(2, Navigation.Path(new(1, 0, 3), new(37, 0, 30))!.Corners.Count);
        // The line from the start to the corner of the gap at (40, 20), 2 units through the wall,
        // and the same line mirrored: about 70.96.
        float shortest = 2 * new Vector2(30, 17).Length() + 2;
        Assert.InRange(Navigation.Path(new(10, 0, 3), new(72, 0, 3))!.Length, shortest, shortest + 0.6f);
    }

    [Fact]
    public void Who_just_misses_the_corner_at_the_foot_of_a_ramp_still_sees_the_way_up()
    {
        FloorPlan.BuildQuads(
            (new(0, 0, 0), new(10, 0, 4)), (new(10, 0, 0), new(12, 0, 4)), (new(0, 0, 4), new(10, 0, 6)),
            (new(10, 0, 4), new(20, 6, 6)));
        var corners = Navigation.Path(new(11.8f, 0, 3), new(19, 5.4f, 4.2f))!.Corners;
        // The start lies beside the ramp, so the path has to bend at its foot, at (10, 4). This
        // point is 0.03 short of that bend, and the next corner must still be in a straight line
        // from it.
        var missed = Navigation.Mesh.Nearest(corners[1] - new Vector3(0, 0, 0.03f), 1)!.Value;
        Assert.True(Navigation.Mesh.CanWalkStraight(missed, Navigation.Mesh.Nearest(corners[2], 1)!.Value),
            $"corner {corners[1]}");
    }

    [Fact]
    public void An_unreachable_goal_gives_a_partial_path_to_the_nearest_point()
    {
        // Has to come before the floor is built: without one there is no path at all, not even a
        // partial one.
        Assert.Null(Navigation.Path(Vector3.Zero, Vector3.One));
        FloorPlan.Build(Plan);
        var path = Navigation.Path(new(1, 0, 1), new(19, 0, 3))!;
        Assert.True(path.Partial);
        Assert.Equal(new Vector3(14, 0, 3), path.Corners[^1]);
    }

    [Fact]
    public void An_obstacle_carves_only_its_own_footprint_and_only_while_it_is_enabled()
    {
        FloorPlan.Build(".", tile: 40);
        var crate = new SceneObject("crate") { Position = new(20, 0, 20), Euler = new(0, 45, 0) };
        var obstacle = crate.Add(new NavObstacle { Size = new(4, 2, 4), Margin = 0 });
        var around = Navigation.Path(new(10, 0, 20), new(30, 0, 20))!;
        Assert.False(around.Partial);
        // Turned by 45 degrees, the crate reaches 2.83 units to each side of the line, so the way
        // past its corner is 2 * sqrt(10² + 2.83²), about 20.8.
        Assert.InRange(around.Length, 20.7f, 21.2f);

        crate.Position = new(20, 0, 30);
        run.Step(2);
        Assert.Equal(2, Navigation.Path(new(10, 0, 20), new(30, 0, 20))!.Corners.Count);

        crate.Position = new(20, 0, 20);
        run.Step(2);
        // Disabling must close the hole at once, as no step follows before the path is asked for.
        obstacle.On = false;
        Assert.Equal(20, Navigation.Path(new(10, 0, 20), new(30, 0, 20))!.Length, 0.001);
    }
}
