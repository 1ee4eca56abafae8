namespace Linxi.Game;

/// <summary>The requested effects by priority, and the fade from the current one to the next.</summary>
public sealed class EffectStack
{
    // Without an effect there is nothing to fade out.
    const float NoEffectExitTime = 0.01f, MinExitTime = 0.0001f;

    // A kind that was pushed twice stays until it has been popped twice.
    readonly SortedDictionary<CEffect, int> requests = new(Comparer<CEffect>.Create((a, b) => Rank(a).CompareTo(Rank(b))));
    readonly Dictionary<CEffect, AbsEffect> kinds = [];
    Fade? fade;

    readonly record struct Fade(CEffect To, float Seconds, float EnterTimeScale, float Elapsed = 0);

    public EffectStack()
    {
        Clear();
        Current = this[CEffect.NoEffect];
    }

    public AbsEffect Current { get; private set; }

    /// <summary>Whether the last change was a push rather than a pop.</summary>
    public bool stackPush { get; private set; } = true;

    public CEffect Top => requests.First().Key;

    /// <summary>Whether any effect besides the plain image is requested.</summary>
    public bool IsInUse => requests.Count > 1;

    /// <summary>The effect of a kind, created on first use.</summary>
    public AbsEffect this[CEffect kind] =>
        kinds.TryGetValue(kind, out var effect) ? effect : kinds[kind] = ScreenEffectTable.Create(kind, this);

    public void SetParams(CEffect kind, ReadOnlySpan<CScreenValue?> values)
    {
        foreach (var value in values)
            value?.ApplyTo(this[kind]);
    }

    public void Push(CEffect kind, float exitTime, float enterTimeScale, ReadOnlySpan<CScreenValue?> values)
    {
        if (requests.TryGetValue(kind, out int count))
        {
            requests[kind] = count + 1;
            return;
        }
        this[kind].OnPush();
        SetParams(kind, values);
        requests.Add(kind, 1);
        stackPush = true;
        if (Top == kind) Change(kind, exitTime, enterTimeScale);
    }

    /// <summary>Removes a request. The top effect restarts, even when the popped one was below it.</summary>
    public void Pop(CEffect kind, float exitTime, float enterTimeScale)
    {
        if (kind == CEffect.NoEffect || !requests.TryGetValue(kind, out int count)) return;
        if (count > 1)
        {
            requests[kind] = count - 1;
            return;
        }
        requests.Remove(kind);
        stackPush = false;
        Change(Top, exitTime, enterTimeScale);
    }

    public void Change(CEffect kind, float exitTime, float enterTimeScale)
    {
        fade = new(kind, Current.type == CEffect.NoEffect ? NoEffectExitTime : Math.Max(exitTime, MinExitTime), enterTimeScale);
        Current.OnFadeOutStart();
    }

    /// <summary>Applies the parameters and shows the kind at once, if it lies at the bottom.</summary>
    public void Replay(CEffect kind, ReadOnlySpan<CScreenValue?> values)
    {
        if (requests.Last().Key != kind) return;
        SetParams(kind, values);
        Show(kind, enterTimeScale: 1);
    }

    /// <summary>Removes all requests, but keeps showing the current effect.</summary>
    public void Clear()
    {
        requests.Clear();
        requests.Add(CEffect.NoEffect, 1);
    }

    public void Advance(float seconds, float now)
    {
        Current.Update(seconds, now);
        if (fade is not { } running) return;
        fade = running = running with { Elapsed = running.Elapsed + seconds };
        Current.OnFadeOutUpdate(Math.Min(running.Elapsed / running.Seconds, 1));
        if (running.Elapsed < running.Seconds) return;

        fade = null;
        Show(running.To, running.EnterTimeScale);
    }

    // Only the pause may cover a black-out, behind which the camera moves.
    static float Rank(CEffect kind) => kind == CEffect.LookAnother ? 0.5f : (float)kind;

    void Show(CEffect kind, float enterTimeScale)
    {
        Current.OnEnd();
        Current = this[kind];
        Current.enterTimeScale = enterTimeScale;
        Current.OnStart();
    }
}
