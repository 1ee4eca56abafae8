using StbImageSharp;

namespace Linxi.Host;

/// <summary>
/// The pixel format, whose value is the number of bytes per pixel. Shaders sample Alpha as white with that opacity.
/// </summary>
public enum TextureFormat { Alpha = 1, Rgba = 4 }

/// <summary>
/// The use of a texture. In software rendering textures fill main memory, so all but uncompressed ones are then block compressed:
/// colours, normal maps, and surface maps for roughness, metal or emission.
/// </summary>
public enum TextureRole { Uncompressed, Color, NormalMap, Surface }

/// <summary>An image file, decoded on demand, or an image made at run time. Uv (0, 0) is its top left corner.</summary>
public class Texture : GraphicsResource, IAsset<Texture>
{
    const int MinPixelsToCompress = 60_000, MaxSide = 8192;

    // Where a JPEG tells its size, unless long remarks come first.
    const int HeaderLength = 4096;

    readonly ContentFile? source;
    readonly Func<byte[]>? reopen;
    byte[]? file;
    Task<TextureUpload>? upload;
    byte[]? pixels;

    public Texture(int width, int height, TextureFormat format = TextureFormat.Rgba)
    {
        Width = width;
        Height = height;
        Format = format;
        Repeats = Mipmaps = false;
    }

    /// <summary>
    /// Creates a texture from a PNG or JPEG in a file. Its bytes are released once decoded, and read again if needed.
    /// </summary>
    public Texture(ContentFile source, string name, byte[] file, Func<byte[]> reopen)
        : this(source, name, file, SizeIn(file), reopen) => this.file = file;

    Texture(ContentFile source, string name, byte[] start, ImageInfo? size, Func<byte[]> reopen)
    {
        if (size is not { Width: <= MaxSide, Height: <= MaxSide } header)
            throw new FormatException($"a PNG or JPEG image of at most {MaxSide} pixels a side");
        this.source = source;
        Name = name;
        Width = header.Width;
        Height = header.Height;
        this.reopen = reopen;
        bool isLossy = !start.AsSpan(1).StartsWith("PNG"u8);
        Role = isLossy || Width * Height >= MinPixelsToCompress ? TextureRole.Color : TextureRole.Uncompressed;
        Graphics.Renderer?.WarmUp.Add(this);
    }

    public static string[] Extensions { get; } = [".png", ".jpg"];
    public static string Folder => "Texture";

    public string Name { get; init; } = "";
    public int Width { get; protected set; }
    public int Height { get; protected set; }
    public TextureFormat Format { get; } = TextureFormat.Rgba;

    /// <summary>
    /// Whether the texture wraps at its edges rather than clamps. Like the next two properties, it
    /// must be set before the first draw.
    /// </summary>
    public bool Repeats { get; set; } = true;
    public bool Mipmaps { get; set; } = true;

    /// <summary>The role of the texture. By default JPEGs and large images are <see cref="TextureRole.Color"/>.</summary>
    public TextureRole Role { get; set; }

    /// <summary>The pixels, row by row from the top.</summary>
    public ReadOnlySpan<byte> Pixels => Decoded();

    /// <summary>See <see cref="Host.VisibleParts"/>.</summary>
    internal Rect[] VisibleParts => field ??= Host.VisibleParts.Of(this);

    /// <summary>The dirty rows, to be uploaded when the texture is next bound.</summary>
    internal (int First, int End) ChangedRows { get; set; }

    /// <summary>Reads only as much as tells the size. The thread that decodes the image reads the rest.</summary>
    public static Texture Read(ContentFile file)
    {
        byte[] start = file.ReadBytes(HeaderLength);
        return new(file, file.Name, start, SizeIn(start) ?? SizeIn(file.ReadBytes()), file.ReadBytes);
    }

    public static Texture StandIn(ContentFile file)
    {
        var plain = new Texture(1, 1) { Name = file.Name };
        plain.Write(0, 0, 1, 1, [Bitmap.StandInValue, Bitmap.StandInValue, Bitmap.StandInValue, Bitmap.StandInValue]);
        return plain;
    }

    /// <summary>Replaces a rectangle of pixels with tightly packed rows.</summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> rows)
    {
        int pixelSize = (int)Format, rowSize = width * pixelSize;
        for (int row = 0; row < height; row++)
            rows.Slice(row * rowSize, rowSize).CopyTo(Decoded().AsSpan(((y + row) * Width + x) * pixelSize));
        var (first, end) = ChangedRows;
        ChangedRows = first == end ? (y, y + height) : (Math.Min(first, y), Math.Max(end, y + height));
    }

    /// <summary>Bilinear sampling on the CPU, clamped at the edges.</summary>
    public Vector4 Sample(Vector2 uv)
    {
        var texel = Vector2.Clamp(uv * new Vector2(Width, Height) - new Vector2(0.5f), Vector2.Zero, new(Width - 1, Height - 1));
        int left = (int)texel.X, top = (int)texel.Y;
        int right = Math.Min(left + 1, Width - 1), bottom = Math.Min(top + 1, Height - 1);
        var upper = Vector4.Lerp(Pixel(left, top), Pixel(right, top), texel.X - left);
        var lower = Vector4.Lerp(Pixel(left, bottom), Pixel(right, bottom), texel.X - left);
        return Vector4.Lerp(upper, lower, texel.Y - top);
    }

    /// <summary>Starts decoding the file on another thread. Null for a texture without a file.</summary>
    internal Task<TextureUpload>? BeginUpload(bool compress)
    {
        var role = compress ? Role : TextureRole.Uncompressed;
        return upload ??= reopen is null ? null : TextureUpload.Begin(Decode, Width * Height, role);
    }

    /// <summary>Waits for the decoded file and hands it over, as it need not stay in memory after the upload.</summary>
    internal TextureUpload? TakeUpload(bool compress)
    {
        var taken = BeginUpload(compress);
        upload = null;
        return taken?.GetAwaiter().GetResult();
    }

    static ImageInfo? SizeIn(byte[] file) => ImageInfo.FromStream(new ImageStream(file));

    Vector4 Pixel(int x, int y)
    {
        var pixel = Pixels[((y * Width + x) * (int)Format)..];
        if (Format == TextureFormat.Alpha) return new(1, 1, 1, pixel[0] / 255f);
        return new Vector4(pixel[0], pixel[1], pixel[2], pixel[3]) / 255;
    }

    Bitmap Decode()
    {
        try
        {
            return new Bitmap(Interlocked.Exchange(ref file, null) ?? reopen!());
        }
        catch (Exception error)
        {
            source!.ReportDamage(error);
            return new Bitmap(Width, Height);
        }
    }

    byte[] Decoded()
    {
        if (pixels != null) return pixels;
        if (reopen is null) return pixels = new byte[Width * Height * (int)Format];
        var bitmap = Decode();
        using var memory = bitmap.Memory;
        return pixels = bitmap.Pixels.ToArray();
    }
}
