namespace Linxi.Game.Tests;

public sealed class CurveTests
{
    static readonly Vector3[] corner = [new(0, 0, 0), new(10, 0, 0), new(10, 10, 0)];

    static CustomBezier Path(params Vector3[] points)
    {
        var path = new CustomBezier(minLen: 0, maxLen: 100, lengthPercent: 0.3f) { positionlist = [.. points] };
        path.UpdateList();
        return path;
    }

    static void AssertNear(Vector3 expected, Vector3 actual) => Assert.Near(expected, actual, 0.05f);

    [Fact]
    public void The_handles_of_a_corner_lie_across_it()
    {
        CustomBezier.CalculatePoint(corner[0], corner[1], corner[2], out var arriving, out var leaving, 0, 100, 0.3f);
        var offset = new Vector3(3, 3, 0) / MathF.Sqrt(2);
        AssertNear(corner[1] - offset, arriving);
        AssertNear(corner[1] + offset, leaving);

        CustomBezier.CalculatePoint(corner[0], corner[1], new(20, 0, 0), out arriving, out leaving, 0, 100, 0.3f);
        Assert.Equal((corner[1], corner[1]), (arriving, leaving));
    }

    [Fact]
    public void It_runs_from_point_to_point_without_a_gap()
    {
        using var run = new GameRun();
        var path = Path(corner);
        AssertNear(corner[0], path.Evaluate(0));
        AssertNear(corner[1], path.Evaluate(0.5f));
        AssertNear(corner[2], path.Evaluate(1));
        for (float t = 0; t < 1; t += 0.00003f)
            AssertNear(path.Evaluate(t), path.Evaluate(t + 0.00003f));

        path.isLoop = true;
        path.UpdateList();
        AssertNear(corner[0], path.Evaluate(1));

        var next = new Vector3(0, 10, 5);
        AssertNear(
            Path([.. corner, next]).EvaluateSegment(1, 0.3f),
            CustomBezier.BezieEvaluateAdvance(corner[0], corner[1], corner[2], next, 0.3f, 0, 100, 0.3f));
    }

    [Fact]
    public void A_broken_segment_takes_no_time_and_equal_points_count_once()
    {
        using var run = new GameRun();
        var path = Path([.. corner, new(20, 10, 0)]);
        path.isSegmentBreak = true;
        path.connectionStatus = [true, false, true];
        path.UpdateList();
        AssertNear(corner[2], path.Evaluate(0.5f));
        AssertNear(new(15, 10, 0), path.Evaluate(0.75f));

        var doubled = Path(corner[0], corner[0], corner[1], corner[1]);
        AssertNear(new(5, 0, 0), doubled.Evaluate(0.5f));
        AssertNear(corner[1], Path(corner[1], corner[1]).Evaluate(0.5f));
    }

    [Fact]
    public void A_recording_is_in_the_space_of_the_world_or_of_the_parent()
    {
        using var run = new GameRun();
        var parent = new SceneObject("parent") { Position = new(5, 0, 0), Euler = new(0, 90, 0) };
        var target = new SceneObject("target", parent) { LocalPosition = Vector3.UnitY };
        var record = new SceneObject("record").Add(new CurveRecord { target = target });
        record.Record();
        record.isLocalPosition = record.isLocalRotation = true;
        record.Record();
        Assert.Equal([new(5, 1, 0), Vector3.UnitY], record.positions);
        Assert.Equal([90, 0], record.rotations.Select(rotation => MathF.Round(rotation.Euler.Y)));
    }

    [Theory]
    [InlineData(2, 5, 0.2f, 1)]
    [InlineData(0, 5, 0, 0)]
    [InlineData(2, 0, 0, 0)]
    public void What_has_no_duration_or_no_way_has_flat_curves(float time, float length, float speed, float relative)
    {
        using var run = new GameRun();
        var target = new SceneObject("target");
        var record = new SceneObject("record").Add(new CurveRecord { target = target, totalTime = time });
        for (int i = 0; i <= 10; i++)
        {
            target.Position = new(i * i, 0, i * length / 10);
            record.Record();
        }
        record.Calculate();
        Assert.Equal(6, record.recentCurveDict.Count);
        Assert.Equal(relative, record.recentCurveDict["speedAdvZ"].Evaluate(0.5f), 0.01f);
        Assert.Equal(1, record.recentCurveDict["speedX"].Evaluate(1), 0.01f);
        Assert.Equal(speed > 0, record.zSpeed > 0);
    }
}
