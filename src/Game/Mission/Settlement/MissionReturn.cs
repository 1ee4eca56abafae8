namespace Linxi.Game;

/// <summary>What a finished mission leaves for the menus. They take a flag down when they have acted on it.</summary>
public static class MissionReturn
{
    public static bool isFromGame;

    /// <summary>A good moment to show the package sale, or the gem sale.</summary>
    public static bool showPack, showGem;

    /// <summary>The story has come to the map's boss, or the boss has fallen for the first time.</summary>
    public static bool bossAppear, bossDefeat;

    /// <summary>The story mission that was just won for the first time; some of these start a sale.</summary>
    public static (int Map, int Index)? firstClear;

    public static void SetOffers(bool areDue) => showPack = showGem = areDue;
}
