namespace Linxi.Host;

/// <summary>A sound file. Its length is known at once, but it is decoded only for an audio device.</summary>
public sealed class AudioClip : IAsset<AudioClip>, IDisposable
{
    const int StreamingThreshold = 1_000_000;

    readonly Func<short[]> decode;

    public AudioClip(string name, int channels, int rate, long frames, Func<short[]> decode)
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

    /// <summary>Set for a long clip, which is streamed instead of decoded as a whole.</summary>
    internal Func<VorbisDecoder>? OpenStream { get; private init; }

    public static AudioClip Read(ContentFile file)
    {
        var clip = DecodeCache.GetOrDecode(file, bytes => Read(file.Name, bytes));
        if (clip.Channels > 2) throw new InvalidDataException("expected a mono or stereo sound");
        if (clip.OpenStream is null) AudioMixer.Output?.DecodeAsync(clip);
        return clip;
    }

    /// <summary>All samples, the channels interleaved.</summary>
    public short[] Decode() => decode();

    /// <summary>Frees the decoded samples. Playing the clip again decodes it again.</summary>
    public void Dispose() => AudioMixer.Output?.Release(this);

    static AudioClip Read(string name, byte[] bytes) =>
        bytes.AsSpan().StartsWith("RIFF"u8) ? WaveFile.Read(name, bytes) : ReadVorbis(name, bytes);

    static AudioClip ReadVorbis(string name, byte[] bytes)
    {
        using var decoder = new VorbisDecoder(bytes);
        return new AudioClip(name, decoder.Channels, decoder.Rate, decoder.Frames, () => DecodeVorbis(bytes))
        {
            OpenStream = decoder.Frames * decoder.Channels > StreamingThreshold ? () => new(bytes) : null,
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
