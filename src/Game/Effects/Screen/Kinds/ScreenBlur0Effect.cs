/*
 * Writes a new random _Ran in every update, beside the ramp it inherits.
 */
namespace Linxi.Game;

/// <summary>A trembling double image.</summary>
public sealed class ScreenBlur0Effect(Material material) : RampEffect(CEffect.ScreenBlur0, material)
{
    protected override void Animate(float timeSinceLoad) => mat.SetFloat("_Ran", Rng.Cosmetic.Range(0.001f, 0.01f));
}
