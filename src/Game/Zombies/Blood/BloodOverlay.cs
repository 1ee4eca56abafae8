namespace Linxi.Game;

/// <summary>Blood on the screen: it grows into view, stays a moment and fades, at its own pace in slow motion too.</summary>
public abstract class BloodOverlay : RealTimeScale
{
    const float fadeDelay = 1.5f, fadeDuration = 2;

    public UITweener alphaTweener;
    public TweenScale scaleTweener;

    float appearDuration, timer;
    bool isFading;

    /// <summary>Hands it back to its pool.</summary>
    public void FadeEnd()
    {
        if (isFading) Owner.Active = false;
    }

    /// <summary>A copy of the template, or of its green twin, on the HUD; none with blood off.</summary>
    protected static T? Make<T>(string path) where T : BloodOverlay =>
        Profile.isNoBlood || GameMenu.INSTANCE?.effectPanelTrans is not { } panel
            ? null
            : EffectPools.Show(path + Profile.RiverCrabString, panel.Position, panel.Rotation, panel)?.Get<T>();

    protected void Grow(Vector2 from, Vector2 to)
    {
        (timer, isFading, alphaTweener.duration) = (0, false, appearDuration);
        (scaleTweener.from, scaleTweener.to) = (new Vector3(from, 1), new Vector3(to, 1));
        alphaTweener.Replay();
        scaleTweener.Replay();
    }

    protected override void Created() => (appearDuration, alphaTweener.onFinished) = (alphaTweener.duration, _ => FadeEnd());

    protected override void Step()
    {
        timer += UpdateRealTimeDelta();
        if (isFading || timer < fadeDelay) return;
        isFading = true;
        alphaTweener.duration = fadeDuration;
        alphaTweener.Play(false);
    }
}
