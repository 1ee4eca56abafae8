namespace Linxi.Game;

/// <summary>The kinds of entry on the notice board. The last five are the game's own.</summary>
public enum NoticeType
{
    NULL = -1,
    BASE,
    FESTIVAL,
    RECHARGE,
    CONSUME,
    GAME_STATUS,
    COMPLAIN,
    HELP,
    COWARD_TALK,
    DAILY_REWARD,
}
