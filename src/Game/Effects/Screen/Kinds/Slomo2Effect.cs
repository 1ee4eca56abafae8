/*
 * Supplies the tint of the beats and the lasting throb for SlomoEffect, whose Update writes
 * command afterwards.
 */
namespace Linxi.Game;

/// <summary>Four heartbeats, and a slow violet throb.</summary>
public sealed class Slomo2Effect(Material material) : SlomoEffect(CEffect.Slomo2, material, lastBeat: 3, ringRadius: 15)
{
    const float BaseTint = 0.3f, TintSwing = 0.1f, PulseBlur = 0.01f;

    readonly Curve beatCurve = CCurveManager.GetCurve("fx_slomo_beat");
    readonly Curve color1Curve = CCurveManager.GetCurve("fx_slomo_color1");

    protected override float Tint(float flash) => progress * BaseTint + flash * TintSwing;

    protected override void Last(float deltaTime)
    {
        float phase = PulsePhase();
        // Swings between 0.3 and 0.4 for curve values from 0 to 1, the same range as Tint at full
        // progress.
        command.Y = color1Curve.Evaluate(phase) * TintSwing + BaseTint;
        command.Z = beatCurve.Evaluate(phase) * PulseBlur;
    }
}
