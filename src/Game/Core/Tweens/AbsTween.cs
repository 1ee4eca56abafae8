namespace Linxi.Game;

/// <summary>Base of the tweens for objects in the level. They run on game time and start automatically.</summary>
public abstract partial class AbsTween : Component
{
    const float MinDuration = 0.01f;

    public float duration = 1;
    public float delay;
    public CTweenFunction tweenFunction;
    public CTweenFunction tweenFunctionReverse;
    public ReverseType reverseType;
    public bool isWorldTransform;

    /// <summary>The object that gets the message <see cref="CallFunction"/> at the end of the next run, once.</summary>
    public SceneObject? MessageReciver;
    public string CallFunction = "";

    CTweenFunction easing;

    /// <summary>Called at the end of every run.</summary>
    public Action? action { get; set; }

    public bool isEnable { get; private set; }

    public float usedTime { get; private set; }

    protected bool GoesBackToTarget => reverseType is ReverseType.Target_Reverse or ReverseType.Target_Reverse_TwoFuction;

    /// <summary>Whether there and back are eased as one curve, rather than each half by itself.</summary>
    protected virtual bool EasesRoundTrip => false;

    /// <summary>Starts the object's tween of type <typeparamref name="T"/>, which must exist.</summary>
    public static T Begin<T>(SceneObject obj, float duration, float delay = 0) where T : AbsTween
    {
        var tween = obj.Require<T>();
        tween.duration = duration;
        tween.delay = delay;
        tween.begin();
        return tween;
    }

    public virtual void begin()
    {
        easing = tweenFunction;
        On = true;
        isEnable = true;
        usedTime = 0;
        MeasurePoints();
    }

    /// <summary>Evaluates the tween at this fraction of its time.</summary>
    public void doUpdate(float percent)
    {
        if (!Enum.IsDefined(reverseType)) return;
        float time = reverseType switch
        {
            ReverseType.Mirror_Reverse or ReverseType.Mirror_Reverse_TwoFuction => 1 - 2 * Math.Abs(0.5f - percent),
            _ when GoesBackToTarget && !EasesRoundTrip => percent <= 0.5f ? 2 * percent : 2 * (percent - 0.5f),
            _ => percent,
        };
        setInterval(InterValue(easing, time), percent);
        bool hasSecondEasing = reverseType is ReverseType.Mirror_Reverse_TwoFuction or ReverseType.Target_Reverse_TwoFuction;
        if (hasSecondEasing && percent > 0.5f) easing = tweenFunctionReverse;
    }

    /// <summary>Writes the property for the eased value <paramref name="p"/>.</summary>
    protected abstract void setInterval(float p, float timePercent);

    /// <summary>The factor for interpolating from the start value to the end value, with reversal applied.</summary>
    protected float LerpFactor(float p, float timePercent)
    {
        if (!GoesBackToTarget) return p;
        if (EasesRoundTrip) return p < 0.5f ? 2 * p : 2 - 2 * p;
        return timePercent > 0.5f ? 1 - p : p;
    }

    protected void SetPosition(Vector3 position)
    {
        if (isWorldTransform) Owner.Position = position;
        else Owner.LocalPosition = position;
    }

    protected void SetRotation(Quaternion q)
    {
        if (isWorldTransform) Owner.Rotation = q;
        else Owner.LocalRotation = q;
    }

    protected override void Started() => begin();

    protected override void Step()
    {
        if (!isEnable) return;
        usedTime += Time.Delta;
        if (usedTime < delay) return;
        if (usedTime < delay + duration) doUpdate(duration >= MinDuration ? (usedTime - delay) / duration : 1);
        else Finish();
    }

    void Finish()
    {
        doUpdate(1);
        On = false;
        isEnable = false;
        if (MessageReciver.Alive() is { } receiver && !string.IsNullOrWhiteSpace(CallFunction))
        {
            string message = CallFunction;
            MessageReciver = null;
            CallFunction = "";
            receiver.Send(message, required: true);
        }
        action?.Invoke();
        // The action may have restarted the tween, which then needs its points.
        if (!isEnable) clear();
    }
}
