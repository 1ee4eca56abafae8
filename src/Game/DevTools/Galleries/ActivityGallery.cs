/*
 * Prepares sample activity data and then steers the menu to the place that shows it. ShowPoint
 * stops at the mission map, Show goes on to a tab of the activity screen, Board also returns that
 * screen's leaderboard, and ShowBoard fills it. The sample activity and the profile's selections
 * are set before the menu moves, and a board is filled only once its screen is on top. The states
 * need a live Menu.INSTANCE.
 */
namespace Linxi.Game;

/// <summary>The point of an activity, its panel, and its screen with boards of every length.</summary>
sealed class ActivityGallery : StateGallery
{
    const int Long = 1000;

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["act-coming"] = () => ShowPoint(ActState.NotStarted),
        ["act-waiting"] = () => ShowPoint(ActState.CoolingDown),
        ["act-open"] = () => ShowPoint(ActState.Open),
        ["act-over"] = () => ShowPoint(ActState.Ended),
        ["act-unarmed"] = () => ShowPoint(ActState.Open, "Sniper"),
        ["act-download"] = () => ShowPoint(ActState.Open, map: Constants.DLC_OFFSET + 1),
        ["act-board-empty"] = () => ShowBoard("board", 0),
        ["act-board-alone"] = () => ShowBoard("board", 1),
        ["act-board-long"] = () => ShowBoard("board", Long),
        ["act-board-loading"] = () => Board("board").On = false,
        ["act-board-failed"] = () => Board("board").Show(new MissionActBoard()),
        ["act-previous-empty"] = () => ShowBoard("previous", 0),
        ["act-previous-alone"] = () => ShowBoard("previous", 1, "cap,12;gold,10"),
        ["act-previous-long"] = () =>
            ShowBoard("previous", Long, "cap,12;gold,10;cash,5000;silver,3;grenade,5;inject,2;bloodbox,1;bullet,2;ammobox,1"),
        ["act-all-time"] = () => ShowBoard("alltime", Long, map: Constants.DLC_OFFSET + 1),
        ["act-milestones-new"] = () => Show("milestones", tries: 0, total: 0, claimed: ""),
        ["act-milestones"] = () => Show("milestones"),
        ["act-milestones-done"] = () => Show("milestones", total: 99_999, claimed: "c_c_c_c_c_c_c"),
        ["act-prizes"] = () => Show("ranks"),
    };

    static void Open(int map)
    {
        ProfileStgData.currentBlock = 1;
        // Progress goes to map 0 whichever map is shown, whereas the mission type below is set on
        // the shown map itself.
        ProfileStgData.GetStgData(0).mainMissionIndex = 12;
        ProfileStgData.GetStgData(map).selectedMissionType = (int)CMissionName.ACTIVITY;
        ProfileStgData.SelectedMap = map;
        Menu.INSTANCE!.Go($"missions:{map}");
    }

    static void ShowPoint(ActState state, string weapon = "All", int map = 0)
    {
        SampleActivities.Run(state, weapon);
        Open(map);
    }

    /// <summary>
    /// Passes through the map's page, so that the map and its activity mission are already selected
    /// when the activity screen opens.
    /// </summary>
    static void Show(string tab, int tries = 3, int total = 4600, string claimed = "c", int map = 0)
    {
        SampleActivities.Run(tries: tries, total: total, claimed: claimed);
        Open(map);
        Menu.INSTANCE!.Go($"activity:{tab}");
    }

    /// <summary>
    /// Navigates as well as looks up. The cast holds only because Show has just put the activity
    /// screen on top.
    /// </summary>
    static MenuMissionActLeaderBoard Board(string tab, int map = 0)
    {
        Show(tab, map: map);
        return ((MenuMissionAct)Menu.INSTANCE!.Top!).missionLeaderBoard;
    }

    static void ShowBoard(string tab, int rows, string reward = "", int map = 0)
    {
        var board = SampleActivities.Board(rows);
        // The history does not depend on the rows, so even an empty board comes with a previous
        // rank of 1 and a score of 29,371. Each item parsed from reward becomes one entry in the
        // JSON text.
        board.History = new()
        {
            preRank = 1,
            preScore = 29_371,
            preScoreTotal = 123_456,
            historyRewards = Json.Write(
                from item in RewardItem.Parse(reward)
                select new MissionActHistoryData.Reward { rewardType = item.Kind, rewardInfo = item.Info }),
        };
        Board(tab, map).Show(board);
    }
}
