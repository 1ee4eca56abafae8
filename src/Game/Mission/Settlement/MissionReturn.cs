namespace Linxi.Game;

/// <summary>Flags that a finished mission sets for the menus, which reset them once handled.</summary>
public static class MissionReturn
{
    public static bool isFromGame;

    /// <summary>The menu should offer the package sale, or the gem sale.</summary>
    public static bool showPack, showGem;

    /// <summary>The map's boss has been unlocked, or defeated for the first time.</summary>
    public static bool bossAppear, bossDefeat;

    public static bool isLost;

    /// <summary>The story mission that was just cleared for the first time; some of these start a sale.</summary>
    public static (int Map, int Index)? firstClear;

    public static void SetOffers(bool areDue) => showPack = showGem = areDue;
}
