namespace Linxi.Host;

/// <summary>An asynchronous load that ends exactly once, in the step after it was started. A coroutine can wait for it.</summary>
public abstract class Load
{
    readonly List<(Component? Caller, Action Callback)> callbacks = [];

    private protected Load() => Loads.Add(this);

    public bool IsDone { get; private set; }
    public float Progress => IsDone ? 1 : 0;

    /// <summary>Why it failed; null while it runs and when it has succeeded.</summary>
    public string? Failure { get; private set; }

    internal long StartedInStep { get; } = Time.Steps;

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

/// <summary>A load with a result.</summary>
public sealed class Load<T> : Load where T : class
{
    readonly Func<T> work;

    internal Load(Func<T> work) => this.work = work;

    public T? Result { get; private set; }

    private protected override void Work() => Result = work();
}

sealed class LoadFailure(string reason) : Exception(reason);

static class Loads
{
    static readonly Queue<Load> waiting = new();

    public static void Add(Load load) => waiting.Enqueue(load);

    public static void Finish()
    {
        while (waiting.TryPeek(out var load) && load.StartedInStep < Time.Steps)
            waiting.Dequeue().Finish();
    }
}
