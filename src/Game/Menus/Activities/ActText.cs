namespace Linxi.Game;

/// <summary>Texts about an activity that several screens show.</summary>
static class ActText
{
    /// <summary>The activity's state, and the time until it changes.</summary>
    public static string Countdown(MissionActData activity) => Time(activity.actState, activity.SecondsLeft);

    public static string Remaining(MissionActData activity) =>
        Time(activity.SecondsToClose > 0 ? ActState.Open : ActState.Ended, activity.SecondsToClose);

    public static string Rank(int rank) =>
        rank > 0 ? WordResources.Format("act_rank", $"{rank:N0}") : WordResources.GetWord("act_unranked");

    static string Time(ActState state, int seconds) =>
        WordResources.Format($"act_{state}", CommonTools.FormatTime(TimeSpan.FromSeconds(seconds)));
}
