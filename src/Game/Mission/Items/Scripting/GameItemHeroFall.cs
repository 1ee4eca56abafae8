namespace Linxi.Game;

/// <summary>Marks the position where the hero lands when he is knocked down.</summary>
public sealed class GameItemHeroFall : StgPrefabAbs;
