/*
 * Works in two states that share currentTime and progress. After a push, Beat plays the beats and
 * then hands over to Pulse by setting the Show state; otherwise Pulse runs from the start. Both
 * fill command, which Update sends to the shader, and a fade-out moves the ring outwards from the
 * copy taken in OnFadeOutStart.
 */
namespace Linxi.Game;

/// <summary>The cold-coloured pulse of an injection: three accelerating beats, then a steady pulse.</summary>
public sealed class Slomo3Effect(Material material, EffectStack stack) : AbsEffect(CEffect.Slomo3, material)
{
    const string Command = "_Command";
    const int LastBeat = 2;
    const float MaxBeatDuration = 0.9f, OffscreenRadius = 19;

    readonly Curve frequence = CCurveManager.GetCurve("fx_slomo_time");
    readonly Curve commandXCurve = CCurveManager.GetCurve("fx_in");
    readonly Curve commandYCurve = CCurveManager.GetCurve("fx_slomo_color");
    readonly Curve commandZCurve = CCurveManager.GetCurve("fx_slomo_blur");
    readonly Curve beatCurve = CCurveManager.GetCurve("fx_slomo_beat");
    readonly Curve beat1Curve = CCurveManager.GetCurve("fx_slomo_beat1");
    readonly Curve color1Curve = CCurveManager.GetCurve("fx_slomo_color1");

    // The radius of the pulse's ring, tint, blur, and 1 after the beats.
    Vector4 command, commandAtFade;
    int currentBeat;
    float currentTime, pulseTime, progress;

    // When another effect was popped, it continues without the beats.
    public override void OnStart()
    {
        currentBeat = 0;
        currentTime = pulseTime = progress = 0;
        (state, command.W) = stack.stackPush ? (EffectState.Showing, 0) : (EffectState.Show, 1);
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        currentTime += deltaTime;
        if (state == EffectState.Showing) Beat();
        else Pulse(deltaTime);
        mat.SetVector(Command, command);
        mat.SetFloat("_PTime", timeSinceLoad);
    }

    public override void OnFadeOutStart() => commandAtFade = command;

    public override void OnFadeOutUpdate(float t) => mat.SetVector(Command,
        new(float.Lerp(commandAtFade.X, OffscreenRadius, t), (1 - t) * command.Y, (1 - t) * command.Z, commandAtFade.W));

    void Beat()
    {
        // The cast matters: the beats 0, 1 and 2 give 0, 0.5 and 1, where whole numbers would give
        // 0, 0 and 1. Progress picks the beat's length from the curve and also raises the tint
        // from beat to beat.
        progress = (float)currentBeat / LastBeat;
        float duration = frequence.Evaluate(progress) * MaxBeatDuration;
        float phase = PhaseIn(duration);
        command.X = commandXCurve.Evaluate(phase) * OffscreenRadius;
        command.Y = progress + commandYCurve.Evaluate(phase);
        command.Z = commandZCurve.Evaluate(phase) * 0.02f;
        // The check follows the curves, so a beat's last frame still shows them at phase 1.
        if (currentTime < duration) return;
        currentTime = 0;
        if (++currentBeat <= LastBeat) return;
        state = EffectState.Show;
        command.W = 1;
    }

    void Pulse(float deltaTime)
    {
        // After the beats progress is already 1, so the pulse has full strength at once. Without
        // them it starts at 0, and tint and blur grow with it.
        progress = Math.Min(progress + deltaTime * subEnterTimeScale, 1);
        // The ring loops on its own clock of one second, while tint and blur follow currentTime,
        // whose loop lasts 3.6 seconds times the curve's value.
        pulseTime = pulseTime + deltaTime > 1 ? 0 : pulseTime + deltaTime;
        float duration = frequence.Evaluate(progress) * 4 * MaxBeatDuration;
        float phase = PhaseIn(duration);
        command.X = beat1Curve.Evaluate(pulseTime) * OffscreenRadius;
        command.Y = progress * (color1Curve.Evaluate(phase) * 0.6f + 1.4f);
        command.Z = beatCurve.Evaluate(phase) * 0.01f * progress;
        if (currentTime > duration) currentTime = 0;
    }

    /// <summary>
    /// A duration of 0 gives 1 and is never divided by.
    /// </summary>
    float PhaseIn(float duration) => currentTime < duration ? currentTime / duration : 1;
}
