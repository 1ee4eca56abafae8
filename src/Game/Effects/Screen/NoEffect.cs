namespace Linxi.Game;

/// <summary>Shows the frame unchanged: the bottom of the stack, and the fallback for effects without an implementation.</summary>
public sealed class NoEffect(CEffect kind, Material material) : AbsEffect(kind, material);
