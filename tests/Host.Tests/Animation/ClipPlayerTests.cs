/*
 * Tests ClipPlayer, which plays clips by name without a state machine, on the body of a PuppetRun.
 * Tests set a clip's time or speed, let the host play, and read the progress from the height of
 * the hips, which during "Rise" equals the clip's time in seconds.
 */
namespace Linxi.Host.Tests;

public sealed class ClipPlayerTests : IDisposable
{
    readonly PuppetRun run = new();
    readonly ClipPlayer player;

    public ClipPlayerTests() => player = run.Body.Add(new ClipPlayer { Clips = Assets.Get<ClipSet>("Puppet") });

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_clip_plays_from_its_current_time_and_leaves_its_last_pose()
    {
        player["Rise"].NormalizedTime = 0.8f;
        player.Play("Rise");
        // Applies the pose at once, without a step of the game.
        player.Sample();
        Assert.Equal(0.8, run.Height, 0.01);

        run.Host.Play(0.1f);
        player.Play("Rise");
        Assert.Equal(0.9, player["Rise"].Time, 0.01);

        run.Host.Play(0.5f);
        Assert.False(player.IsPlaying("Rise"));
        // The clip's time goes back to 0 at its end, but the hips stay at the height of 1 that it
        // reached.
        Assert.Equal(0, player["Rise"].Time);
        Assert.Equal(1, run.Height, 0.01);
    }

    /// <summary>
    /// The height is 0.5 + speed * timeScale * 0.2, for example 0.5 + 2 * 0.5 * 0.2 = 0.7.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0.5)]
    [InlineData(-1, 1, 0.3)]
    [InlineData(2, 0.5, 0.7)]
    public void Clips_run_at_their_speed_on_game_time(float speed, float timeScale, double height)
    {
        Time.Scale = timeScale;
        player["Rise"].Time = 0.5f;
        player["Rise"].Speed = speed;
        player.Play("Rise");
        run.Host.Play(0.2f);
        Assert.Equal(height, run.Height, 0.02);
    }

    [Fact]
    public void A_queued_clip_follows_and_a_cross_fade_starts_from_the_current_pose()
    {
        player.Play("Rise");
        player.Queue("High");
        run.Host.Play(1.2f);
        Assert.True(player.IsPlaying("High"));

        player.CrossFade("Still", 0.4f);
        run.Host.Play(0.2f);
        // Halfway through the fade from 4 to 0.
        Assert.Equal(2, run.Height, 0.05);
    }

    [Fact]
    public void A_name_without_a_clip_is_logged_and_changes_nothing()
    {
        player.Play("Rise");
        player.Play("Dance");
        Assert.True(player.IsPlaying("Rise"));
        Assert.Contains("Dance", Assert.Single(run.Host.Warnings));
    }
}
