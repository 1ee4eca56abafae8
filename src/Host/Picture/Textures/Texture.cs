using StbImageSharp;

namespace Linxi.Host;

/// <summary>The value is the number of bytes in a pixel. Shaders see Alpha as white with that opacity.</summary>
public enum TextureFormat { Alpha = 1, Rgba = 4 }

/// <summary>
/// What a picture file is for. Without a graphics card textures fill the ordinary memory, so all but exact ones are then packed
/// to an eighth or less: colours, normal maps, and maps of its roughness or glow.
/// </summary>
public enum TextureRole { Exact, Color, Relief, Finish }

/// <summary>A picture from a file, decoded only when needed, or one made in play. (0, 0) is its top left corner.</summary>
public class Texture : GraphicsResource, IAsset<Texture>
{
    const int PixelsWorthPacking = 500_000;

    readonly Func<byte[]>? readAgain;
    byte[]? file;
    Task<TextureUpload>? upload;
    byte[]? pixels;

    public Texture(int width, int height, TextureFormat format = TextureFormat.Rgba)
    {
        (Width, Height, Format) = (width, height, format);
        Repeats = Mipmaps = false;
    }

    /// <summary>From the bytes of a PNG or JPEG file. They are let go once they are decoded, and read again if need be.</summary>
    public Texture(string name, byte[] file, Func<byte[]> readAgain)
    {
        var header = ImageInfo.FromStream(new MemoryStream(file)) ?? throw new FormatException("a PNG or JPEG picture");
        (Name, Width, Height, this.file, this.readAgain) = (name, header.Width, header.Height, file, readAgain);
        bool isLossy = !file.AsSpan(1).StartsWith("PNG"u8);
        Role = isLossy || Width * Height >= PixelsWorthPacking ? TextureRole.Color : TextureRole.Exact;
        Graphics.Painter?.WarmUp.Add(this);
    }

    public static string[] Extensions { get; } = [".png", ".jpg"];
    public static string Folder => "Texture";

    public string Name { get; init; } = "";
    public int Width { get; protected set; }
    public int Height { get; protected set; }
    public TextureFormat Format { get; } = TextureFormat.Rgba;

    /// <summary>Otherwise the edge pixels go on for ever. Like the next two, it must be set before the next frame.</summary>
    public bool Repeats { get; set; } = true;
    public bool Mipmaps { get; set; } = true;

    /// <summary>A JPEG or a large picture counts as colours until it is told otherwise.</summary>
    public TextureRole Role { get; set; }

    /// <summary>Row by row from the top.</summary>
    public ReadOnlySpan<byte> Pixels => Decoded();

    /// <summary>The rows written since the graphics card last saw the texture.</summary>
    internal (int First, int End) ChangedRows { get; set; }

    public static Texture Read(ContentFile file) => new(file.Name, file.ReadBytes(), file.ReadBytes);

    /// <summary>Replaces a rectangle with tightly packed rows.</summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> rows)
    {
        int pixelSize = (int)Format, rowSize = width * pixelSize;
        for (int row = 0; row < height; row++)
            rows.Slice(row * rowSize, rowSize).CopyTo(Decoded().AsSpan(((y + row) * Width + x) * pixelSize));
        var (first, end) = ChangedRows;
        ChangedRows = first == end ? (y, y + height) : (Math.Min(first, y), Math.Max(end, y + height));
    }

    /// <summary>The smoothly interpolated colour at a place; beyond the edges, that of the edge.</summary>
    public Vector4 Sample(Vector2 uv)
    {
        var place = Vector2.Clamp(uv * new Vector2(Width, Height) - new Vector2(0.5f), Vector2.Zero, new(Width - 1, Height - 1));
        int left = (int)place.X, top = (int)place.Y;
        int right = Math.Min(left + 1, Width - 1), bottom = Math.Min(top + 1, Height - 1);
        var upper = Vector4.Lerp(Pixel(left, top), Pixel(right, top), place.X - left);
        var lower = Vector4.Lerp(Pixel(left, bottom), Pixel(right, bottom), place.X - left);
        return Vector4.Lerp(upper, lower, place.Y - top);
    }

    /// <summary>Has the file decoded on another core. Null for a texture that was made in play.</summary>
    internal Task<TextureUpload>? BeginUpload(bool mayPack)
    {
        var role = mayPack ? Role : TextureRole.Exact;
        return upload ??= readAgain is null ? null : TextureUpload.Begin(TakeFile(), Width * Height, role);
    }

    /// <summary>Waits for the decoded file and hands it over: it need not stay in memory once the graphics card has it.</summary>
    internal TextureUpload? TakeUpload(bool mayPack)
    {
        var taken = BeginUpload(mayPack);
        upload = null;
        return taken?.GetAwaiter().GetResult();
    }

    Vector4 Pixel(int x, int y)
    {
        var pixel = Pixels[((y * Width + x) * (int)Format)..];
        if (Format == TextureFormat.Alpha) return new(1, 1, 1, pixel[0] / 255f);
        return new Vector4(pixel[0], pixel[1], pixel[2], pixel[3]) / 255;
    }

    byte[] TakeFile() => Interlocked.Exchange(ref file, null) ?? readAgain!();

    byte[] Decoded() => pixels ??= readAgain is null
        ? new byte[Width * Height * (int)Format]
        : ImageResult.FromMemory(TakeFile(), ColorComponents.RedGreenBlueAlpha).Data;
}
