namespace Linxi.Game;

/// <summary>A leaderboard of an activity. Below it stands the player's reward for the previous activity.</summary>
public sealed class MenuMissionActLeaderBoard : Component
{
    /// <summary>Delays the request, so that tabs which the player only passes don't ask the server.</summary>
    const float WaitSeconds = 0.5f;

    const int MostGoods = 8;

    public LongList list;
    public MenuMissionActPodium podium;
    public ListStatus status;
    public Label noteLabel;

    /// <summary>
    /// The reward for the player's rank in the previous activity, and the sign that there is more of it than fits.
    /// </summary>
    public SceneObject rewardObj, moreRewardObj;
    public RewardRow reward;
    public Button rewardButtonObj;

    ActBoardKind kind;
    MissionActData activity = null!;
    double? loadsAt;

    /// <summary>The number of the latest request. Answers to earlier ones are dropped.</summary>
    int asked;

    /// <summary>The shown board, or null while it loads.</summary>
    public MissionActBoard? Board { get; private set; }

    string RewardString => kind == ActBoardKind.Previous ? Board?.History?.GetRewardString() ?? "" : "";

    public void Load(MissionActData shown, ActBoardKind shownKind)
    {
        (activity, kind, Board) = (shown, shownKind, null);
        asked++;
        loadsAt = Time.Real + WaitSeconds;
        ShowRows([]);
        podium.Owner.Active = false;
        status.Wait();
        ShowFoot();
    }

    public void Show(MissionActBoard board)
    {
        Board = board;
        loadsAt = null;
        asked++;
        if (kind == ActBoardKind.Current && board.Own is { Rank: > 0 } own) activity.Player.rank = own.Rank;
        if (board.Rows is { } rows) ShowRows(rows);
        else status.Tell("list_failed", orRetry: () => Load(activity, kind));
        ShowFoot();
        Owner.GetAbove<MenuMissionAct>()!.ShowFigures();
    }

    public void RewardClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        MissionActClaims.ClaimRank(activity.AREA_ID, RewardString);
        ShowFoot();
    }

    protected override void Created() => Claims.Answered += ClaimEnd;

    protected override void Step()
    {
        if (Time.Real < loadsAt || loadsAt == null) return;
        loadsAt = null;
        int question = asked;
        MissionActBoard.Load(kind, activity, board =>
        {
            if (!IsDestroyed && question == asked) Show(board);
        });
    }

    protected override void Destroyed() => Claims.Answered -= ClaimEnd;

    void ShowRows(IReadOnlyList<MissionActOtherPlayerData> rows)
    {
        status.Owner.Active = false;
        podium.Show(rows);
        // Formatted once, so that scrolling makes no garbage.
        string[] places = [.. rows.Select((_, index) => $"{index + 1}")], scores = [.. rows.Select(row => $"{row.score:N0}")];
        list.Show(podium.Owner.Active ? 0 : rows.Count, (row, index) =>
            row.Get<MenuMissionActLeaderBoarderItem>()!.Set(index, places[index], rows[index].playerName, scores[index]));
    }

    void ShowFoot()
    {
        var goods = RewardItem.Parse(RewardString).Where(MenuMissionActRewardItem.IsShown).ToList();
        rewardObj.Active = goods.Count > 0;
        moreRewardObj.Active = goods.Count > MostGoods;
        reward.Show(string.Join(';', goods.Take(MostGoods)));
        rewardButtonObj.Usable = !MissionActClaims.IsClaimingRank(activity.AREA_ID);
        noteLabel.Text = goods.Count > 0 || Board?.Rows is not { } rows ? "" : WordResources.GetWord(
            rows.Count == 0 ? "act_board_empty" : WebURLUtil.IsBuiltIn ? "act_board_alone" : "act_board_note");
    }

    void ClaimEnd(Claim claim, string answer)
    {
        if (Owner.ActiveInScene && MissionActClaims.IsForRank(claim, activity.AREA_ID)) Load(activity, kind);
    }
}
