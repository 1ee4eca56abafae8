/*
 * Show picks the selected map's activity and a tab, and OpenPage then switches on the one panel
 * that belongs to the tab. Refresh looks the activity up again and hands it to the milestones and
 * the ranks, while Step keeps the remaining time current and reads the keys. The leaderboard calls
 * ShowFigures too once its board has arrived, because two of its tabs take the player's rank from
 * that board.
 */
namespace Linxi.Game;

/// <summary>The leaderboards and rewards of the selected map's activity. "activity:milestones" opens it on that tab.</summary>
[MenuScreen(999, "activity")]
public sealed class MenuMissionAct : MenuPopup, IConditionalScreen
{
    /// <summary>
    /// The order must match that of the tab buttons, since the chosen index is cast to a Page and
    /// back.
    /// </summary>
    enum Page { Board, Milestones, Ranks, Previous, AllTime }

    public LatePicture poster;
    public Label titleLabel, timeLabel, figuresLabel;
    public Tabs tabs;

    /// <summary>The tab of the all-time board, which only the downloadable maps have.</summary>
    public Button staticRankTab;
    public MenuMissionActLeaderBoard missionLeaderBoard;
    public MenuMissionActMilestone missionMilestone;
    public MenuMissionActRank missionRankReward;

    MissionActData? activity;
    string lastActId = "";
    int? shownSeconds;

    Page Chosen => (Page)tabs.Chosen;

    /// <summary>
    /// Show takes the activity for granted, so this must be false when the selected map has none.
    /// </summary>
    public static bool Answers(string detail) => MissionActDatas.Get(ProfileStgData.SelectedMap) != null;

    public override void Show()
    {
        activity = MissionActDatas.Get(ProfileStgData.SelectedMap)!;
        // A tab named in the detail comes first, then the milestones if they hold a reward, then
        // the board if the activity differs from the last one shown. Otherwise the tab stays as it
        // was.
        var page = Enum.TryParse(Detail, ignoreCase: true, out Page asked) ? asked
            : activity.milestoneCanReward ? Page.Milestones
            : activity.ACT_ID != lastActId ? Page.Board
            : Chosen;
        // The tab asked for or left open may be the all-time one, whose button is hidden for this
        // map.
        if (page == Page.AllTime && !ProfileStgData.isDlc) page = Page.Board;
        lastActId = activity.ACT_ID;
        staticRankTab.Owner.Active = ProfileStgData.isDlc;
        tabs.Choose((int)page);
        base.Show();
        OpenPage();
        FocusTab();
    }

    public override void Refresh()
    {
        // The list may hold a newer object for the same activity. If the activity has gone from
        // it, the screen keeps the one it has.
        activity = MissionActDatas.All.FirstOrDefault(known => known.ACT_ID == activity!.ACT_ID) ?? activity!;
        poster.Show(activity.Config.PosterPath);
        titleLabel.Text = WordResources.GetWord(activity.Config.TitleKey);
        // Null differs from every number, so the next Step writes the time again.
        shownSeconds = null;
        ShowFigures();
        missionMilestone.Set(activity);
        missionRankReward.Set(activity);
    }

    public void TabChange() => OpenPage();

    /// <summary>Shows the player's own rank and scores in the activity that the open tab is about.</summary>
    public void ShowFigures()
    {
        var player = activity!.Player;
        // Null while the board loads. The two tabs that depend on it then show the player as
        // unranked, with a best score of 0.
        var board = missionLeaderBoard.Owner.Active ? missionLeaderBoard.Board : null;
        (int rank, int best) = Chosen is Page.Previous or Page.AllTime
            ? board?.Own ?? default
            : (player.rank, player.highestScore);
        List<string> figures = [ActText.Rank(rank), WordResources.Format("act_best", $"{best:N0}")];
        if (Chosen == Page.Previous) figures.Add(WordResources.Format("act_total", $"{board?.History?.preScoreTotal ?? 0:N0}"));
        else if (Chosen != Page.AllTime)
        {
            figures.Add(WordResources.Format("act_total", $"{player.totalScore:N0}"));
            figures.Add(WordResources.Format("act_tries", player.countTimes));
        }
        figuresLabel.Text = string.Join("      ", figures);
    }

    protected override void Step()
    {
        if (activity == null) return;
        if (activity.SecondsToClose != shownSeconds) timeLabel.Text = ActText.Remaining(activity);
        shownSeconds = activity.SecondsToClose;
        if (TakesKeys) ReadKeys();
    }

    void OpenPage()
    {
        missionMilestone.Owner.Active = Chosen == Page.Milestones;
        missionRankReward.Owner.Active = Chosen == Page.Ranks;
        // Three tabs share this panel, and the kind passed to Load tells it which board to fetch.
        missionLeaderBoard.Owner.Active = Chosen is Page.Board or Page.Previous or Page.AllTime;
        if (Chosen == Page.Ranks) missionRankReward.Load();
        if (missionLeaderBoard.Owner.Active)
            missionLeaderBoard.Load(activity!, Chosen switch
            {
                Page.Previous => ActBoardKind.Previous,
                Page.AllTime => ActBoardKind.AllTime,
                _ => ActBoardKind.Current,
            });
        ShowFigures();
    }

    /// <summary>The arrows go from tab to tab and through the lists, and Enter takes what the milestones hold.</summary>
    void ReadKeys()
    {
        if (Focus.Current is not { IsRunning: true }) FocusTab();
        var scroll = Chosen == Page.Ranks ? missionRankReward.scroll : missionLeaderBoard.list.scroll;
        if (Chosen != Page.Milestones && ScrollKeys.Read(scroll)) FocusTab();
        int pointed = Array.FindIndex(tabs.Buttons, button => button == Focus.Current);
        // The focus is on something other than a tab.
        if (pointed < 0) return;
        // Moving the visible focus to another tab opens it at once. Enter counts only when no tab
        // was switched in the same step.
        if (pointed != tabs.Chosen && Focus.IsVisible)
        {
            AudioManager.INSTANCE.Play("UI/tab");
            tabs.Choose(pointed);
            OpenPage();
        }
        else if (Input.WentDown(Key.Enter) && Chosen == Page.Milestones) missionMilestone.ClaimFirst();
    }

    void FocusTab() => Focus.Current = tabs.Buttons[tabs.Chosen];
}
