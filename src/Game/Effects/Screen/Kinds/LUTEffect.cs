namespace Linxi.Game;

/// <summary>Colour grading through a look-up texture.</summary>
public sealed class LUTEffect(Material material) : RampEffect(CEffect.Lut, material, property: "_percent");
