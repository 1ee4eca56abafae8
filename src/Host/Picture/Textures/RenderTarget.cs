namespace Linxi.Host;

/// <summary>A texture that cameras and full-screen passes draw into. It stands upright like every other texture.</summary>
public sealed class RenderTarget(int width, int height, bool hasDepth = true) : Texture(Math.Max(1, width), Math.Max(1, height))
{
    const int MostSpares = 8;
    static readonly List<RenderTarget> spares = [];

    public bool HasDepth => hasDepth;

    /// <summary>A target for a short while; give it back with <see cref="Release"/>.</summary>
    public static RenderTarget Borrow(int width, int height, bool hasDepth = false)
    {
        foreach (var spare in spares)
        {
            if (spare.Width != width || spare.Height != height || spare.HasDepth != hasDepth) continue;
            spares.Remove(spare);
            return spare;
        }
        return new(width, height, hasDepth);
    }

    public void Release()
    {
        spares.Add(this);
        if (spares.Count <= MostSpares) return;
        spares[0].Dispose();
        spares.RemoveAt(0);
    }

    /// <summary>Cameras and materials keep the target; what was drawn into it is lost.</summary>
    public void Resize(int width, int height)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        if (width == Width && height == Height) return;
        (Width, Height) = (width, height);
        Dispose();
    }
}
