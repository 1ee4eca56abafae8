namespace Linxi.Game;

/// <summary>What several places say about an activity.</summary>
static class ActText
{
    /// <summary>Whether it lets the player in, and for how long that stays so.</summary>
    public static string Countdown(MissionActData activity) => Time(activity.actState, activity.SecondsLeft);

    public static string Remaining(MissionActData activity) =>
        Time(activity.SecondsToClose > 0 ? ActState.Open : ActState.Ended, activity.SecondsToClose);

    public static string Rank(int rank) =>
        rank > 0 ? WordResources.Format("act_rank", $"{rank:N0}") : WordResources.GetWord("act_unranked");

    static string Time(ActState state, int seconds) =>
        WordResources.Format($"act_{state}", CommonTools.FormatTime(TimeSpan.FromSeconds(seconds)));
}
