namespace Linxi.Game;

/// <summary>Marks where the hero lands when something knocks him down.</summary>
public sealed class GameItemHeroFall : StgPrefabAbs;
