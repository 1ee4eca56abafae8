namespace Linxi.Game;

/// <summary>Shows the frame unchanged, as an entry that can be pushed and popped: it keeps the stack in use.</summary>
public sealed class DumpicateNoEffect(Material material) : AbsEffect(CEffect.DumpicateNoEffect, material);
