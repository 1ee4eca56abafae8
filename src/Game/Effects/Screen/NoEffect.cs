namespace Linxi.Game;

/// <summary>The plain picture: the bottom of the stack, and the look of every kind that has none of its own.</summary>
public sealed class NoEffect(CEffect kind, Material material) : AbsEffect(kind, material);
