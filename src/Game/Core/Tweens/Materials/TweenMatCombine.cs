namespace Linxi.Game;

/// <summary>Cross-fades a weapon between two skins.</summary>
public sealed class TweenMatCombine() : MaterialTween("_CombValue");
