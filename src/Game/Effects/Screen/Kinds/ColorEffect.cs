namespace Linxi.Game;

/// <summary>All colours but red fade away.</summary>
public sealed class ColorEffect(Material material) : RampEffect(CEffect.Color, material);
