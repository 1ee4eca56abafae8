namespace Linxi.Game;

/// <summary>Shows the frame unchanged. It stays at the bottom of the stack.</summary>
public sealed class NoEffect(Material material) : AbsEffect(CEffect.NoEffect, material);
