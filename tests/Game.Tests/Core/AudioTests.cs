/*
 * Plays sounds and music in a headless game and reads the state of the sources, with no need to
 * hear anything. xUnit builds a new instance for each test case, so each has its own GameRun, and
 * the constructor then registers silent clips of one second. Expected times below follow from that
 * length. Settings and time scale are global state that the tests change during their run.
 */
namespace Linxi.Game.Tests;

public sealed class AudioTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so the game is up when the clips are
    /// registered. The empty scene serves the test that changes scenes.
    /// </summary>
    readonly GameRun run = new(("Scenes/Empty.xml", "<Scene/>"));

    public AudioTests() => Silence.StandIn(seconds: 1, "shot", "music", "other music", "Hero/hurt1", "Hero/hurt2", "Zombie/cry");

    static AudioManager Audio => AudioManager.INSTANCE;

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_sound_outlives_its_scene_and_its_pooled_source_is_reset_for_the_next()
    {
        var shot = Audio.Play("shot")!;
        run.LoadScene("Empty");
        Assert.True(shot.IsPlaying);
        shot.Blend = 1;
        // The first source is still playing, so the second sound has to get another.
        Assert.NotSame(shot, Audio.Play("shot"));
        run.Play(1.1f);
        // By now the one-second clip is over and its source free. The tuple is evaluated from the
        // left, so Blend is read after Play has taken the source again, and 0 proves the reset.
        Assert.Equal((shot, 0), (Audio.Play("music"), shot.Blend));
    }

    [Fact]
    public void A_sound_at_a_low_pitch_is_heard_to_its_end()
    {
        var groan = Audio.Play("shot", Vector3.Zero, volume: 1, pitch: 0.25f, loop: false, ignoreTimeScale: true)!;
        // One second of sound at a quarter of the speed lasts 4 seconds.
        Assert.Equal(4, run.Until(() => !groan.IsPlaying), tolerance: 0.04);
    }

    [Fact]
    public void Nothing_plays_without_a_clip_or_with_the_switches_off()
    {
        Assert.Null(Audio.Play("missing"));
        Profile.soundEnable = Profile.musicEnable = false;
        Audio.PlayBG("music");
        Assert.Null(Audio.Play("shot"));
        Assert.False(Audio.Music.IsPlaying);
    }

    [Fact]
    public void Each_cry_of_pain_waits_before_it_comes_again()
    {
        Assert.NotNull(Audio.Play("Hero/hurt1"));
        // The wait is kept by name and lies between 2.4 and 2.6 seconds. The refused try at 2.4
        // must not start it anew, or the last call would fail.
        run.Play(2.4f);
        Assert.Null(Audio.Play("Hero/hurt1"));
        Assert.NotNull(Audio.Play("Hero/hurt2"));
        run.Play(0.2f);
        Assert.NotNull(Audio.Play("Hero/hurt1"));
    }

    [Fact]
    public void Hits_within_one_step_make_a_single_stronger_sound()
    {
        Audio.PlayMerged("shot");
        Audio.PlayMerged("shot");
        // Two hits share one source, whose volume rises above 1 but stays within the maximum.
        // After a step the merging begins afresh.
        Assert.InRange(Assert.Single(AudioMixer.Playing).Volume, 1.001f, AudioSource.MaxVolume);
        run.Step();
        Audio.PlayMerged("shot");
        Assert.Equal(2, AudioMixer.Playing.Count);
    }

    [Fact]
    public void Slow_motion_lowers_the_pitch_and_stretches_a_delay_but_a_pause_is_none()
    {
        Time.Scale = 0.5f;
        Audio.PlayDelay("shot", 1);
        // A new child of the manager's owner shows that the delayed sound has begun. One second of
        // game time at half speed takes 2 seconds.
        Assert.Equal(2, run.Until(() => Audio.Owner.Children.Count > 0), tolerance: 0.04);
        // The pitch goes half as far down as the time scale: at 0.5 it is 0.75.
        Assert.Equal((0.75f, 1), (Audio.Play("shot")!.Pitch, Audio.PlayIgnoreTimeScale("shot")!.Pitch));

        // By the same rule a scale of 0 would give 0.5, but a pause must leave the pitch at 1.
        Time.Hold(0);
        Assert.Equal(1, Audio.Play("shot")!.Pitch);
    }

    [Fact]
    public void Music_fades_out_in_a_pause_too()
    {
        Audio.PlayBG("music");
        Time.Hold(0);
        Audio.StopBG();
        // The volume is halved after 0.25 seconds, so the whole fade takes about half a second,
        // and it must run although game time stands still.
        run.Play(0.25f);
        Assert.Equal(0.5f, Audio.Music.Volume, tolerance: 0.04);
        run.Play(0.3f);
        Assert.False(Audio.Music.IsPlaying);
    }

    /// <summary>
    /// The same clip and another one are both tried, since restarting the piece that is fading
    /// could take a different way.
    /// </summary>
    [Theory]
    [InlineData("music")]
    [InlineData("other music")]
    public void Music_started_during_a_fade_plays_on(string next)
    {
        Audio.PlayBG("music");
        Audio.StopBG();
        run.Play(0.25f);
        Audio.PlayBG(next);
        // Two seconds outlast both the fade and the one-second clip, so the old fade must have
        // been dropped and the music must loop.
        run.Play(2);
        Assert.Equal((true, 1, next), (Audio.Music.IsPlaying, Audio.Music.Volume, Audio.Music.Clip!.Name));
    }

    [Fact]
    public void The_music_changes_its_pitch_slowly_and_one_kind_of_sound_ignores_the_settings()
    {
        Audio.TweenPitch(0.8f);
        // From 1 down to 0.8, half the change is done after one second.
        run.Play(1);
        Assert.Equal(0.9f, Audio.Music.Pitch, 0.01f);
        run.Play(2);
        Assert.Equal(0.8f, Audio.Music.Pitch);

        Profile.soundEnable = false;
        Assert.Null(Audio.PlayIgnoreTimeScale("shot"));
        // This call passes over the switch that silences the one above. It still holds back a cry
        // that is repeated at once.
        Assert.True(Audio.PlayIgonreSettings("shot")!.IsPlaying);
        Assert.NotNull(Audio.PlayIgonreSettings("Zombie/cry"));
        Assert.Null(Audio.PlayIgonreSettings("Zombie/cry"));
        run.Play(1.1f);
        Assert.NotNull(Audio.PlayIgonreSettings("Zombie/cry"));
    }
}
