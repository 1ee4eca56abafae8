namespace Linxi.Game;

/// <summary>A door spy-hole.</summary>
public sealed class FishEye1Effect(Material material) : RampEffect(CEffect.FishEye1, material, target: 2);
