namespace Linxi.Game;

/// <summary>Wobbling green-blue water with caustics.</summary>
public sealed class UnderWaterEffect(Material material) : RampEffect(CEffect.UnderWater, material, target: 0.01f);
