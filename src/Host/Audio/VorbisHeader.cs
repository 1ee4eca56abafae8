using System.Buffers.Binary;

namespace Linxi.Host;

/// <summary>What a clip has to know about its file. A decoder would first build its tables, which takes milliseconds.</summary>
readonly record struct VorbisHeader(int Channels, int Rate, long Frames)
{
    // The first page holds nothing but the identification header, in a single segment.
    const int Identification = 28, ChannelsAt = Identification + 11, RateAt = ChannelsAt + 1, End = Identification + 30;

    // Within each page.
    const int PositionAt = 6, SegmentCountAt = 26, SegmentsAt = SegmentCountAt + 1;

    static ReadOnlySpan<byte> Page => "OggS"u8;

    public static VorbisHeader Read(ReadOnlySpan<byte> file)
    {
        if (file.Length < End || !file.StartsWith(Page) || !file[Identification..].StartsWith("\u0001vorbis"u8))
            throw new InvalidDataException("expected an Ogg Vorbis sound");
        int channels = file[ChannelsAt], rate = BinaryPrimitives.ReadInt32LittleEndian(file[RateAt..]);
        if (channels == 0 || rate <= 0) throw new InvalidDataException("expected at least one channel and a sample rate");
        return new(channels, rate, LastPosition(file));
    }

    /// <summary>The position of the last whole page that ends a packet, in frames.</summary>
    static long LastPosition(ReadOnlySpan<byte> file)
    {
        for (int start = file.LastIndexOf(Page); start > 0; start = file[..start].LastIndexOf(Page))
        {
            var page = file[start..];
            if (!IsWhole(page)) continue;
            long position = BinaryPrimitives.ReadInt64LittleEndian(page[PositionAt..]);
            if (position > 0) return position;
        }
        throw new InvalidDataException("expected a sound after the header");
    }

    static bool IsWhole(ReadOnlySpan<byte> page)
    {
        if (page.Length < SegmentsAt || page.Length < SegmentsAt + page[SegmentCountAt]) return false;
        int length = SegmentsAt + page[SegmentCountAt];
        int data = 0;
        foreach (byte segment in page[SegmentsAt..length])
            data += segment;
        return length + data <= page.Length;
    }
}
