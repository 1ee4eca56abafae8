namespace Linxi.Host;

/// <summary>The GPU side of a <see cref="GraphicsResource"/>. It must not refer back, which would keep both alive.</summary>
abstract class GpuResource : IDisposable
{
    public bool IsFreed { get; private set; }

    public void Dispose()
    {
        if (!IsFreed) Free();
        IsFreed = true;
    }

    protected abstract void Free();
}
