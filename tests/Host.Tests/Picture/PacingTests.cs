/*
 * Tests how frames are matched to steps and how the picture shrinks when frames take too long.
 * FrameClock says how many steps a frame owes and how far between two steps it is shown.
 * PictureScale is shared state: Judge takes a frame's time and may change Value, and Draw feeds
 * that Value into the next frame's time.
 */
namespace Linxi.Host.Tests;

public sealed class PacingTests
{
    [Theory]
    [InlineData(24)]
    [InlineData(50)]
    [InlineData(75)]
    [InlineData(144)]
    public void On_any_display_the_moment_shown_advances_evenly(int hertz)
    {
        var clock = new FrameClock();
        for (int frame = 0; frame < 100; frame++)
            clock.StepsDue(1.0 / hertz);
        for (int frame = 0; frame < 100; frame++)
        {
            float before = clock.Blend;
            // Whole steps plus the change in Blend are the time shown. At 144 hertz that is 0.4167
            // of a step in every frame, though most frames get no step.
            Assert.Equal(60f / hertz, clock.StepsDue(1.0 / hertz) + clock.Blend - before, 1e-4f);
            Assert.InRange(clock.Blend, 0, 1);
        }
    }

    [Fact]
    public void Near_60_hertz_every_frame_is_one_step_and_after_a_stall_the_game_does_not_jump()
    {
        var clock = new FrameClock();
        for (int frame = 0; frame < 2000; frame++)
            Assert.Equal(1, clock.StepsDue(1 / 59.94 + (frame % 2 == 0 ? 0.002 : -0.002)));
        Assert.Equal(1, clock.Blend);
        // Three seconds would be 180 steps, but the clock hands out no more than its limit.
        Assert.Equal(FrameClock.MostSteps, clock.StepsDue(3));
    }

    [Theory]
    [InlineData(4, 8, 1, 1)]
    [InlineData(12, 28, 0.7f, 0.8f)]
    [InlineData(10, 55, 0.55f, 0.6f)]
    [InlineData(10, 900, PictureScale.Smallest, PictureScale.Smallest)]
    public void The_picture_scale_settles_where_the_frames_come_in_time(
        float fixedMs, float fullPictureMs, float least, float most)
    {
        using var run = new HostRun();
        Draw(300, fixedMs, fullPictureMs);
        float settled = PictureScale.Value;
        Assert.InRange(settled, least - 0.001f, most + 0.001f);
        for (int i = 0; i < 20; i++)
        {
            Draw(15, fixedMs, fullPictureMs);
            // One frame of 0.8 seconds among ordinary ones is a hitch, and the scale must not
            // follow it.
            PictureScale.Judge(0.8f);
            Assert.Equal(settled, PictureScale.Value);
        }

        Draw(600, 4, 8);
        Assert.Equal(1, PictureScale.Value);
    }

    [Fact]
    public void A_scaled_picture_follows_window_and_scale_and_gives_its_cameras_back()
    {
        using var run = new HostRun();
        var camera = new SceneObject("eye").Add<Camera>();
        var picture = new SceneObject("picture").Add(new ScaledPicture { Cameras = [camera] });
        PictureScale.Fix(0.5f);
        Screen.Resize(2100, 900);
        run.Step();
        Assert.Equal((1050, 450), (camera.Target!.Width, camera.Target.Height));

        picture.On = false;
        // Switching off has to undo the redirection at once and leave the camera running.
        Assert.Null(camera.Target);
        Assert.Equal([camera], Camera.Running);
    }

    static void Draw(int frames, float fixedMs, float fullPictureMs)
    {
        for (int i = 0; i < frames; i++)
            PictureScale.Judge((fixedMs + fullPictureMs * PictureScale.Value * PictureScale.Value) / 1000);
    }
}
