namespace Linxi.Host;

/// <summary>A sound file. Its length is known at once; it is decoded when an audio device first plays it.</summary>
public sealed class AudioClip : IAsset<AudioClip>, IDisposable
{
    const int StreamingThreshold = 1_000_000;
    const long MaxSeconds = 3600;

    readonly Action<Span<short>> decode;

    /// <param name="decode">Fills a span of that length, which holds silence, with the interleaved samples.</param>
    public AudioClip(string name, int channels, int rate, long frames, Action<Span<short>> decode)
    {
        Name = name;
        Channels = channels;
        Rate = rate;
        Length = (float)frames / rate;
        SampleCount = checked((int)(frames * channels));
        this.decode = decode;
    }

    public static string[] Extensions { get; } = [".ogg", ".wav"];
    public static string Folder => "Sound";

    public string Name { get; }
    public int Channels { get; }
    public int Rate { get; }
    public float Length { get; }

    /// <summary>Of all channels together.</summary>
    public int SampleCount { get; }

    /// <summary>Set for a long clip, which is streamed instead of decoded as a whole.</summary>
    internal Func<VorbisDecoder?>? OpenStream { get; private init; }

    public static AudioClip Read(ContentFile file)
    {
        var clip = DecodeCache.GetOrDecode(file, bytes => Read(file, bytes));
        return clip.Channels <= 2 ? clip : throw new InvalidDataException("expected a mono or stereo sound");
    }

    /// <summary>A moment of silence.</summary>
    public static AudioClip StandIn(ContentFile file)
    {
        const int Rate = 8000, Frames = Rate / 10;
        return new(file.Name, 1, Rate, Frames, _ => { });
    }

    /// <summary>Writes all samples, the channels interleaved.</summary>
    public void Decode(Span<short> samples) => decode(samples);

    /// <summary>Frees the decoded samples. Playing the clip again decodes it again.</summary>
    public void Dispose() => AudioMixer.Output?.Release(this);

    static AudioClip Read(ContentFile file, byte[] bytes) =>
        bytes.AsSpan().StartsWith("RIFF"u8) ? WaveFile.Read(file.Name, bytes) : ReadVorbis(file, bytes);

    static AudioClip ReadVorbis(ContentFile file, byte[] bytes)
    {
        var (channels, rate, frames) = VorbisHeader.Read(bytes);
        if (frames > MaxSeconds * rate) throw new FormatException("a sound of sane length");
        return new AudioClip(file.Name, channels, rate, frames, samples => DecodeVorbis(file, samples))
        {
            OpenStream = frames * channels > StreamingThreshold ? () => OpenVorbis(file) : null,
        };
    }

    static void DecodeVorbis(ContentFile file, Span<short> samples)
    {
        using var decoder = OpenVorbis(file);
        decoder?.Read(samples);
    }

    // The file was whole when the clip was read, but it may have changed or gone since.
    static VorbisDecoder? OpenVorbis(ContentFile file)
    {
        try
        {
            return new(file, file.OpenRead());
        }
        catch (Exception error)
        {
            file.ReportDamage(error);
            return null;
        }
    }
}
