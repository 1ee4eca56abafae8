/*
 * Tests which requests ZombieAudioManager grants, and how the granted voices sound. The tests ask
 * for voices through the manager's static methods, advance the game with run, and read the result
 * from the AudioSources below the manager's Owner. Playing takes a new snapshot on each access, so
 * it reflects the moment of the assertion.
 */
namespace Linxi.Game.Tests;

public sealed class ZombieVoiceTests : IDisposable
{
    static readonly string[] Clips = ["a", "b", "c", "d", "e", "f"];

    readonly GameRun run = new();

    public ZombieVoiceTests() => Silence.StandIn(seconds: 2, Clips);

    static List<AudioSource> Playing =>
        [.. ZombieAudioManager.INSTANCE.Owner.GetAllBelow<AudioSource>().Where(source => source.IsPlaying)];

    public void Dispose() => run.Dispose();

    [Fact]
    public void Each_voice_type_is_limited_in_count_and_interval_and_a_clip_never_overlaps_itself()
    {
        foreach (string clip in Clips)
        {
            // In the first pass "a" starts and the other two requests are refused. Later "a" is
            // refused because it still sounds, which must not use up the interval, or "b" to "e"
            // could not start. The closing "f" comes too soon after them, and in the sixth pass
            // five voices are already taken.
            ZombieAudioManager.Play(Clips[0], ZombieAudioType.HIT);
            ZombieAudioManager.Play(clip, ZombieAudioType.HIT);
            ZombieAudioManager.Play(Clips[^1], ZombieAudioType.HIT);
            run.Play(0.15f);
        }
        Assert.Equal(Clips[..5], Playing.Select(source => source.Clip!.Name));

        run.Until(() => Playing.Count == 0);
        run.Step(2);
        ZombieAudioManager.Play(Clips[0], ZombieAudioType.HIT);
        Assert.Single(Playing);
    }

    [Fact]
    public void An_approaching_zombie_halves_the_volume_of_the_others_and_its_voice_follows_it()
    {
        var zombie = new SceneObject("zombie");
        ZombieAudioManager.Play(Clips[0], ZombieAudioType.WALK);
        ZombieAudioManager.Play(Clips[1], ZombieAudioType.APPROACH, zombie);
        zombie.Position = new Vector3(5, 0, -2);
        run.Step(2);
        // 0.325 is half of the 0.65 that a walking voice has by itself. Blend is 0 for the voice
        // without an object and 1 for the one tied to the zombie.
        Assert.Equal([(0.325f, 0), (1, 1)], Playing.Select(source => (source.Volume, source.Blend)));
        Assert.Equal(zombie.Position, Playing[1].Owner.Position.Flat);
    }

    [Fact]
    public void Who_dies_cries_at_once_and_nothing_else()
    {
        SceneObject dying = new("dying"), other = new("other");
        ZombieAudioManager.Play(Clips[0], ZombieAudioType.WALK, other);
        ZombieAudioManager.Play(Clips[1], ZombieAudioType.WANDER, dying);
        ZombieAudioManager.Play(Clips[2], ZombieAudioType.HIT, dying);
        run.Step();
        ZombieAudioManager.Silence(dying);
        // This is heard although another HIT for the same zombie was requested just one step
        // earlier.
        ZombieAudioManager.Play(Clips[3], ZombieAudioType.HIT, dying);
        Assert.Equal([Clips[0], Clips[3]], Playing.Select(source => source.Clip!.Name).Order());
    }

    [Fact]
    public void A_delayed_voice_waits_and_slow_motion_lowers_it_only_so_far()
    {
        Time.Scale = 0.1f;
        ZombieAudioManager.Play(Clips[0], ZombieAudioType.APPEAR, delay: 0.5f, pitch: 1);
        // The delay runs on real time: on game time at scale 0.1 it would take 5 seconds.
        Assert.Equal(0.5, run.Until(() => Playing.Count > 0), 0.03);
        Assert.Equal(0.75f, Playing[0].Pitch);
    }

    [Fact]
    public void A_missing_clip_is_logged_and_uses_no_voice()
    {
        // Asked for first, so that "a" would be refused if the failed request had used up the
        // interval.
        ZombieAudioManager.Play("Zombie/yodel", ZombieAudioType.APPROACH);
        ZombieAudioManager.Play(Clips[0], ZombieAudioType.APPROACH);
        Assert.Equal(["no clip Zombie/yodel"], run.Warnings);
        Assert.Single(Playing);
    }
}
