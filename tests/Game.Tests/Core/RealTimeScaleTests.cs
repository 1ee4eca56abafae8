namespace Linxi.Game.Tests;

public sealed class RealTimeScaleTests
{
    sealed class Stopwatch : RealTimeScale
    {
        public float Total;

        protected override void Step() => Total += UpdateRealTimeDelta();
    }

    [Fact]
    public void It_ignores_slow_motion_and_makes_up_for_neither_a_pause_nor_time_switched_off()
    {
        using var run = new GameRun();
        var watch = new SceneObject("watch").Add<Stopwatch>();
        Time.Scale = 0.01f;
        run.Play(1);
        var pause = Time.Hold(0);
        run.Play(1);
        pause.Release();
        watch.On = false;
        run.Play(10);
        watch.On = true;
        run.Play(1);
        Assert.Equal(2, watch.Total, tolerance: 0.002);
    }

    [Fact]
    public void A_gap_between_two_readings_counts_for_one_second_at_most()
    {
        using var run = new GameRun();
        var clock = new RealClock();
        clock.Restart();
        run.Play(3);
        Assert.Equal(1, clock.Advance());
        run.Step();
        Assert.Equal(0.017f, clock.Advance(), tolerance: 1e-6);
    }
}
