namespace Linxi.Host;

/// <summary>
/// Data that gets a twin on the graphics card when it is drawn. The twin goes when this is disposed or forgotten.
/// </summary>
public abstract class GraphicsResource : IDisposable
{
    internal IDisposable? Twin { get; set; }

    /// <summary>Frees the twin. Whoever draws the resource afterwards gets a new one.</summary>
    public void Dispose()
    {
        Twin?.Dispose();
        Twin = null;
    }
}
