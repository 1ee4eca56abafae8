namespace Linxi.Game;

/// <summary>The flickering cone of a failing torch.</summary>
public sealed class DarkEffect(Material material) : RampEffect(CEffect.Dark, material)
{
    protected override void Animate(float timeSinceLoad) => mat.SetVector("_Ran",
        new(Rng.Cosmetic.Range(0, 0.1f), Rng.Cosmetic.Value, Rng.Cosmetic.Range(0.15f, 0.24f), 1));
}
