namespace Linxi.Host;

/// <summary>
/// An asynchronous load that ends exactly once, in a later step than it was started in. A coroutine can wait for it.
/// </summary>
public abstract class Load
{
    readonly List<(Component? Caller, Action Callback)> callbacks = [];
    readonly long startedInStep = Time.Steps;

    private protected Load() => Loads.Add(this);

    public bool IsDone { get; private set; }
    public float Progress => IsDone ? 1 : PartDone?.Invoke() ?? 0;

    /// <summary>The reason for a failure; null while the load is running or after it has succeeded.</summary>
    public string? Failure { get; private set; }

    /// <summary>Returns the progress from 0 to 1 while the load is running.</summary>
    internal Func<float>? PartDone { get; init; }

    internal bool IsDue => startedInStep < Time.Steps && IsReady;

    private protected abstract bool IsReady { get; }

    /// <summary>Calls back on success and on failure, unless the caller has been destroyed by then.</summary>
    public void Then(Component? caller, Action callback) => callbacks.Add((caller, callback));

    internal void Finish()
    {
        try
        {
            Work();
        }
        catch (LoadFailure failure)
        {
            Failure = failure.Message;
        }
        catch (Exception fault)
        {
            Log.Error(null, fault);
            Failure = fault.Message;
        }
        IsDone = true;
        foreach (var (caller, callback) in callbacks)
        {
            try
            {
                if (caller is not { IsDestroyed: true }) callback();
            }
            catch (Exception error)
            {
                Log.Error(caller, error);
            }
        }
    }

    private protected abstract void Work();
}

/// <summary>A load with a result. Unless it is told when it is ready, it ends in the next step.</summary>
public sealed class Load<T> : Load where T : class
{
    readonly Func<T> work;
    readonly Func<bool>? isReady;

    internal Load(Func<T> work, Func<bool>? isReady = null)
    {
        this.work = work;
        this.isReady = isReady;
    }

    public T? Result { get; private set; }

    private protected override bool IsReady => isReady?.Invoke() ?? true;

    private protected override void Work() => Result = work();
}

sealed class LoadFailure(string reason) : Exception(reason);

static class Loads
{
    static readonly List<Load> waiting = [];

    public static void Add(Load load) => waiting.Add(load);

    public static void Finish()
    {
        for (int i = 0; i < waiting.Count;)
        {
            var load = waiting[i];
            if (!load.IsDue)
            {
                i++;
                continue;
            }
            waiting.RemoveAt(i);
            load.Finish();
        }
    }
}
