using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>A texture on the graphics card.</summary>
unsafe class CardTexture : Twin
{
    const TextureTarget Flat = TextureTarget.Texture2D;
    const float Anisotropy = 8;

    protected readonly GL gl;

    public CardTexture(GraphicsCard card, Texture texture)
    {
        gl = card.Gl;
        Handle = gl.GenTexture();
        gl.BindTexture(Flat, Handle);
        var stored = texture.Format == TextureFormat.Alpha ? InternalFormat.R8 : InternalFormat.Rgba8;
        gl.TexImage2D(Flat, 0, stored, (uint)texture.Width, (uint)texture.Height, 0, Layout(texture), PixelType.UnsignedByte, null);

        Set(TextureParameterName.TextureMinFilter, texture.Mipmaps ? GLEnum.LinearMipmapLinear : GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        if (texture.Mipmaps && card.FiltersAnisotropic)
            gl.TexParameter(Flat, TextureParameterName.TextureMaxAnisotropy, Anisotropy);
        if (texture.Format == TextureFormat.Alpha)
            gl.TexParameter(Flat, TextureParameterName.TextureSwizzleRgba, [(int)GLEnum.One, (int)GLEnum.One, (int)GLEnum.One, (int)GLEnum.Red]);
        if (texture is not RenderTarget)
            Upload(texture, 0, texture.Height);
    }

    protected uint Handle { get; }

    /// <summary>Binds it to the active unit, with whatever has changed since the last time.</summary>
    public virtual void Bind(Texture texture)
    {
        gl.BindTexture(Flat, Handle);
        var (first, end) = texture.ChangedRows;
        if (first < end)
            Upload(texture, first, end);
    }

    protected override void Free() => gl.DeleteTexture(Handle);

    static PixelFormat Layout(Texture texture) => texture.Format == TextureFormat.Alpha ? PixelFormat.Red : PixelFormat.Rgba;

    void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(Flat, name, (int)value);

    void Upload(Texture texture, int first, int end)
    {
        var rows = texture.Pixels[(first * texture.Width * (int)texture.Format)..];
        gl.TexSubImage2D(Flat, 0, 0, first, (uint)texture.Width, (uint)(end - first), Layout(texture), PixelType.UnsignedByte, rows);
        if (texture.Mipmaps)
            gl.GenerateMipmap(Flat);
        texture.ChangedRows = default;
        texture.DropDecodedPixels();
    }
}
