namespace Linxi.Host;

/// <summary>What stands for a resource on the graphics card. It must not refer to the resource, or that would never be collected.</summary>
abstract class Twin : IDisposable
{
    public bool IsFreed { get; private set; }

    public void Dispose()
    {
        if (!IsFreed)
            Free();
        IsFreed = true;
    }

    protected abstract void Free();
}
