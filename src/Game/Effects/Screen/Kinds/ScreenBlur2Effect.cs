namespace Linxi.Game;

/// <summary>An even, soft blur.</summary>
public sealed class ScreenBlur2Effect(Material material) : RampEffect(CEffect.ScreenBlur2, material, target: 0.03f);
