using System.Collections;

namespace Linxi.Host;

/// <summary>What a routine can yield besides null (the next step), a load, a routine or another enumerator.</summary>
public sealed class Wait
{
    Wait() { }

    internal float Duration { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    /// <summary>Seconds of game time.</summary>
    public static Wait Seconds(float seconds) => new() { Duration = seconds };

    public static Wait Until(Func<bool> condition) => new() { Condition = condition };
}

/// <summary>A sequence that takes several steps. It pauses while its object is inactive and ends with its component.</summary>
public sealed class Routine
{
    const float Tolerance = 1e-5f;
    readonly Stack<IEnumerator> bodies = new();
    object? awaited;
    double waited;
    long lastStep;

    internal Routine(Component owner, IEnumerator body)
    {
        Owner = owner;
        bodies.Push(body);
    }

    public bool IsDone => bodies.Count == 0 || Owner.IsDestroyed;

    internal Component Owner { get; }

    internal void End() => bodies.Clear();

    internal void Step()
    {
        if (IsDone || lastStep == Time.Steps || !Owner.Owner.ActiveInScene) return;
        waited += Time.Delta;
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
            Log.Error(Owner, error);
        }
    }

    bool WaitIsOver() => awaited switch
    {
        null => true,
        Wait wait => wait.Condition?.Invoke() ?? waited >= wait.Duration - Tolerance,
        Load load => load.IsDone,
        Routine other => other.IsDone,
        _ => throw new InvalidOperationException($"A routine cannot wait for {awaited}"),
    };

    void RunToNextWait()
    {
        while (bodies.TryPeek(out var body))
        {
            bool goesOn = body.MoveNext();
            if (IsDone) return;
            if (!goesOn) bodies.Pop();
            else if (body.Current is IEnumerator inner) bodies.Push(inner);
            else
            {
                (awaited, waited) = (body.Current, 0);
                return;
            }
        }
    }
}
