namespace Linxi.Game;

/// <summary>The screen glow after using a health pack, on real time.</summary>
public sealed class GameItemBloodBoxEffect : Component
{
    const float FadeIn = 0.2f, FadeOutAt = 0.5f, FadeOut = 2, EmitsUntil = 3, Lifetime = 4;

    public ParticleSystem? partSys;
    public UITweener alphaTweener;

    float timer;
    bool playBack;

    public static void Show() => PrefabResources.Spawn("Effect/BloodBoxEffect", parent: GameMenu.INSTANCE?.effectPanelTrans);

    protected override void Created() => Fade(FadeIn, forward: true);

    protected override void Step()
    {
        timer += Time.RealDelta;
        if (timer >= FadeOutAt && !playBack)
        {
            playBack = true;
            Fade(FadeOut, forward: false);
        }
        if (timer >= EmitsUntil) partSys?.Emitting = false;
        if (timer > Lifetime) Owner.Destroy();
    }

    void Fade(float seconds, bool forward)
    {
        alphaTweener.duration = seconds;
        alphaTweener.Play(forward);
    }
}
