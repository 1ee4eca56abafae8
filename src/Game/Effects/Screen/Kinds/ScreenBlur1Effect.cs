namespace Linxi.Game;

/// <summary>A blur that turns round the middle.</summary>
public sealed class ScreenBlur1Effect(Material material) : RampEffect(CEffect.ScreenBlur1, material, target: 0.1f);
