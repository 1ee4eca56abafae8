namespace Linxi.Game;

/// <summary>Flags that a finished mission sets for the menus, which reset them once handled.</summary>
public static class MissionReturn
{
    public static bool isFromGame;

    /// <summary>The menu should open the running sale, if there is one.</summary>
    public static bool showPack;

    /// <summary>The map's boss has been unlocked, or defeated for the first time.</summary>
    public static bool bossAppear, bossDefeat;

    public static bool isLost;

    /// <summary>The player has come far enough to be asked how he likes the game.</summary>
    public static bool asksForRating;

    /// <summary>The menu has something of these to tell or to ask.</summary>
    public static bool HasNews => showPack || bossAppear || bossDefeat || isLost || asksForRating;
}
