namespace Linxi.Host;

/// <summary>The base of all tweens: animates a factor from 0 to 1, which subclasses turn into a value after easing.</summary>
public abstract partial class UITweener : Component
{
    public enum Style { Once, Loop, PingPong }

    public enum Direction { Reverse = -1, Forward = 1 }

    const float InstantRate = 1000;

    public Style style = Style.Once;
    public bool ignoreTimeScale = true;

    /// <summary>Whether a tween that ignores the time scale still stops while the game is paused.</summary>
    public bool waitsInPause;

    public float delay;
    public float duration = 1;
    public bool isPingPongLoop = true;
    public int PingPongTimes = 1;
    public SceneObject? eventReceiver;
    public string? callWhenFinished;

    readonly RealClock clock = new();
    double? startTime;
    int roundTrips;

    public Action<UITweener>? onFinished { get; set; }
    public float tweenFactor { get; set; }
    public Direction direction { get; private set; } = Direction.Forward;
    public float amountPerDelta => (int)direction * (duration > 0 ? 1 / duration : InstantRate);

    /// <summary>Restarts the object's tween of this type, adding one if needed. Its old callbacks are dropped.</summary>
    public static T Begin<T>(SceneObject go, float duration) where T : UITweener, new()
    {
        var tween = go.GetOrAdd<T>();
        tween.Rewind();
        tween.ResetStart();
        tween.duration = duration;
        tween.style = Style.Once;
        tween.eventReceiver = null;
        tween.callWhenFinished = null;
        tween.onFinished = null;
        tween.On = true;
        return tween;
    }

    /// <summary>Plays the tween in a direction, from its current factor.</summary>
    public virtual void Play(bool forward)
    {
        direction = forward ? Direction.Forward : Direction.Reverse;
        On = true;
    }

    /// <summary>Plays the tween forward from the start, delay included.</summary>
    public void Replay()
    {
        ResetFactor();
        ResetStart();
        Play(true);
    }

    public void Toggle() => Play(tweenFactor <= 0 || direction == Direction.Reverse);

    /// <summary>Restarts the delay.</summary>
    public void ResetStart() => startTime = null;

    /// <summary>Applies the start value at once, also while the tween is off.</summary>
    public void ResetFactor()
    {
        Rewind();
        OnUpdate(0, false);
    }

    public void Sample(float factor, bool isFinished) => OnUpdate(Ease(Math.Clamp(factor, 0, 1)), isFinished);

    protected abstract void OnUpdate(float factor, bool isFinished);

    /// <summary>Ends a tween without duration at once, so that it is over before the method that starts it returns.</summary>
    protected void FinishIfInstant()
    {
        if (duration > 0) return;
        Sample(1, true);
        On = false;
    }

    protected override void Enabled() => clock.Restart();

    protected override void Step()
    {
        float delta = ignoreTimeScale ? clock.Advance() : Time.Delta;
        double now = ignoreTimeScale ? Time.Real : Time.Now;
        startTime ??= now + delay;
        if (now < startTime || waitsInPause && Time.Stopped) return;

        tweenFactor += amountPerDelta * delta;
        if (tweenFactor is >= 0 and <= 1) Sample(tweenFactor, false);
        else if (style == Style.Once) EndRun();
        else if (style == Style.Loop) Wrap();
        else Reflect();
    }

    void Rewind()
    {
        tweenFactor = 0;
        roundTrips = 0;
        direction = Direction.Forward;
    }

    void EndRun()
    {
        tweenFactor = Math.Clamp(tweenFactor, 0, 1);
        Sample(tweenFactor, true);
        if (this.Alive() != null) onFinished?.Invoke(this);
        if (this.Alive() != null) NotifyReceiver();

        // Asked last, so that a handler which replays the tween keeps it running.
        if (tweenFactor == (direction == Direction.Forward ? 1 : 0)) On = false;
    }

    void Wrap()
    {
        tweenFactor -= MathF.Floor(tweenFactor);
        Sample(tweenFactor, false);
    }

    void Reflect()
    {
        bool backAtStart = tweenFactor < 0;
        tweenFactor = backAtStart ? -tweenFactor % 1 : 1 - tweenFactor % 1;
        direction = backAtStart ? Direction.Forward : Direction.Reverse;
        if (backAtStart && !isPingPongLoop && ++roundTrips >= PingPongTimes) EndPingPong();
        if (this.Alive() != null) Sample(tweenFactor, false);
    }

    void EndPingPong()
    {
        Rewind();
        OnUpdate(0, true);
        NotifyReceiver();
        On = false;
        if (this.Alive() != null) onFinished?.Invoke(this);
    }

    void NotifyReceiver()
    {
        if (!string.IsNullOrEmpty(callWhenFinished)) eventReceiver.Alive()?.Send(callWhenFinished, this);
    }
}
