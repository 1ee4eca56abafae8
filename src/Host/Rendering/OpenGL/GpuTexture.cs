/*
 * Creates an OpenGL texture from a Texture and keeps it up to date. The constructor sets the
 * sampling, then uploads either ready compressed levels or plain pixels; render targets and depth
 * textures get storage without content. Later, each Bind uploads the rows changed since the last
 * upload. UploadRows and UploadCompressed act on the texture bound to the active unit, so binding
 * has to come first.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

unsafe class GpuTexture : GpuResource
{
    protected const TextureTarget Texture2D = TextureTarget.Texture2D;
    const float MaxAnisotropy = 8;

    protected readonly GL gl;

    public GpuTexture(GraphicsDevice device, Texture texture)
    {
        gl = device.Gl;
        Handle = gl.GenTexture();
        // Uses the upload unit so that textures bound to the other units for drawing stay in
        // place.
        gl.ActiveTexture(TextureUnit.Texture0 + (int)EngineTexture.Upload);
        gl.BindTexture(Texture2D, Handle);
        SetSampling(device, texture);
        using var upload = texture.TakeUpload(device.CompressesTextures);
        if (upload is { Compression: not TextureCompression.None })
        {
            UploadCompressed(upload);
            return;
        }
        var (width, height) = ((uint)texture.Width, (uint)texture.Height);
        var internalFormat = texture.Format == TextureFormat.Alpha ? InternalFormat.R8 : InternalFormat.Rgba8;
        gl.TexImage2D(Texture2D, 0, internalFormat, width, height, 0, PixelFormatOf(texture), PixelType.UnsignedByte, null);
        if (texture is RenderTarget or DepthTexture) return;
        // Without a prepared upload, the pixels come from the texture itself.
        UploadRows(texture, upload is null ? texture.Pixels : upload.Levels[0].Bytes.Span, 0, texture.Height);
    }

    protected uint Handle { get; }

    /// <summary>Uploads the dirty rows and binds the texture to the active unit.</summary>
    public virtual void Bind(Texture texture)
    {
        gl.BindTexture(Texture2D, Handle);
        // The end is exclusive, so the default range (0, 0) means that nothing has changed.
        var (first, end) = texture.ChangedRows;
        if (first < end) UploadRows(texture, texture.Pixels, first, end);
    }

    protected override void Free() => gl.DeleteTexture(Handle);

    static PixelFormat PixelFormatOf(Texture texture) =>
        texture.Format == TextureFormat.Alpha ? PixelFormat.Red : PixelFormat.Rgba;

    void SetSampling(GraphicsDevice device, Texture texture)
    {
        // In software, trilinear filtering would take a sixth of the frame.
        var mipmapFilter = device.Quality == GraphicsQuality.Fine ? GLEnum.LinearMipmapLinear : GLEnum.LinearMipmapNearest;
        var wrapMode = texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge;
        // A texture without mipmaps needs a filter that does not read them, or OpenGL would treat
        // it as incomplete.
        gl.TexParameter(Texture2D, TextureParameterName.TextureMinFilter, (int)(texture.Mipmaps ? mipmapFilter : GLEnum.Linear));
        gl.TexParameter(Texture2D, TextureParameterName.TextureWrapS, (int)wrapMode);
        gl.TexParameter(Texture2D, TextureParameterName.TextureWrapT, (int)wrapMode);
        if (texture.Mipmaps && device.FiltersAnisotropic)
            gl.TexParameter(Texture2D, TextureParameterName.TextureMaxAnisotropy, MaxAnisotropy);

        const int One = (int)GLEnum.One, Red = (int)GLEnum.Red;
        // The single channel is stored as red. Shaders then read white with that value as alpha:
        // (1, 1, 1, red).
        if (texture.Format == TextureFormat.Alpha)
            gl.TexParameter(Texture2D, TextureParameterName.TextureSwizzleRgba, [One, One, One, Red]);
    }

    void UploadRows(Texture texture, ReadOnlySpan<byte> pixels, int first, int end)
    {
        // The format's numeric value serves as the bytes per pixel. With 4 bytes and a width of
        // 64, row 2 starts at byte 512.
        var rows = pixels[(first * texture.Width * (int)texture.Format)..];
        var (width, height) = ((uint)texture.Width, (uint)(end - first));
        gl.TexSubImage2D(Texture2D, 0, 0, first, width, height, PixelFormatOf(texture), PixelType.UnsignedByte, rows);
        // Even a single changed row rebuilds the whole mipmap chain.
        if (texture.Mipmaps) gl.GenerateMipmap(Texture2D);
        texture.ChangedRows = default;
    }

    void UploadCompressed(TextureUpload upload)
    {
        var format = upload.Compression switch
        {
            TextureCompression.BC1 => InternalFormat.CompressedRgbS3TCDxt1Ext,
            TextureCompression.BC3 => InternalFormat.CompressedRgbaS3TCDxt5Ext,
            _ => InternalFormat.CompressedRGRgtc2,
        };
        // OpenGL would otherwise expect levels down to 1x1 and treat a shorter chain as
        // incomplete. With 3 levels the last is 2.
        gl.TexParameter(Texture2D, TextureParameterName.TextureMaxLevel, upload.Levels.Count - 1);
        foreach (var (level, (width, height, bytes)) in upload.Levels.Index())
        {
            var blocks = bytes.Span;
            gl.CompressedTexImage2D<byte>(Texture2D, level, format, (uint)width, (uint)height, 0, (uint)blocks.Length, blocks);
        }
    }
}
