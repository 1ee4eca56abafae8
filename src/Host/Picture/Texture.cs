using StbImageSharp;

namespace Linxi.Host;

/// <summary>The value is the number of bytes in a pixel. Shaders see Alpha as white with that opacity.</summary>
public enum TextureFormat { Alpha = 1, Rgba = 4 }

/// <summary>A picture from a file, decoded only when needed, or one made in play. (0, 0) is its top left corner.</summary>
public class Texture : GraphicsResource, IAsset<Texture>
{
    readonly byte[]? encoded;
    Task<byte[]>? decoding;
    byte[]? pixels;

    public Texture(int width, int height, TextureFormat format = TextureFormat.Rgba)
    {
        (Width, Height, Format) = (width, height, format);
        Repeats = Mipmaps = false;
    }

    /// <summary>From the bytes of a PNG or JPEG file. A picture wider than <paramref name="widest"/> is halved.</summary>
    public Texture(string name, byte[] file, int widest = int.MaxValue)
    {
        var header = ImageInfo.FromStream(new MemoryStream(file)) ?? throw new FormatException("a PNG or JPEG picture");
        int divisor = header.Width > widest && header.Height > 1 ? 2 : 1;
        (Name, Width, Height, encoded) = (name, header.Width / divisor, header.Height / divisor, file);
        Graphics.Painter?.WarmUp.Add(this);
    }

    public static string[] Extensions { get; } = [".png", ".jpg"];
    public static string Folder => "Texture";

    public string Name { get; init; } = "";
    public int Width { get; protected set; }
    public int Height { get; protected set; }
    public TextureFormat Format { get; } = TextureFormat.Rgba;

    /// <summary>Otherwise the edge pixels go on for ever. Like Mipmaps, it must be set before the first drawing.</summary>
    public bool Repeats { get; set; } = true;
    public bool Mipmaps { get; set; } = true;

    /// <summary>Row by row from the top.</summary>
    public ReadOnlySpan<byte> Pixels => Decoded();

    /// <summary>The rows written since the graphics card last saw the texture.</summary>
    internal (int First, int End) ChangedRows { get; set; }

    internal bool IsDecoding => decoding is { IsCompleted: false };

    public static Texture Read(ContentFile file) => new(file.Name, file.ReadBytes());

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

    /// <summary>Decodes on another core, so that many pictures load side by side.</summary>
    internal void DecodeAhead()
    {
        if (encoded is not null && pixels is null) decoding ??= Task.Run(Decode);
    }

    /// <summary>What came from a file need not stay in memory once the graphics card has it.</summary>
    internal void DropDecodedPixels()
    {
        if (encoded is not null) (pixels, decoding) = (null, null);
    }

    Vector4 Pixel(int x, int y)
    {
        var pixel = Pixels[((y * Width + x) * (int)Format)..];
        if (Format == TextureFormat.Alpha) return new(1, 1, 1, pixel[0] / 255f);
        return new Vector4(pixel[0], pixel[1], pixel[2], pixel[3]) / 255;
    }

    byte[] Decoded() => pixels ??= decoding?.GetAwaiter().GetResult() ?? Decode();

    byte[] Decode()
    {
        if (encoded is null) return new byte[Width * Height * (int)Format];
        var image = ImageResult.FromMemory(encoded, ColorComponents.RedGreenBlueAlpha);
        return image.Width == Width ? image.Data : Halved(image.Data, rowSize: image.Width * 4);
    }

    byte[] Halved(byte[] whole, int rowSize)
    {
        var half = new byte[Width * Height * 4];
        for (int y = 0, to = 0; y < Height; y++)
        {
            for (int x = 0; x < Width * 4; x++)
            {
                int from = 2 * y * rowSize + 2 * x - x % 4;
                half[to++] = (byte)((whole[from] + whole[from + 4] + whole[from + rowSize] + whole[from + rowSize + 4] + 2) / 4);
            }
        }
        return half;
    }
}
