namespace Linxi.Game;

/// <summary>A hard, bleached contrast.</summary>
public sealed class ScreenNoise3Effect(Material material)
    : RampEffect(CEffect.ScreenNoise3, material, target: 8, property: "_Control");
