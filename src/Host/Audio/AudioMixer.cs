namespace Linxi.Host;

/// <summary>Tracks the playing sources and limits their number, the same with and without an audio device.</summary>
public static class AudioMixer
{
    public const int MaxVoices = 48;

    static readonly List<AudioSource> playing = [], starting = [];

    /// <summary>The master volume.</summary>
    public static float Volume { get; set; } = 1;

    public static IReadOnlyList<AudioSource> Playing => playing;

    internal static AudioDevice? Output { get; set; }

    internal static void Add(AudioSource source)
    {
        playing.Add(source);
        Restart(source);
    }

    internal static void Restart(AudioSource source) => starting.Add(source);

    internal static void Remove(AudioSource source) => playing.Remove(source);

    // Sounds start at the end of their step, so their position and volume may still be set after Play.
    internal static void Step()
    {
        while (playing.Count > MaxVoices)
            LeastAudible().Stop();
        foreach (var source in starting)
            if (source.IsPlaying) Output?.Start(source);
        starting.Clear();
        for (int i = playing.Count - 1; i >= 0; i--)
            playing[i].Advance(Time.RealDelta);
        Output?.Update();
    }

    // One-shots are dropped before loops, which nothing would restart; of equally loud ones the oldest.
    static AudioSource LeastAudible()
    {
        var least = playing[0];
        var lowest = (Loop: true, Gain: float.MaxValue);
        foreach (var source in playing)
        {
            var rank = (source.Loop, AudioListener.Spatialize(source).Gain);
            if (rank.CompareTo(lowest) < 0) (least, lowest) = (source, rank);
        }
        return least;
    }
}
