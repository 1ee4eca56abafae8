/*
 * Tests audio from the life of a source down to the samples that reach the output. Some tests run
 * without a device and look at IsPlaying, Time or the mixer's list of voices. Others open a
 * loopback device, whose Render fills a buffer that the test can measure. There, a sound must
 * first pass through StartSounds, because its clip is decoded outside the step that starts it.
 * Stepping the run and rendering are separate: a test that needs both game time and sound to pass
 * has to do both.
 */
using System.Runtime.CompilerServices;

namespace Linxi.Host.Tests;

public sealed class AudioTests : IDisposable
{
    const int Rate = 22050;

    readonly HostRun run = new();

    public void Dispose() => run.Dispose();

    /// <summary>
    /// The peak of 4000 is about 0.12 of full scale, which leaves room for tests that double the
    /// volume.
    /// </summary>
    static short[] SineWave(int frames) => [.. Enumerable.Range(0, frames).Select(i => (short)(4000 * MathF.Sin(i * 0.1f)))];

    /// <summary>Runs a step, and another in which the clips that it has started are decoded.</summary>
    void StartSounds(AudioDevice audio)
    {
        run.Step();
        audio.WaitForDecoders();
        run.Step();
    }

    static AudioSource Play(AudioSource source, Vector3 position = default)
    {
        // One second of mono sound, so at pitch 1 a source that does not loop ends after a second.
        source.Clip = new AudioClip("hum", 1, Rate, Rate, samples => SineWave(Rate).CopyTo(samples));
        new SceneObject("source") { Position = position }.Add(source).Play();
        return source;
    }

    /// <summary>
    /// The clip lasts 1 second divided by the pitch. A source that follows the game speed is slowed
    /// by the scale of 0.25 as well, which makes it 4 seconds.
    /// </summary>
    [Theory]
    [InlineData(1, false, 1)]
    [InlineData(2, false, 0.5f)]
    [InlineData(1, true, 4)]
    public void Without_an_audio_device_a_sound_lasts_as_long_as_with_one(float pitch, bool followsGameSpeed, float seconds)
    {
        Time.Scale = 0.25f;
        var source = Play(new AudioSource { Pitch = pitch, FollowsGameSpeed = followsGameSpeed });
        Assert.Equal(seconds, run.Until(() => !source.IsPlaying), 0.03f);
    }

    [Fact]
    public void A_loop_goes_on_where_it_was_paused_and_ends_with_its_object()
    {
        var source = Play(new AudioSource { Loop = true });
        run.Play(2.5f);
        source.Pause();
        run.Play(0.2f);
        source.Play();
        // 2.5 seconds into a loop of one second is 0.5; the 0.2 seconds spent paused do not count.
        Assert.Equal(0.5f, source.Time, 0.01f);

        source.Owner.Active = false;
        Assert.Empty(AudioMixer.Playing);
    }

    [Fact]
    public void When_voices_run_out_the_least_audible_is_dropped()
    {
        new SceneObject("ears").Add<AudioListener>();
        var music = Play(new AudioSource { Loop = true, Volume = 0.01f });
        var whisper = Play(new AudioSource { Volume = 0.1f });
        // With music and whisper this makes one voice more than allowed, and far adds another, so
        // two have to go. The distance leaves far fainter than whisper. Music has the lowest
        // volume of all, yet it loops and is kept.
        for (int i = 0; i < AudioMixer.MaxVoices - 1; i++)
            Play(new AudioSource { Volume = 0.5f });
        var far = Play(new AudioSource(), new(0, 0, 100));
        far.Blend = 1;
        run.Step();

        Assert.Equal((true, false, false), (music.IsPlaying, far.IsPlaying, whisper.IsPlaying));
        Assert.Equal(AudioMixer.MaxVoices, AudioMixer.Playing.Count);
    }

    [Fact]
    public void The_limiter_keeps_many_loud_sounds_from_clipping()
    {
        using var audio = AudioDevice.OpenLoopback();
        // Twenty equal waves of about 0.24 each would add up to nearly 5, far above full scale.
        // The lower bound below makes sure that the limiter does not simply mute them.
        for (int i = 0; i < 20; i++)
            Play(new AudioSource { Volume = 2 });
        StartSounds(audio);
        var samples = new float[AudioDevice.LoopbackRate];
        audio.Render(samples);
        Assert.InRange(samples.Max(MathF.Abs), 0.5f, 1.01f);
    }

    [Fact]
    public void Sounds_make_room_for_louder_ones()
    {
        using var audio = AudioDevice.OpenLoopback();
        Play(new AudioSource { Loop = true });

        float Hear()
        {
            StartSounds(audio);
            var samples = new float[AudioDevice.LoopbackRate / 2];
            audio.Render(samples);
            // Measures the second half alone, which gives the level time to settle after a change.
            return samples[(samples.Length / 2)..].Max();
        }

        float alone = Hear();
        // These two cancel each other out, so only the hum is heard.
        foreach (short sample in (ReadOnlySpan<short>)[20000, -20000])
        {
            var clip = new AudioClip("blast", 1, Rate, Rate, samples => samples.Fill(sample));
            new SceneObject("blast").Add(new AudioSource { Clip = clip, Volume = 2 }).Play();
        }
        Assert.InRange(Hear() / alone, 0.6f, 0.9f);

        // The blasts last one second, so the hum is back at its former level after this.
        run.Play(1.1f);
        Assert.Equal(alone, Hear(), 0.002f);
    }

    [Fact]
    public void A_source_is_panned_by_direction_and_attenuated_by_distance()
    {
        using var audio = AudioDevice.OpenLoopback();
        // The listener faces along x, so negative z is to its right, and positive and negative x
        // are ahead and behind.
        new SceneObject("ears") { Euler = new(0, 90, 0) }.Add<AudioListener>();

        (float Left, float Right) Hear(AudioSource source, Vector3 position = default)
        {
            Play(source, position);
            StartSounds(audio);
            var samples = new float[AudioDevice.LoopbackRate / 2];
            audio.Render(samples);
            source.Stop();
            // Renders what may remain of the stopped source and discards it, so that it does not
            // leak into the next measurement.
            audio.Render(new float[samples.Length]);
            return (samples.Where((_, i) => i % 2 == 0).Max(), samples.Where((_, i) => i % 2 == 1).Max());
        }

        // With Blend at its default, neither the direction nor the distance of 50 has an effect.
        // It serves as the reference for the comparisons with Volume.
        var flat = Hear(new AudioSource(), new(0, 0, -50));
        var right = Hear(new AudioSource { Blend = 1 }, new(0, 0, -5));
        Assert.InRange(flat.Left, 0.05f, 0.2f);
        Assert.Equal(flat.Left, flat.Right, 0.002f);
        Assert.InRange(right.Right / right.Left, 2, 5);
        // Ten times the distance, 50 instead of 5, gives a tenth of the level.
        Assert.Equal(right.Right / 10, Hear(new AudioSource { Blend = 1 }, new(0, 0, -50)).Right, 0.002f);
        var ahead = Hear(new AudioSource { Blend = 1 }, new(5, 0, 0));
        Assert.InRange(Hear(new AudioSource { Blend = 1 }, new(-5, 0, 0)).Left / ahead.Left, 0.7f, 0.8f);
        Assert.Equal(flat.Left * 2, Hear(new AudioSource { Volume = 2 }).Left, 0.005f);

        // With game time held at 0, a source that follows it is silent.
        Time.Hold(0);
        Assert.Equal(0, Hear(new AudioSource { FollowsGameSpeed = true }).Left, 0.001f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_sound_gets_quieter_with_the_distance_in_mono_and_in_stereo(int channels)
    {
        new SceneObject("ears").Add<AudioListener>();
        var clip = new AudioClip("sea", channels, Rate, Rate, _ => { });
        var source = new SceneObject("sea") { Position = new(0, 0, 50) }.Add(new AudioSource { Clip = clip, Blend = 1 });
        source.Play();
        // The gain is worked out from the positions alone, so this needs neither a device nor real
        // samples.
        Assert.Equal(0.1f, AudioListener.Spatialize(source).Gain, 0.001f);
    }

    [Fact]
    public void A_sound_rings_on_in_the_smallest_room_round_the_listener()
    {
        using var audio = AudioDevice.OpenLoopback();
        var ears = new SceneObject("ears");
        ears.Add<AudioListener>();
        new SceneObject("hall").Add(new Reverb { Gain = 1, Decay = 4 });
        // The ears start 20 units away, outside this room. At x 17 they are 3 units from its
        // centre, within its size of 8, and its gain of 0 then replaces the ringing of the hall.
        new SceneObject("closet") { Position = new(20, 0, 0) }.Add(new Reverb { Size = new(8), Gain = 0 });

        float HearAfterEnd(AudioSource source)
        {
            Play(source);
            StartSounds(audio);
            // Renders past the end of the hum, so that what comes next can only be the room's
            // echo.
            audio.Render(new float[3 * AudioDevice.LoopbackRate]);
            var samples = new float[AudioDevice.LoopbackRate / 2];
            audio.Render(samples);
            run.Play(1.1f);
            // Lets the echo die away before the next call measures.
            audio.Render(new float[20 * AudioDevice.LoopbackRate]);
            return samples.Max(MathF.Abs);
        }

        Assert.InRange(HearAfterEnd(new AudioSource { IsNearby = true }), 0.001f, 0.1f);
        // A source without IsNearby gets no echo, even in the hall.
        Assert.Equal(0, HearAfterEnd(new AudioSource()), 1e-4f);
        ears.Position = new(17, 0, 0);
        Assert.Equal(0, HearAfterEnd(new AudioSource { IsNearby = true }), 1e-4f);
    }

    [Fact]
    public void Between_levels_only_the_samples_that_are_heard_stay_in_memory()
    {
        using var audio = AudioDevice.OpenLoopback();
        Play(new AudioSource { Loop = true });
        var passed = PlayOnce(audio);
        Assets.UnloadUnused();
        Assert.False(passed.IsAlive);

        var samples = new float[AudioDevice.LoopbackRate];
        // The hum that still loops must have kept its samples through the unloading.
        audio.Render(samples);
        Assert.InRange(samples.Max(), 0.05f, 1);
    }

    /// <summary>
    /// Kept out of line so that no local variable of the caller holds the source or its clip, which
    /// would keep the weak reference alive.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference PlayOnce(AudioDevice audio)
    {
        var source = Play(new AudioSource());
        StartSounds(audio);
        audio.Render(new float[4 * AudioDevice.LoopbackRate]);
        source.Owner.Destroy();
        // Runs a step after the destruction, so that the engine can let go of the source before
        // the unloading.
        run.Step();
        return new(source.Clip);
    }

    [Fact]
    public void A_wave_file_is_read_past_chunks_of_odd_length()
    {
        // A chunk of odd length is followed by a padding byte that its length does not count. A
        // reader that forgets it looks for "fmt " one byte too early.
        byte[] file =
        [
            .. "RIFF\0\0\0\0WAVE"u8, .. "note"u8, 1, 0, 0, 0, 7, 0,
            .. "fmt "u8, 16, 0, 0, 0, 1, 0, 2, 0, 4, 0, 0, 0, 16, 0, 0, 0, 4, 0, 16, 0,
            .. "data"u8, 8, 0, 0, 0, 1, 0, 2, 0, 3, 0, 255, 255,
        ];
        var clip = WaveFile.Read("tick", file);
        // Four samples in two channels are two frames, which here last half a second.
        Assert.Equal((2, 0.5f), (clip.Channels, clip.Length));
        var samples = new short[clip.SampleCount];
        clip.Decode(samples);
        Assert.Equal([1, 2, 3, -1], samples);
        // The first 30 bytes end right after the header of the "fmt " chunk, before its content.
        Assert.Throws<InvalidDataException>(() => WaveFile.Read("cut", file[..30]));
    }
}
