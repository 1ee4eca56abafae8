namespace Linxi.Game;

/// <summary>A bulging lens.</summary>
public sealed class FishEyeEffect(Material material) : RampEffect(CEffect.FishEye, material);
