namespace Linxi.Game;

/// <summary>Blood on the screen: it grows into view, stays a moment and fades, at its own pace in slow motion too.</summary>
public abstract class BloodOverlay : RealTimeScale
{
    const float fadeDelay = 1.5f, fadeDuration = 2;

    public UITweener alphaTweener;
    public TweenScale scaleTweener;

    float timer;
    bool isFading;

    public void FadeEnd() => Owner.Destroy();

    /// <summary>A copy of the template, or of its green twin, on the HUD; none with blood off.</summary>
    protected static T? Make<T>(string path) where T : BloodOverlay =>
        Profile.isNoBlood || GameMenu.INSTANCE is not { } hud
            ? null
            : PrefabResources.Get(path + Profile.RiverCrabString)?.Copy(hud.effectPanelTrans).Get<T>();

    protected void Grow(Vector2 from, Vector2 to)
    {
        Owner.LocalScale = scaleTweener.from = new Vector3(from, 1);
        scaleTweener.to = new Vector3(to, 1);
        alphaTweener.Play(true);
        scaleTweener.Play(true);
        Owner.Active = true;
    }

    protected override void Step()
    {
        timer += UpdateRealTimeDelta();
        if (isFading || timer < fadeDelay) return;
        isFading = true;
        alphaTweener.duration = fadeDuration;
        alphaTweener.onFinished = _ => FadeEnd();
        alphaTweener.Play(false);
    }
}
