namespace Linxi.Game;

/// <summary>A blood sprite on the HUD that scales in, stays a moment and fades out in real time.</summary>
public abstract class BloodOverlay : RealTimeScale
{
    const float FadeDelay = 1.5f, FadeDuration = 2;

    public UITweener alphaTweener;
    public TweenScale scaleTweener;

    float appearDuration, timer;
    bool isFading;

    /// <summary>Returns the sprite to its pool.</summary>
    public void FadeEnd()
    {
        if (isFading) Owner.Active = false;
    }

    /// <summary>Takes the template, or its green variant, from the pool and shows it on the HUD; null with blood off.</summary>
    protected static T? Make<T>(string path) where T : BloodOverlay =>
        Profile.isNoBlood || GameMenu.INSTANCE?.effectPanelTrans is not { } panel
            ? null
            : EffectPools.Show(path + Profile.RiverCrabString, panel.Position, panel.Rotation, panel)?.Get<T>();

    protected void ScaleIn(Vector2 from, Vector2 to)
    {
        timer = 0;
        isFading = false;
        alphaTweener.duration = appearDuration;
        scaleTweener.from = new Vector3(from, 1);
        scaleTweener.to = new Vector3(to, 1);
        alphaTweener.Replay();
        scaleTweener.Replay();
    }

    protected override void Created()
    {
        appearDuration = alphaTweener.duration;
        alphaTweener.onFinished = _ => FadeEnd();
    }

    protected override void Step()
    {
        timer += UpdateRealTimeDelta();
        if (isFading || timer < FadeDelay) return;
        isFading = true;
        alphaTweener.duration = FadeDuration;
        alphaTweener.Play(false);
    }
}
