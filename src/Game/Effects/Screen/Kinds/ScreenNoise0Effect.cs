/*
 * Draws two new random numbers in every update, and reads Z back from the material so that its
 * value survives the write.
 */
namespace Linxi.Game;

/// <summary>Coarse film grain with scratches.</summary>
public sealed class ScreenNoise0Effect(Material material) : RampEffect(CEffect.ScreenNoise0, material)
{
    const string Control = "_Control";

    protected override void Animate(float timeSinceLoad) =>
        mat.SetVector(Control, new(Rng.Cosmetic.Value, Rng.Cosmetic.Value, mat.GetVector(Control).Z, 1));
}
