namespace Linxi.Game;

/// <summary>Frost that grows inwards from the edges.</summary>
public sealed class UnderIceEffect(Material material) : RampEffect(CEffect.UnderIce, material, target: 0.78f, seconds: 0.78f);
