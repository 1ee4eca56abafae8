namespace Linxi.Game;

/// <summary>Flags that a finished mission sets for the menus, which reset them once handled.</summary>
public static class MissionReturn
{
    public static bool isFromGame;

    /// <summary>Whether the menu should open the running sale, if there is one.</summary>
    public static bool showPack;

    /// <summary>Whether the map's boss has been unlocked, or defeated for the first time.</summary>
    public static bool bossAppear, bossDefeat;

    public static bool isLost;

    /// <summary>Whether the player has come far enough to be asked for a rating.</summary>
    public static bool asksForRating;

    /// <summary>Whether the menu has anything of this to announce.</summary>
    public static bool HasNews => showPack || bossAppear || bossDefeat || isLost || asksForRating;
}
