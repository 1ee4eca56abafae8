namespace Linxi.Host;

/// <summary>
/// CPU-side data that is uploaded when it is first drawn. Its GPU resource is freed when this is disposed or collected.
/// </summary>
public abstract class GraphicsResource : IDisposable
{
    internal IDisposable? Gpu { get; set; }

    /// <summary>Frees the GPU resource. Drawing this again uploads it anew.</summary>
    public void Dispose()
    {
        Gpu?.Dispose();
        Gpu = null;
    }
}
