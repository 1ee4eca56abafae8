namespace Linxi.Host;

/// <summary>What a model file tells about a surface, and all that its shader is chosen by. Baked ones have a light map.</summary>
public enum ModelSurface { Rigid, Skinned, SeenThrough, Baked, BakedGlossy, BakedCutOut, BakedSeenThrough }
