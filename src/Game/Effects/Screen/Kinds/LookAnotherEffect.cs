namespace Linxi.Game;

/// <summary>Fades to black and back. While the screen is black, the camera can move unseen.</summary>
public sealed class LookAnotherEffect(Material material) : AbsEffect(CEffect.LookAnother, material)
{
    const float BlackPercent = 0.4f, MinShowTime = 0.01f;

    float showTime = 1, time;
    Action? showAction;

    float FadeSeconds => showTime * (1 - BlackPercent) / 2;
    float BlackUntil => FadeSeconds + showTime * BlackPercent;

    public override void SetFloat(string name, float value)
    {
        if (name == "showTime") showTime = Math.Max(value, MinShowTime);
    }

    public override void SetAction(string name, Action act)
    {
        if (name == "showAction") showAction = act;
    }

    public override void OnPush()
    {
        showAction = null;
        Restart();
    }

    // The fade goes on where another effect has interrupted it.
    public override void OnStart()
    {
        if (state != EffectState.Showing) Restart();
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        if (state != EffectState.Showing) return;
        time += deltaTime;
        ShowLight();
        if (time >= BlackUntil) RunAction();
        if (time >= showTime) state = EffectState.Show;
    }

    // Once the camera has moved, the light may come back sooner.
    public override void OnFadeOutUpdate(float t)
    {
        if (time < BlackUntil) return;
        time = Math.Max(time, BlackUntil + t * FadeSeconds);
        ShowLight();
    }

    void Restart()
    {
        state = EffectState.Showing;
        time = 0;
        ShowLight();
    }

    void ShowLight()
    {
        float light = time < FadeSeconds ? 1 - time / FadeSeconds : (time - BlackUntil) / FadeSeconds;
        mat.SetFloat("LightPercent", Math.Clamp(light, 0, 1));
    }

    // The action is cleared first, since it may push the effect again.
    void RunAction()
    {
        var action = showAction;
        showAction = null;
        action?.Invoke();
    }
}
