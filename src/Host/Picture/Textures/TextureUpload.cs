namespace Linxi.Host;

/// <summary>A picture file made ready for the graphics card, on any thread. Packed ones bring their mipmaps along.</summary>
sealed class TextureUpload : IDisposable
{
    // Relief and roughness finer than this are lost in the picture that software can afford.
    const int WidestDetail = 512;

    // A decoder holds its picture twice over, so the large ones wait for each other.
    const int PixelsOfALargeOne = 2_000_000;
    [Lasting] static readonly TaskFactory ForLarge = Decoders(1), ForSmall = Decoders(3);

    readonly List<(int Width, int Height, NativeBytes Bytes)> levels = [];

    TextureUpload(byte[] file, TextureRole role)
    {
        var picture = new Bitmap(file);
        if (role == TextureRole.Exact)
        {
            levels.Add((picture.Width, picture.Height, picture.Memory));
            return;
        }
        using var whole = picture.Memory;
        if (role != TextureRole.Color && picture.Width > WidestDetail) picture.Halve();
        Packing = role == TextureRole.Relief ? Packing.RedAndGreen : picture.IsOpaque() ? Packing.Color : Packing.ColorAndAlpha;
        AddPacked(picture);
        while (picture.Width > 1 || picture.Height > 1)
        {
            picture.Halve();
            AddPacked(picture);
        }
    }

    public Packing Packing { get; }
    public IReadOnlyList<(int Width, int Height, NativeBytes Bytes)> Levels => levels;

    public static Task<TextureUpload> Begin(byte[] file, int pixels, TextureRole role) =>
        (pixels < PixelsOfALargeOne ? ForSmall : ForLarge).StartNew(() => new TextureUpload(file, role));

    public void Dispose() => levels.ForEach(level => level.Bytes.Dispose());

    static TaskFactory Decoders(int count) =>
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, count).ConcurrentScheduler);

    void AddPacked(Bitmap picture)
    {
        var packed = new NativeBytes(BlockPacker.SizeOf(Packing, picture.Width, picture.Height));
        BlockPacker.Pack(picture, Packing, packed.Span);
        levels.Add((picture.Width, picture.Height, packed));
    }
}
