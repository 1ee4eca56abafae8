namespace Linxi.Game;

/// <summary>
/// Folds a target away after a time or a number of hits, without points. Points need a <see cref="GameItemTarget"/> on the same
/// object, behind this one. Parameters: seconds.
/// </summary>
public sealed class GameItemTargetTime : StgPrefabAbs
{
    const float FadeSeconds = 1;

    public TweenRotation rotTweener;
    public GameItemTargetCollider[] targetColliders = [];
    public float showTime = 10;
    public int hitTimesMax = 5;

    float timer;
    int hitTimes;

    public override void Show()
    {
        if (!Parameters.Read(ref showTime).IsValid) Log.Info($"{Owner.Path} is shown for {showTime} s, not for \"{behaviour}\"");
        foreach (var zone in targetColliders)
            zone.hitDelegate += HitCollider;
        // A target that is shot down ends the event before its time is up.
        Owner.Get<GameItemTarget>()?.endDelegate += End;
        rotTweener.dampLog = 3;
        rotTweener.dampShakTimes = 3;
        rotTweener.Play(forward: true);
    }

    public void FadeEnd()
    {
        End();
        Owner.Active = false;
        Owner.Destroy();
    }

    protected override void Step()
    {
        if ((timer += Time.Delta) < showTime) return;
        rotTweener.duration = FadeSeconds;
        rotTweener.eventReceiver = Owner;
        rotTweener.callWhenFinished = nameof(FadeEnd);
        rotTweener.Play(forward: false);
    }

    void HitCollider(GameItemTargetCollider zone)
    {
        if (hitTimes < hitTimesMax && ++hitTimes == hitTimesMax) timer = showTime;
    }

    void End()
    {
        On = false;
        endDelegate?.Invoke();
    }
}
