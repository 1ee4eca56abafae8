namespace Linxi.Host;

/// <summary>Keeps the time of all that plays and the limit on voices, the same with and without a sound card.</summary>
public static class Mixer
{
    public const int Voices = 48;

    static readonly List<SoundSource> playing = [], starting = [];

    /// <summary>Multiplies every sound.</summary>
    public static float Volume { get; set; } = 1;

    public static IReadOnlyList<SoundSource> Playing => playing;

    internal static Speakers? Output { get; set; }

    internal static void Add(SoundSource source)
    {
        playing.Add(source);
        Restart(source);
    }

    internal static void Restart(SoundSource source) => starting.Add(source);

    internal static void Remove(SoundSource source) => playing.Remove(source);

    // Sounds begin at the end of their step, so whoever starts one may still give it a place and a volume.
    internal static void Step()
    {
        while (playing.Count > Voices)
            LeastAudible().Stop();
        foreach (var source in starting)
            if (source.IsPlaying) Output?.Start(source);
        starting.Clear();
        for (int i = playing.Count - 1; i >= 0; i--)
            playing[i].Advance(Time.RealDelta);
        Output?.Update();
    }

    // Loops go last, since nobody would start them again; of equally loud ones the oldest goes.
    static SoundSource LeastAudible()
    {
        var least = playing[0];
        var leastRank = (Loop: true, Gain: float.MaxValue);
        foreach (var source in playing)
        {
            var rank = (source.Loop, SoundListener.Hear(source).Gain);
            if (rank.CompareTo(leastRank) < 0) (least, leastRank) = (source, rank);
        }
        return least;
    }
}
