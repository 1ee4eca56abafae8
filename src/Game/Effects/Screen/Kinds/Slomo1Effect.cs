/*
 * Supplies the two parts that SlomoEffect leaves open: a tint that grows with progress from beat
 * to beat, and a last state that raises W along a curve.
 */
namespace Linxi.Game;

/// <summary>Four amber heartbeats, and a still.</summary>
public sealed class Slomo1Effect(Material material) : SlomoEffect(CEffect.Slomo1, material, lastBeat: 3, ringRadius: 15)
{
    const float StillSeconds = 1, Still = 0.04f;

    readonly Curve stillCurve = CCurveManager.GetCurve("fx_in");
    float time;

    public override void OnStart()
    {
        base.OnStart();
        time = 0;
    }

    protected override float Tint(float flash) => progress * flash;

    protected override void Last(float deltaTime)
    {
        // The cap holds the curve at its end value after one second.
        time = Math.Min(time + deltaTime, StillSeconds);
        command.W = stillCurve.Evaluate(time) * Still;
    }
}
