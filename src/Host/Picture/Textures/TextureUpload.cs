namespace Linxi.Host;

/// <summary>A picture file made ready for the graphics card, on any thread. Packed ones bring their mipmaps along.</summary>
sealed class TextureUpload : IDisposable
{
    // Relief and roughness finer than this are lost in the picture that software can afford.
    const int WidestDetail = 512;

    readonly List<(int Width, int Height, NativeBytes Bytes)> levels = [];

    public TextureUpload(byte[] file, TextureRole role)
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

    public void Dispose() => levels.ForEach(level => level.Bytes.Dispose());

    void AddPacked(Bitmap picture)
    {
        var packed = new NativeBytes(BlockPacker.SizeOf(Packing, picture.Width, picture.Height));
        BlockPacker.Pack(picture, Packing, packed.Span);
        levels.Add((picture.Width, picture.Height, packed));
    }
}
