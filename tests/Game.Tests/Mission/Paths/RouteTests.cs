namespace Linxi.Game.Tests;

public sealed class RouteTests
{
    static readonly int[][] Edges = [[0, 1], [1, 2], [2, 3], [0, 4]];

    /// <summary>A row of four points with a jump between the last two, and another off the first.</summary>
    static ZombiePath Row()
    {
        var path = new SceneObject("path").Add(new ZombiePath { isDoubleDirection = true });
        Vector3[] places = [new(0, 0, 0), new(10, 0, 0), new(20, 0, 0), new(30, 0, 0), new(0, 0, 10)];
        foreach (var place in places)
            path.AddNode(place, $"{path.positionCount}").type = path.positionCount;
        foreach (int[] edge in Edges)
            path.Connect($"{edge[0]}", $"{edge[1]}", isJump: edge[1] == 3);
        path.RebuildMap();
        path.currentPathNode = path.nodeList[0];
        return path;
    }

    static string Chain(ZombiePath path)
    {
        string chain = "";
        for (var edge = path.currentConnection; edge != null; edge = edge.next)
            chain += $"{edge.from.uid}{edge.to.uid}{(edge.isStopOnEnd ? "." : " ")}";
        return chain;
    }

    [Fact]
    public void A_route_links_its_edges_and_stops_before_a_jump_and_at_its_end()
    {
        using var run = new GameRun();
        var path = Row();
        Assert.True(path.RePath(3, isType: false));
        Assert.Equal("01 12.23.", Chain(path));
        Assert.Same(path.pathConnection[1], path.pathConnection[2].pre);
        path.stopPercent = 1.1f;
        Assert.True(path.RePath(3, isType: false));
        Assert.Equal("01.12.23.", Chain(path));
        Assert.Equal(10, path.DistanceToNextPointNoY(new(0, 5, 0)), 0.001f);
        Assert.Equal(MathF.Sqrt(125), path.DistanceToNextPoint(new(0, 5, 0)), 0.001f);
    }

    [Fact]
    public void A_walker_turns_back_as_often_as_his_goal_changes_and_finishes_only_when_he_stands()
    {
        using var run = new GameRun();
        var path = Row();
        int started = 0, finished = 0;
        bool Go(int to) => path.RePath(to, isType: false, () => started++, () => finished++);

        Assert.True(Go(0));
        Assert.Equal((0, 1), (started, finished));
        Assert.True(Go(2));
        Assert.True(Go(4));
        Assert.Equal("10 04.", Chain(path)[..2] + " " + Chain(path)[3..]);
        path.currentPathNode = path.nodeList[1];
        Assert.True(Go(1));
        Assert.Equal("01", Chain(path)[..2]);
        Assert.Equal((3, 1), (started, finished));
    }

    [Fact]
    public void Without_a_way_the_route_stays_as_it_is()
    {
        using var run = new GameRun();
        var path = Row();
        path.RePath(2, isType: false);
        run.ExpectsErrors = true;
        Assert.False(path.RePath(77, isType: true));
        Assert.Equal(["Failed Go To type  from 0 toType 77"], run.TakeErrors());
        Assert.Equal("01 12.", Chain(path));
    }

    [Theory]
    [InlineData(false, 3, 0)]
    [InlineData(true, 6, -5)]
    public void The_curve_keeps_to_the_ground_or_to_the_wall(bool onWall, int samples, float depth)
    {
        using var run = new GameRun();
        int scene = Layers.Named("Scene");
        new SceneObject("ground") { Layer = scene }.Add(new BoxCollider { Center = new(0, -1, 0), Size = new(100, 2, 100) });
        new SceneObject("wall") { Layer = scene }.Add(new BoxCollider { Center = new(0, 20, -6), Size = new(100, 60, 2) });
        run.Step();
        var path = new SceneObject("path").Add(new ZombiePath { pointHaveNormal = onWall });
        foreach (var place in new[] { new Vector3(0, 3, -4), new Vector3(4, 3, -4) })
        {
            var node = path.AddNode(place);
            node.isVertical = !onWall;
            node.normal = onWall ? Vector3.UnitZ : Vector3.UnitY;
        }
        path.Connect(path.nodeList[0].uid, path.nodeList[1].uid);
        path.RebuildMap();
        path.currentPathNode = path.nodeList[0];
        path.RePath(1, isType: false);
        path.CalculateNormalAndPosition();

        Assert.Equal(samples, path.curve.posKeyFrame.Count);
        path.curve.Evaluate(0.5f, out var position, out var normal);
        Assert.Near(onWall ? new(2, 3, depth) : new(2, 0, -4), position, 0.01f);
        Assert.Near(onWall ? Vector3.UnitZ : Vector3.UnitY, normal, 0.01f);
    }
}
