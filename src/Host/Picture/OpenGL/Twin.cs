namespace Linxi.Host;

/// <summary>Stands for a resource on the graphics card. If it referred to the resource, that would never be collected.</summary>
abstract class Twin : IDisposable
{
    public bool IsFreed { get; private set; }

    public void Dispose()
    {
        if (!IsFreed) Free();
        IsFreed = true;
    }

    protected abstract void Free();
}
