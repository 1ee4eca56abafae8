namespace Linxi.Bot;

/// <summary>
/// A day on which the game server goes away while it owes a reward. The game goes on, also after a new start, and the reward
/// comes when the server is back, once. Then an activity is played, and its board names the player.
/// </summary>
sealed class Outage(BotOptions options) : Activities(options)
{
    protected override void Play()
    {
        SavePlayer();
        Restart(after: TimeSpan.Zero);
        Menus.LeavePopups();
        Menus.Open("daily");
        Run.Until(() => DailyRewardData.IsNextDay);
        ServerConnection.IsCut = true;
        Menus.Click("rewardBtnObj");
        Demand(DailyRewardData.IsClaiming, "The reward wasn't asked for");

        Restart(after: TimeSpan.Zero);
        int cash = Profile.Cash;
        Menus.OpenMission(map: 0, CMissionName.MoneyEasy);
        Menus.StartMission();
        PlayMission();
        Demand(Profile.Cash > cash, "Without a server a mission pays nothing");
        Demand(DailyRewardData.IsClaiming, "The claim is forgotten");

        List<string> given = [];
        GrantedRewards.Given += given.Add;
        ServerConnection.IsCut = false;
        Run.Until(() => !DailyRewardData.IsClaiming, within: 120);
        Run.Play(120);
        Demand(given.Count == 1, $"Paid {given.Count} times");

        Menus.LeavePopups();
        Menus.Open("missions");
        Run.Until(() => MissionActDatas.isLoaded);
        int score = Play(OpenMaps.First());
        Menus.Click("checkRewardButtonObj");
        Menus.Click("rankTab");
        Run.Until(() => Scene.All<MenuMissionActLeaderBoard>() is [{ Board.Rows: { } rows }]
            && rows.Any(row => row.playerName == Profile.userName && row.score == score));
        Console.WriteLine($"{given[0]} came late, and a score of {score} is on the board");
    }
}
