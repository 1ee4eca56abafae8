/*
 * Runs the beats of SlomoEffect and then a pulse with two clocks: pulseTime for the ring, and
 * PulsePhase for tint and blur. OnStart asks the stack whether the effect was pushed. If not, it
 * goes straight to the pulse, which then swells from nothing as progress climbs.
 */
namespace Linxi.Game;

/// <summary>The cold-coloured pulse of an injection: three accelerating beats, then a steady pulse.</summary>
public sealed class Slomo3Effect(Material material, EffectStack stack)
    : SlomoEffect(CEffect.Slomo3, material, lastBeat: 2, ringRadius: OffscreenRadius)
{
    const float PulseBlur = 0.01f;

    readonly Curve beatCurve = CCurveManager.GetCurve("fx_slomo_beat");
    readonly Curve beat1Curve = CCurveManager.GetCurve("fx_slomo_beat1");
    readonly Curve color1Curve = CCurveManager.GetCurve("fx_slomo_color1");

    float pulseTime;

    // After the pop of another effect, this one continues without the beats.
    public override void OnStart()
    {
        base.OnStart();
        pulseTime = 0;
        // Has to follow the base call, which sets the state to Showing and W to 0; EndBeats
        // replaces both.
        if (!stack.stackPush) EndBeats();
    }

    public override void OnFadeOutUpdate(float t) => Write(
        new(float.Lerp(commandAtFade.X, OffscreenRadius, t), (1 - t) * command.Y, (1 - t) * command.Z, commandAtFade.W));

    protected override float Tint(float flash) => progress + flash;

    protected override void EndBeats()
    {
        base.EndBeats();
        command.W = 1;
    }

    protected override void Last(float deltaTime)
    {
        // Already 1 after the beats. When they were skipped, it rises from 0 and scales tint and
        // blur.
        progress = Math.Min(progress + deltaTime * subEnterTimeScale, 1);
        pulseTime = pulseTime + deltaTime > 1 ? 0 : pulseTime + deltaTime;
        float phase = PulsePhase();
        command.X = beat1Curve.Evaluate(pulseTime) * OffscreenRadius;
        // At full progress the tint lies between 1.4 and 2 for curve values from 0 to 1.
        command.Y = progress * (color1Curve.Evaluate(phase) * 0.6f + 1.4f);
        command.Z = beatCurve.Evaluate(phase) * PulseBlur * progress;
    }
}
