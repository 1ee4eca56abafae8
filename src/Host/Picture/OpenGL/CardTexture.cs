/*
 * Creates the OpenGL texture for a Texture and keeps it up to date. The constructor sets the
 * sampling, then stores packed levels, leaves empty storage for a render target, or uploads the
 * pixels. Later each Bind sends just the rows changed since the last upload. Store writes to
 * whatever is bound on the active unit, so Handle must be bound before it is called.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>A texture on the graphics card.</summary>
unsafe class CardTexture : Twin
{
    protected const TextureTarget Flat = TextureTarget.Texture2D;
    const float Anisotropy = 8;

    protected readonly GL gl;

    public CardTexture(GraphicsCard card, Texture texture)
    {
        gl = card.Gl;
        Handle = gl.GenTexture();
        // Creation has a unit of its own, so it doesn't push out a texture already bound for the
        // next draw.
        gl.ActiveTexture(TextureUnit.Texture0 + (int)HostTexture.Workbench);
        gl.BindTexture(Flat, Handle);
        SetSampling(card, texture);
        using var upload = texture.TakeUpload(card.PacksTextures);
        if (upload is { Packing: not Packing.None })
        {
            StorePacked(upload);
            return;
        }
        var (width, height) = ((uint)texture.Width, (uint)texture.Height);
        var stored = texture.Format == TextureFormat.Alpha ? InternalFormat.R8 : InternalFormat.Rgba8;
        // The null pointer reserves storage without filling it; a render target gets its content
        // by being drawn.
        gl.TexImage2D(Flat, 0, stored, width, height, 0, Layout(texture), PixelType.UnsignedByte, null);
        if (texture is RenderTarget) return;
        Store(texture, upload is null ? texture.Pixels : upload.Levels[0].Bytes.Span, 0, texture.Height);
    }

    protected uint Handle { get; }

    /// <summary>Binds it to the active unit, with whatever has changed since the last time.</summary>
    public virtual void Bind(Texture texture)
    {
        gl.BindTexture(Flat, Handle);
        var (first, end) = texture.ChangedRows;
        if (first < end) Store(texture, texture.Pixels, first, end);
    }

    protected override void Free() => gl.DeleteTexture(Handle);

    static PixelFormat Layout(Texture texture) => texture.Format == TextureFormat.Alpha ? PixelFormat.Red : PixelFormat.Rgba;

    void SetSampling(GraphicsCard card, Texture texture)
    {
        // Blending two mipmaps would cost software a sixth of its frame.
        var mipmapped = card.Quality == GraphicsQuality.Fine ? GLEnum.LinearMipmapLinear : GLEnum.LinearMipmapNearest;
        var edges = texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge;
        // A texture without mipmaps must not ask for them: OpenGL would treat it as incomplete.
        gl.TexParameter(Flat, TextureParameterName.TextureMinFilter, (int)(texture.Mipmaps ? mipmapped : GLEnum.Linear));
        gl.TexParameter(Flat, TextureParameterName.TextureWrapS, (int)edges);
        gl.TexParameter(Flat, TextureParameterName.TextureWrapT, (int)edges);
        if (texture.Mipmaps && card.FiltersAnisotropic)
            gl.TexParameter(Flat, TextureParameterName.TextureMaxAnisotropy, Anisotropy);

        const int One = (int)GLEnum.One, Red = (int)GLEnum.Red;
        // The single byte is stored as red and read back as alpha with white colour: 255 gives (1,
        // 1, 1, 1), and 0 gives (1, 1, 1, 0).
        if (texture.Format == TextureFormat.Alpha)
            gl.TexParameter(Flat, TextureParameterName.TextureSwizzleRgba, [One, One, One, Red]);
    }

    void Store(Texture texture, ReadOnlySpan<byte> pixels, int first, int end)
    {
        // Format doubles as the number of bytes in a pixel. With a width of 64 and 4 bytes, row 10
        // starts at byte 2560.
        var rows = pixels[(first * texture.Width * (int)texture.Format)..];
        var (width, height) = ((uint)texture.Width, (uint)(end - first));
        gl.TexSubImage2D(Flat, 0, 0, first, width, height, Layout(texture), PixelType.UnsignedByte, rows);
        // Even one changed row rebuilds the whole chain, so frequent small writes to a mipmapped
        // texture are costly.
        if (texture.Mipmaps) gl.GenerateMipmap(Flat);
        // The default range is empty (0 to 0), so Bind uploads nothing more until rows change
        // again.
        texture.ChangedRows = default;
    }

    void StorePacked(TextureUpload upload)
    {
        var format = upload.Packing switch
        {
            Packing.Color => InternalFormat.CompressedRgbS3TCDxt1Ext,
            Packing.ColorAndAlpha => InternalFormat.CompressedRgbaS3TCDxt5Ext,
            _ => InternalFormat.CompressedRGRgtc2,
        };
        // The position in Levels is the mipmap level. The smaller levels come ready in the upload,
        // as none are generated here.
        foreach (var (level, (width, height, bytes)) in upload.Levels.Index())
            gl.CompressedTexImage2D<byte>(Flat, level, format, (uint)width, (uint)height, 0, (uint)bytes.Span.Length, bytes.Span);
    }
}
