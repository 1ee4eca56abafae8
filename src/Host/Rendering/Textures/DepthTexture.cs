namespace Linxi.Host;

/// <summary>A copy of a camera's depth buffer. Shaders read it from 0 on the near plane to 1 on the far one.</summary>
public sealed class DepthTexture() : Texture(1, 1)
{
    internal void Resize(int width, int height)
    {
        if (width == Width && height == Height) return;
        (Width, Height) = (width, height);
        Dispose();
    }
}
