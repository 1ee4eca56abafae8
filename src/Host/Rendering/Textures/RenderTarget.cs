namespace Linxi.Host;

/// <summary>A texture that cameras and full-screen passes render into. Like any other texture its first row is the top.</summary>
public sealed class RenderTarget(int width, int height, bool hasDepth = true) : Texture(Math.Max(1, width), Math.Max(1, height))
{
    const int MaxPooled = 8;
    static readonly List<RenderTarget> pool = [];

    public bool HasDepth => hasDepth;

    /// <summary>Borrows a temporary target from the pool. Return it with <see cref="Release"/>.</summary>
    public static RenderTarget Borrow(int width, int height, bool hasDepth = false)
    {
        foreach (var pooled in pool)
        {
            if (pooled.Width != width || pooled.Height != height || pooled.HasDepth != hasDepth) continue;
            pool.Remove(pooled);
            return pooled;
        }
        return new(width, height, hasDepth);
    }

    public void Release()
    {
        pool.Add(this);
        if (pool.Count <= MaxPooled) return;
        pool[0].Dispose();
        pool.RemoveAt(0);
    }

    /// <summary>Changes the size. References to the target stay valid; its contents are lost.</summary>
    public void Resize(int width, int height)
    {
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        if (width == Width && height == Height) return;
        Width = width;
        Height = height;
        Dispose();
    }
}
