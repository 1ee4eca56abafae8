/*
 * Lets a target stand up, take damage through its zones, and fold away with points once its health
 * is used up. Each zone stores the damage of a hit and then calls HitCollider through the delegate
 * set in Created. The shot that brings hp to 0 runs FallDown, which ends the event at once, while
 * the object stays until the tween calls FallDownEnd.
 */
namespace Linxi.Game;

/// <summary>A target that stands up, and folds once it is shot down. Its event waits for that. Parameters: health.</summary>
public sealed class GameItemTarget : StgPrefabAbs
{
    const float FallSeconds = 0.3f;
    static readonly Vector3 ScorePosition = new(0, 5, 0);

    public TweenRotation rotTweener;
    public GameItemTargetCollider[] targetColliders = [];
    public float hp = 100;
    public int hitScore = 10;

    /// <summary>Added when the last shot hit the head.</summary>
    public int hitHeadScore = 10;

    /// <summary>
    /// Starts true, so hits don't count until StandUp clears it; FallDown sets it again, so a
    /// target scores only once.
    /// </summary>
    public bool isFallDown { get; private set; } = true;

    protected override void Created()
    {
        rotTweener.ResetStart();
        rotTweener.ResetFactor();
        foreach (var zone in targetColliders)
            zone.hitDelegate = HitCollider;
    }

    protected override void Started() => StandUp();

    public override void Show()
    {
        Parameters.Read(ref hp);
        if (targetColliders.Length > 0) return;
        Log.Warning($"{Owner.Path} has no zones and can't be shot down");
        // Without zones no hit could end the event, so it ends here.
        endDelegate?.Invoke();
    }

    public void FallDownEnd()
    {
        Owner.Active = false;
        Owner.Destroy();
    }

    void StandUp()
    {
        isFallDown = false;
        rotTweener.dampLog = 1.5f;
        rotTweener.Play(forward: true);
        AudioManager.INSTANCE.Play("Effect/target_standup");
    }

    void HitCollider(GameItemTargetCollider zone)
    {
        if (isFallDown) return;
        // With hp 100, a hit of 30 on a zone with score 2 leaves 40.
        hp -= zone.score * zone.dmg;
        if (hp > 0) return;
        FallDown();
        if (zone.IsHead) GameMenuHeadshotEffect.Show();
        RangeScore.Add(zone.IsHead ? hitScore + hitHeadScore : hitScore, Owner.Position + ScorePosition);
    }

    void FallDown()
    {
        isFallDown = true;
        rotTweener.dampShakTimes = 0;
        rotTweener.duration = FallSeconds;
        rotTweener.eventReceiver = Owner;
        rotTweener.callWhenFinished = nameof(FallDownEnd);
        rotTweener.Play(forward: false);
        AudioManager.INSTANCE.Play("Effect/target_falldown");
        endDelegate?.Invoke();
    }
}
