namespace Linxi.Game;

/// <summary>To black and back. While all is black, the camera can move unseen.</summary>
public sealed class LookAnotherEffect(Material material, EffectStack stack) : AbsEffect(CEffect.LookAnother, material)
{
    const float BlackPercent = 0.4f;

    float showTime = 1, time;
    Action? showAction;

    float FadeSeconds => showTime * (1 - BlackPercent) / 2;
    float BlackSeconds => showTime * BlackPercent;

    public override void SetFloat(string name, float value)
    {
        if (name == "showTime") showTime = value;
    }

    public override void SetAction(string name, Action act)
    {
        if (name == "showAction") showAction = act;
    }

    // It goes on where another kind has interrupted it.
    public override void OnStart()
    {
        if (stack.stackPush || state != EffectState.Showing) time = 0;
        state = EffectState.Showing;
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        if (state != EffectState.Showing) return;
        time += deltaTime;
        float light = time < FadeSeconds ? 1 - time / FadeSeconds : (time - FadeSeconds - BlackSeconds) / FadeSeconds;
        mat.SetFloat("LightPercent", Math.Clamp(light, 0, 1));
        if (time >= FadeSeconds + BlackSeconds) RunAction();
        if (time >= showTime) state = EffectState.Show;
    }

    // It may push anew.
    void RunAction()
    {
        var action = showAction;
        showAction = null;
        action?.Invoke();
    }
}
