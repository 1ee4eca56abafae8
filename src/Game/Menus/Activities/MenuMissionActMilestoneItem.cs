namespace Linxi.Game;

/// <summary>One milestone: its goods, the part of the track that leads to it, and the button that claims it.</summary>
public sealed class MenuMissionActMilestoneItem : Component
{
    const int GoodsInColumn = 2;
    const float ColumnScale = 0.72f, PairScale = 0.5f;

    public Claimable tile;
    public RewardRow reward;
    public Bar progFill;
    public Sprite node;
    public Label scoreLabel, progLabel;
    public Button rewardObj;
    public Color reachedColor, farColor;

    MissionActData activity = null!;
    int index;

    public void Set(MissionActData shown, int milestone)
    {
        (activity, index) = (shown, milestone);
        int before = milestone == 0 ? 0 : shown.MILESTONE_REWARDS_INFOS[milestone - 1].milestoneScoreNumber;
        int score = shown.MILESTONE_REWARDS_INFOS[milestone].milestoneScoreNumber, total = shown.Player.totalScore;
        bool isReached = total >= score;
        progFill.Value = isReached ? 1 : Math.Clamp((float)(total - before) / (score - before), 0, 1);
        node.Color = isReached ? reachedColor : farColor;
        scoreLabel.Text = $"{score:N0}";
        progLabel.Text = isReached ? "" : $"{100f * total / score:0.0}%";
        ShowGoods($"{shown.MILESTONE_REWARDS_INFOS[milestone]}");
        ShowState();
    }

    public void RewardClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        MissionActClaims.ClaimMilestone(activity, index);
        ShowState();
    }

    /// <summary>Updates the state when the server has answered, and celebrates a reward that it granted.</summary>
    public void ShowAnswer()
    {
        bool isGranted = tile.State == RewardState.Waiting && activity.StateOf(index) == RewardState.Taken;
        ShowState();
        if (isGranted) tile.Take();
    }

    /// <summary>Shows up to two goods in one column, more in two.</summary>
    void ShowGoods(string goods)
    {
        bool inPairs = RewardItem.Parse(goods).Count() > GoodsInColumn;
        reward.list.grid.Columns = inPairs ? 2 : 1;
        reward.Owner.LocalScale = new(new Vector2(inPairs ? PairScale : ColumnScale), 1);
        reward.Show(goods);
    }

    void ShowState()
    {
        tile.Show(activity.StateOf(index));
        rewardObj.Owner.Active = tile.State is RewardState.Ready or RewardState.Waiting;
        rewardObj.Usable = tile.State == RewardState.Ready;
    }
}
