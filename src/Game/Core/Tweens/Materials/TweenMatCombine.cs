namespace Linxi.Game;

/// <summary>Blends a weapon from one skin to another.</summary>
public sealed class TweenMatCombine() : MaterialTween("_CombValue");
