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
            first = Rng.Gameplay.Value;
            Time.Hold(0);
            Preferences.Set("key", 1);
            new SceneObject("leftover").Survive();
            run.Step(5);
        }
        using var next = new HostRun();
        Assert.Equal((first, 1, 0), (Rng.Gameplay.Value, Time.Speed, Time.Steps));
        Assert.Equal((false, 0), (Preferences.Has("key"), Scene.Roots.Count));
    }
}
