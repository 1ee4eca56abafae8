namespace Linxi.Host.Tests;

public sealed class FramePacingTests
{
    [Theory]
    [InlineData(24)]
    [InlineData(50)]
    [InlineData(75)]
    [InlineData(144)]
    public void Interpolated_time_advances_evenly_at_any_refresh_rate(int hertz)
    {
        var clock = new FrameClock();
        for (int frame = 0; frame < 100; frame++)
            clock.StepsDue(1.0 / hertz);
        for (int frame = 0; frame < 100; frame++)
        {
            float before = clock.Interpolation;
            Assert.Equal(60f / hertz, clock.StepsDue(1.0 / hertz) + clock.Interpolation - before, 1e-4f);
            Assert.InRange(clock.Interpolation, 0, 1);
        }
    }

    [Fact]
    public void Near_60_hertz_every_frame_is_one_step_and_after_a_stall_the_game_does_not_jump()
    {
        var clock = new FrameClock();
        for (int frame = 0; frame < 2000; frame++)
            Assert.Equal(1, clock.StepsDue(1 / 59.94 + (frame % 2 == 0 ? 0.002 : -0.002)));
        Assert.Equal(1, clock.Interpolation);
        Assert.Equal(FrameClock.MaxSteps, clock.StepsDue(3));
    }

    [Theory]
    [InlineData(4, 8, 1, 1)]
    [InlineData(6, 14, 0.8f, 0.85f)]
    [InlineData(12, 28, 0.6f, 0.65f)]
    [InlineData(10, 55, 0.55f, 0.6f)]
    [InlineData(10, 900, RenderScale.Min, RenderScale.Min)]
    public void The_render_scale_settles_where_frames_meet_their_budget(
        float fixedMs, float fullResolutionMs, float min, float max)
    {
        using var run = new HostRun();
        Draw(300, fixedMs, fullResolutionMs);
        float settled = RenderScale.Value;
        Assert.InRange(settled, min - 0.001f, max + 0.001f);
        for (int i = 0; i < 20; i++)
        {
            Draw(15, fixedMs, fullResolutionMs);
            RenderScale.Adapt(0.8f);
            Assert.Equal(settled, RenderScale.Value);
        }

        Draw(600, 4, 8);
        Assert.Equal(1, RenderScale.Value);
    }

    [Fact]
    public void Dynamic_resolution_follows_window_and_render_scale_and_releases_its_cameras()
    {
        using var run = new HostRun();
        var camera = new SceneObject("camera").Add<Camera>();
        var dynamicResolution = new SceneObject("resolution").Add(new DynamicResolution { Cameras = [camera] });
        RenderScale.Fix(0.5f);
        Screen.Resize(2100, 900);
        run.Step();
        Assert.Equal((1050, 450), (camera.Target!.Width, camera.Target.Height));

        dynamicResolution.On = false;
        Assert.Null(camera.Target);
        Assert.Equal([camera], Camera.Running);
    }

    static void Draw(int frames, float fixedMs, float fullResolutionMs)
    {
        for (int i = 0; i < frames; i++)
            RenderScale.Adapt((fixedMs + fullResolutionMs * RenderScale.Value * RenderScale.Value) / 1000);
    }
}
