namespace Linxi.Game;

/// <summary>The requested effects by priority, and the fade from the current one to the next.</summary>
public sealed class EffectStack
{
    // Without an effect there is nothing to fade out.
    const float NoEffectExitTime = 0.01f, MinExitTime = 0.0001f;

    readonly List<CEffect> effectList = [CEffect.NoEffect];
    readonly Dictionary<CEffect, AbsEffect> kinds;
    Fade? fade;

    readonly record struct Fade(CEffect To, float Seconds, float EnterTimeScale, float Elapsed = 0);

    /// <param name="create">Creates the implementation of an effect.</param>
    public EffectStack(Func<CEffect, EffectStack, AbsEffect> create)
    {
        kinds = Enum.GetValues<CEffect>().ToDictionary(kind => kind, kind => create(kind, this));
        Current = this[CEffect.NoEffect];
    }

    public AbsEffect Current { get; private set; }

    /// <summary>Whether the last change was a push rather than a pop.</summary>
    public bool stackPush { get; private set; } = true;

    public CEffect Top => effectList.Count > 0 ? effectList[0] : CEffect.NoEffect;

    public AbsEffect this[CEffect kind] => kinds.GetValueOrDefault(kind) ?? kinds[CEffect.NoEffect];

    public void SetParams(CEffect kind, ReadOnlySpan<CScreenValue?> values)
    {
        foreach (var value in values)
            value?.ApplyTo(this[kind]);
    }

    public void Push(CEffect kind, float exitTime, float enterTimeScale, ReadOnlySpan<CScreenValue?> values)
    {
        if (effectList.Contains(kind)) return;
        SetParams(kind, values);
        effectList.Add(kind);
        effectList.Sort();
        stackPush = true;
        if (Top == kind) Change(kind, exitTime, enterTimeScale);
    }

    /// <summary>The top effect restarts, even when the popped one was below it.</summary>
    public void Pop(CEffect kind, float exitTime, float enterTimeScale)
    {
        if (kind == CEffect.NoEffect || !effectList.Remove(kind)) return;
        stackPush = false;
        if (effectList.Count > 0) Change(Top, exitTime, enterTimeScale);
    }

    public void Change(CEffect kind, float exitTime, float enterTimeScale)
    {
        fade = new(kind, Current.type == CEffect.NoEffect ? NoEffectExitTime : Math.Max(exitTime, MinExitTime), enterTimeScale);
        Current.OnFadeOutStart();
    }

    /// <summary>Keeps showing the current effect.</summary>
    public void Clear() => effectList.Clear();

    public void Advance(float seconds, float now)
    {
        Current.Update(seconds, now);
        if (fade is not { } running) return;
        fade = running = running with { Elapsed = running.Elapsed + seconds };
        Current.OnFadeOutUpdate(Math.Min(running.Elapsed / running.Seconds, 1));
        if (running.Elapsed < running.Seconds) return;

        fade = null;
        Current.OnEnd();
        Current = this[running.To];
        Current.enterTimeScale = running.EnterTimeScale;
        Current.OnStart();
    }
}
