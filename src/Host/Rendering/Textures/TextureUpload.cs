namespace Linxi.Host;

/// <summary>An image file decoded for upload on a worker thread. Compressed ones include their mipmaps.</summary>
sealed class TextureUpload : IDisposable
{
    // At the resolution of software rendering, finer normal and roughness maps make no difference.
    const int MaxDetailWidth = 512;

    // Decoding takes twice an image's memory, so large ones go one at a time.
    const int MinLargePixels = 2_000_000;
    [ProcessWide] static readonly TaskFactory ForLarge = Decoders(1), ForSmall = Decoders(3);

    readonly List<(int Width, int Height, NativeBytes Bytes)> levels = [];

    TextureUpload(Bitmap bitmap, TextureRole role)
    {
        if (role == TextureRole.Uncompressed)
        {
            levels.Add((bitmap.Width, bitmap.Height, bitmap.Memory));
            return;
        }
        using var source = bitmap.Memory;
        if (role != TextureRole.Color && bitmap.Width > MaxDetailWidth) bitmap.Halve();
        Compression = role == TextureRole.NormalMap ? TextureCompression.BC5
            : bitmap.IsOpaque() ? TextureCompression.BC1
            : TextureCompression.BC3;
        AddCompressed(bitmap);
        while (bitmap.Width > 1 || bitmap.Height > 1)
        {
            bitmap.Halve();
            AddCompressed(bitmap);
        }
    }

    public TextureCompression Compression { get; }
    public IReadOnlyList<(int Width, int Height, NativeBytes Bytes)> Levels => levels;

    public static Task<TextureUpload> Begin(Func<Bitmap> decode, int pixels, TextureRole role) =>
        (pixels < MinLargePixels ? ForSmall : ForLarge).StartNew(() => new TextureUpload(decode(), role));

    public void Dispose() => levels.ForEach(level => level.Bytes.Dispose());

    static TaskFactory Decoders(int count) =>
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, count).ConcurrentScheduler);

    void AddCompressed(Bitmap bitmap)
    {
        var compressed = new NativeBytes(BlockCompressor.SizeOf(Compression, bitmap.Width, bitmap.Height));
        BlockCompressor.Compress(bitmap, Compression, compressed.Span);
        levels.Add((bitmap.Width, bitmap.Height, compressed));
    }
}
