using System.Collections;

namespace Linxi.Host;

/// <summary>
/// The delays that a coroutine can yield. It can also yield null (the next step), a load, another coroutine or an enumerator.
/// </summary>
public sealed class Wait
{
    Wait() { }

    internal float Duration { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    /// <summary>Waits for a time in seconds of game time.</summary>
    public static Wait Seconds(float seconds) => new() { Duration = seconds };

    public static Wait Until(Func<bool> condition) => new() { Condition = condition };
}

/// <summary>A method that runs over several steps. It pauses while its object is inactive and ends with its component.</summary>
public sealed class Coroutine
{
    const float Tolerance = 1e-5f;
    readonly Stack<IEnumerator> stack = new();
    object? current;
    double elapsed;
    long lastStep;

    internal Coroutine(Component owner, IEnumerator body)
    {
        Owner = owner;
        stack.Push(body);
    }

    public bool IsDone => stack.Count == 0 || Owner.IsDestroyed;

    /// <summary>The error that ended it, which is in the log by then.</summary>
    public Exception? Error { get; private set; }

    internal Component Owner { get; }

    internal void End() => stack.Clear();

    internal void Step()
    {
        if (IsDone || lastStep == Time.Steps || !Owner.Owner.ActiveInScene) return;
        elapsed += Time.Delta;
        Resume();
    }

    internal void Resume()
    {
        lastStep = Time.Steps;
        try
        {
            if (WaitIsOver()) RunToNextWait();
        }
        catch (Exception error)
        {
            End();
            Error = error;
            Log.Error(Owner, error);
        }
    }

    bool WaitIsOver() => current switch
    {
        null => true,
        Wait wait => wait.Condition?.Invoke() ?? elapsed >= wait.Duration - Tolerance,
        Load load => load.IsDone,
        Coroutine other => other.IsDone,
        _ => throw new InvalidOperationException($"A coroutine cannot wait for {current}"),
    };

    void RunToNextWait()
    {
        while (stack.TryPeek(out var body))
        {
            bool goesOn = body.MoveNext();
            if (IsDone) return;
            if (!goesOn) stack.Pop();
            else if (body.Current is IEnumerator inner) stack.Push(inner);
            else
            {
                current = body.Current;
                elapsed = 0;
                return;
            }
        }
    }
}
