namespace Linxi.Game;

/// <summary>The stamp on a reward that was taken. Its template is "Menu/Rewards/Stamp".</summary>
public sealed class RewardStamp : Component
{
    const float FallSeconds = 0.16f, RestSeconds = 0.35f;
    static readonly Vector3 Raised = new(2.6f, 2.6f, 1);

    double? restsUntil;

    /// <summary>
    /// Plays the stamp's fall. Until it has been seen, the menu stays locked, and rewards that are still to be shown wait.
    /// </summary>
    public void Press()
    {
        Owner.Active = true;
        Menu.Lock(this);
        restsUntil = Time.Real + FallSeconds + RestSeconds;
        Owner.Require<Panel>().Alpha = 0;
        TweenUIPanel.Begin(Owner, FallSeconds, 1);
        var fall = UITweener.Begin<TweenScale>(Owner, FallSeconds);
        (fall.from, fall.to, fall.method) = (Raised, Vector3.One, UITweener.Method.EaseIn);
        fall.onFinished = _ => AudioManager.INSTANCE.Play("UI/stamp");
    }

    protected override void Step()
    {
        if (Time.Real >= restsUntil) Release();
    }

    protected override void Disabled()
    {
        Release();
        Owner.LocalScale = Vector3.One;
        Owner.Require<Panel>().Alpha = 1;
    }

    void Release()
    {
        if (restsUntil == null) return;
        restsUntil = null;
        Menu.Unlock(this);
    }
}
