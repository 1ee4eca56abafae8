namespace Linxi.Host;

/// <summary>A recorded sound. It knows its length at once and is decoded only if somebody can hear it.</summary>
public sealed class SoundClip : IAsset<SoundClip>, IDisposable
{
    const int MostSamplesKept = 1_000_000;

    readonly Func<short[]> decode;

    public SoundClip(string name, int channels, int rate, long frames, Func<short[]> decode)
    {
        Name = name;
        Channels = channels;
        Rate = rate;
        Length = (float)frames / rate;
        this.decode = decode;
    }

    public static string[] Extensions { get; } = [".ogg", ".wav"];
    public static string Folder => "Sound";

    public string Name { get; }
    public int Channels { get; }
    public int Rate { get; }
    public float Length { get; }

    /// <summary>Set for a clip that is too long to be kept decoded.</summary>
    internal Func<VorbisDecoder>? OpenStream { get; private init; }

    public static SoundClip Read(ContentFile file)
    {
        var clip = Decoded.From(file, bytes => Read(file.Name, bytes));
        if (clip.Channels > 2) throw new InvalidDataException("expected a mono or stereo sound");
        if (clip.OpenStream is null) Mixer.Output?.Prepare(clip);
        return clip;
    }

    /// <summary>All samples, the channels interleaved.</summary>
    public short[] Decode() => decode();

    /// <summary>Frees the decoded samples. Whoever plays the clip afterwards has it decoded again.</summary>
    public void Dispose() => Mixer.Output?.Forget(this);

    static SoundClip Read(string name, byte[] bytes) =>
        bytes.AsSpan().StartsWith("RIFF"u8) ? WaveFile.Read(name, bytes) : ReadVorbis(name, bytes);

    static SoundClip ReadVorbis(string name, byte[] bytes)
    {
        using var decoder = new VorbisDecoder(bytes);
        return new SoundClip(name, decoder.Channels, decoder.Rate, decoder.Frames, () => DecodeVorbis(bytes))
        {
            OpenStream = decoder.Frames * decoder.Channels > MostSamplesKept ? () => new(bytes) : null,
        };
    }

    static short[] DecodeVorbis(byte[] bytes)
    {
        using var decoder = new VorbisDecoder(bytes);
        var samples = new short[decoder.Frames * decoder.Channels];
        decoder.Read(samples);
        return samples;
    }
}
