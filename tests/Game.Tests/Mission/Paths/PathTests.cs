namespace Linxi.Game.Tests;

public sealed class PathTests
{
    const int Start = (int)PointKind.Start, Dest = (int)PointKind.Dest;

    static string Points(params string[] points) => string.Concat(points.Select(point => $"<Point {point}/>"));

    static GameRun Run(string points, string path = "") =>
        new(("Prefabs/Test/Path.xml", $"<Object> <ZombiePath {path}/> {points} </Object>"));

    static ZombiePath Place(Vector3 at = default) =>
        PrefabResources.Spawn("Test/Path", at, Quaternion.Identity)!.Require<ZombiePath>();

    static string Route(ZombiePath path, int from, int to, bool isType = false)
    {
        List<int> route = [];
        Assert.Equal(path.SearchPath(from, to, route, isType), route.Count > 0);
        return string.Concat(route);
    }

    [Fact]
    public void A_search_finds_the_nearest_goal_but_leaves_each_point_only_once()
    {
        using var run = Run(Points(
            """id="start" at="0 0 0" to="far|b" """, """id="b" at="1 0 0" to="c" """, """id="far" at="0 0 10" to="goal" """,
            """id="c" at="0 0 9" to="far" """, """id="goal" at="0 0 11" kind="Dest" """,
            """id="island" at="5 0 5" kind="Start" """));
        var path = Place();
        Assert.Equal("024", Route(path, 0, Dest, isType: true));
        Assert.Equal("024", Route(path, 0, 4));
        Assert.Equal("4", Route(path, 4, Dest, isType: true));
        Assert.Equal("", Route(path, 0, Start, isType: true));
        Assert.Equal("", Route(path, 4, 0));
        Assert.Equal("", Route(path, 9, 0));
        Assert.Contains(run.Warnings, text => text.EndsWith("has no point 9 to start from", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(4.9f, "02")]
    [InlineData(5, "012")]
    public void A_blocked_edge_opens_for_an_obstacle_removed_nearer_than_half_its_length(float distance, string route)
    {
        using var run =
            Run(Points("""id="a" at="0 0 0" to="b|c blocked" """, """id="b" at="5 0 9" to="c" """, """id="c" at="10 4 0" """),
            """isDoubleDirection="true" """);
        var path = Place(at: new(100, 0, 0));
        Assert.Equal(("012", "210"), (Route(path, 0, 2), Route(path, 2, 0)));
        var item =
            PrefabResources.Spawn("Item/RemoveObstacle", new Vector3(105 + distance, 7, 0))!.Require<GameItemRemoveObstacle>();
        bool finished = false;
        item.endDelegate += () => finished = true;
        item.Show();
        Assert.Equal((route, true), (Route(path, 0, 2), finished));
        Assert.Equal(string.Concat(route.Reverse()), Route(path, 2, 0));
        path.RebuildMap();
        Assert.Equal("012", Route(path, 0, 2));
    }

    [Fact]
    public void Starts_kinds_and_places_are_taken_from_those_that_exist()
    {
        using var run =
            Run(Points("""id="a" at="0 0 0|1 0 0" """, """id="b" at="2 0 0" kind="Dest" """, """id="c" at="3 0 0" """),
            """pathTag="route" startPoints="c|nowhere|c" """);
        var path = Place();
        Assert.Same(path, ZombiePath.allDict["route"]);
        Assert.Equal("c", path.GetPreSetStartPosition()!.uid);
        Assert.Equal(("b", "c"), (path.GetStartPosition(Dest)!.uid, path.GetStartPosition(7)!.uid));
        Assert.Equal((new Vector3(1, 0, 0), Vector3.Zero), (path.nodeList[0].GetPosition(1), path.nodeList[0].GetPosition(5)));
        Assert.Null(path.GetPosition(3));

        var second = Place();
        Assert.Contains(run.Warnings, text => text.StartsWith("There is a path \"route\" already", StringComparison.Ordinal));
        second.Owner.DestroyNow();
        Assert.Same(path, ZombiePath.allDict["route"]);
        path.Owner.DestroyNow();
        Assert.Empty(ZombiePath.allDict);
    }

    [Fact]
    public void Mistakes_in_a_path_are_reported_with_their_line()
    {
        using var run =
            Run(Points("""id="lamp" at="0 0 0" to="rof" """, """id="roof" """, """id="x" at="1 1 1" to="lamp flying" """));
        run.ExpectsErrors = true;
        PrefabResources.Get("Test/Path");
        string[] errors = run.TakeErrors();
        Assert.Equal(3, errors.Length);
        Assert.All(errors, error => Assert.StartsWith("content/Prefabs/Test/Path.xml:1: ", error));
        Assert.Contains(errors,
            error => error.EndsWith("there is no point \"rof\" here (nearest: \"roof\")", StringComparison.Ordinal));
    }

    [Fact]
    public void A_layout_can_be_changed_and_counts_once_it_is_rebuilt()
    {
        using var run = new GameRun();
        var path = new SceneObject("path").Add(new ZombiePath { isDoubleDirection = true, distanceAddAmount = 10 });
        string[] ids = [.. Enumerable.Range(0, 4).Select(i => path.AddNode(new(i * i, 0, 0)).uid)];
        path.Connect(ids[0], ids[1]);
        path.Connect(ids[1], ids[3]);
        path.Connect(ids[0], ids[2]);
        path.Connect(ids[2], ids[3]);
        Assert.True(path.Connect(ids[3], ids[2], isJump: true)!.Leads(ids[2], ids[3]));
        Assert.Null(path.Connect(ids[0], "nowhere"));
        path.RebuildMap();
        Assert.True(path.connectionMap[3, 2]!.isJump);

        path.AddPathDistance([path.connectionMap[1, 3]!]);
        Assert.Equal(("023", "320"), (Route(path, 0, 3), Route(path, 3, 0)));
        path.Disconnect(ids[3], ids[2]);
        path.RebuildMap();
        Assert.Equal("013", Route(path, 0, 3));
        path.RemoveNode(ids[1]);
        path.RebuildMap();
        Assert.Equal((3, 1, ""), (path.positionCount, path.pathConnectionList.Count, Route(path, 0, 2)));
    }
}
