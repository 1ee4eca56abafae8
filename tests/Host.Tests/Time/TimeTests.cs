namespace Linxi.Host.Tests;

public sealed class TimeTests
{
    [Fact]
    public void The_lowest_hold_decides_and_what_was_written_meanwhile_counts_afterwards()
    {
        using var run = new HostRun();
        TimeHold dying = Time.Hold(0.01f), pause = Time.Hold(0);
        Time.Scale = 0.5f;
        run.Step();
        Assert.Equal((0, true), (Time.Delta, Time.Stopped));

        pause.Release();
        Assert.Equal((0, 0.01f, false), (Time.Delta, Time.Speed, Time.Stopped));
        dying.Release();
        run.Step();
        Assert.Equal(0.5f / 60, Time.Delta, 1e-7f);
    }

    [Fact]
    public void A_new_game_finds_nothing_of_the_one_before()
    {
        float first;
        using (var run = new HostRun())
        {
            first = Rng.Play.Value;
            Time.Hold(0);
            Preferences.Set("key", 1);
            new SceneObject("leftover").Survive();
            run.Step(5);
        }
        using var next = new HostRun();
        Assert.Equal((first, 1, 0), (Rng.Play.Value, Time.Speed, Time.Steps));
        Assert.Equal((false, 0), (Preferences.Has("key"), Scene.Roots.Count));
    }

    [Fact]
    public void Whole_numbers_exclude_their_upper_end()
    {
        var rng = new Rng(7);
        Assert.Equal([-2, -1, 0], Enumerable.Range(0, 200).Select(_ => rng.Range(-2, 1)).Distinct().Order());
    }

    [Theory]
    [InlineData("0 0 | 2 4", 1, 2)]
    [InlineData("0 0 | 2 4", 0.5f, 0.625f)]
    [InlineData("2 4 2 | 0 0 2", 0.5f, 1)]
    [InlineData("0 3 | 2 4", -1, 3)]
    [InlineData("0 3 | 2 4", 9, 4)]
    [InlineData("", 1, 0)]
    public void Curves_follow_their_keys_and_tangents(string keys, float time, float value) =>
        Assert.Equal(value, Curve.Parse(keys).Evaluate(time), 1e-5f);
}
