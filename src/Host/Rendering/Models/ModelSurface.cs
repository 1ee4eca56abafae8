namespace Linxi.Host;

/// <summary>The kinds of surface for which a game names its shaders. Baked ones have a light map.</summary>
public enum ModelSurface { Rigid, Skinned, Transparent, Baked, BakedGlossy, BakedCutOut, BakedTransparent }
