using NVorbis;

namespace Linxi.Host;

/// <summary>A recorded sound. It knows its length at once and is decoded only if somebody can hear it.</summary>
public sealed class SoundClip : IAsset<SoundClip>
{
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

    public static SoundClip Read(ContentFile file)
    {
        var clip = Decoded.From(file, bytes => Read(file.Name, bytes));
        if (clip.Channels > 2) throw new InvalidDataException("expected a mono or stereo sound");
        Mixer.Output?.Prepare(clip);
        return clip;
    }

    /// <summary>All samples, the channels interleaved.</summary>
    public short[] Decode() => decode();

    static SoundClip Read(string name, byte[] bytes) =>
        bytes.AsSpan().StartsWith("RIFF"u8) ? WaveFile.Read(name, bytes) : ReadVorbis(name, bytes);

    static SoundClip ReadVorbis(string name, byte[] bytes)
    {
        using var reader = new VorbisReader(new MemoryStream(bytes));
        return new SoundClip(name, reader.Channels, reader.SampleRate, reader.TotalSamples, () => DecodeVorbis(bytes));
    }

    static short[] DecodeVorbis(byte[] bytes)
    {
        using var reader = new VorbisReader(new MemoryStream(bytes));
        var samples = new short[reader.TotalSamples * reader.Channels];
        var block = new float[4096];
        int written = 0;
        while (reader.ReadSamples(block, 0, block.Length) is > 0 and var count)
        {
            for (int i = 0; i < count && written < samples.Length; i++)
                samples[written++] = (short)(block[i] * short.MaxValue);
        }
        return samples;
    }
}
