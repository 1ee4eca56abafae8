namespace Linxi.Game;

/// <summary>Bands of interference that swell and ebb every two seconds of game time.</summary>
public sealed class ScreenNoise2Effect(Material material) : RampEffect(CEffect.ScreenNoise2, material, target: 2.63f)
{
    const string Control = "_Control";
    const float Rise = 1, Period = 2;

    float time;

    protected override void Animate(float timeSinceLoad)
    {
        time += Time.Delta;
        float swell = time > Rise ? Math.Max(0, (Period - time) / Rise) : time / Rise;
        if (time > Period) time = 0;
        mat.SetVector(Control, new(swell, swell, mat.GetVector(Control).Z, 1));
    }
}
