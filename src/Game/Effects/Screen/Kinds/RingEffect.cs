namespace Linxi.Game;

/// <summary>Steady ripples from the middle.</summary>
public sealed class RingEffect(Material material) : RampEffect(CEffect.Ring, material, target: 0.03f);
