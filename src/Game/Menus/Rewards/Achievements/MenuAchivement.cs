namespace Linxi.Game;

/// <summary>All achievements as badges, and the chosen one with its progress and reward.</summary>
[MenuScreen(1001, "achievements")]
public sealed class MenuAchivement : MenuPopup
{
    public RowList itemArr;
    public Sprite iconSprite;
    public Label descLabel, progLabel;
    public Bar fillSprite;
    public RewardRow reward;
    public Button rewardButtonObj;
    public RewardStamp stamp;

    ProfileAchiveRewardData? checkedRow;

    public override void Show()
    {
        var rows = ProfileAchiveRewardDatas.listData;
        checkedRow = rows.Find(row => Achievements.StateOf(row) == RewardState.Ready) ?? rows.FirstOrDefault();
        base.Show();
        Focus.Current = ItemOf(checkedRow)?.Owner.Get<Button>();
    }

    public override void Refresh()
    {
        itemArr.Show<MenuAchivementItem, ProfileAchiveRewardData>(ProfileAchiveRewardDatas.listData,
            static (item, row) => item.Show(row));
        if (checkedRow != null) SetCheck(checkedRow);
    }

    public void SetCheck(ProfileAchiveRewardData row)
    {
        checkedRow = row;
        foreach (var item in itemArr.Owner.GetAllBelow<MenuAchivementItem>())
            item.chosenObj.Active = item.Row == row;

        var state = Achievements.StateOf(row);
        float percent = state == RewardState.Taken
            ? 1
            : Math.Min((float)Achievements.CountOf(row) / Achievements.TargetOf(row), 1);
        MenuAchivementItem.Paint(iconSprite, row);
        descLabel.Text = DescriptionOf(row);
        progLabel.Text = state == RewardState.Taken ? WordResources.GetWord("reward_taken") : $"{percent * 100:0.0}%";
        fillSprite.Value = percent;
        reward.Show($"{row}");
        rewardButtonObj.Owner.Active = state == RewardState.Ready;
        stamp.Owner.Active = state == RewardState.Taken;
    }

    public void RewardClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        if (checkedRow == null || !Achievements.Reward(checkedRow)) return;
        Refresh();
        stamp.Press();
    }

    /// <summary>The arrow keys walk through the badges.</summary>
    protected override void Step()
    {
        if (!TakesKeys || !Focus.IsVisible) return;
        if (Focus.Current?.Owner.Get<MenuAchivementItem>() is { } item && item.Row != checkedRow) SetCheck(item.Row);
    }

    /// <summary>The text of an achievement. Some have one of their own for a count of 1.</summary>
    static string DescriptionOf(ProfileAchiveRewardData row)
    {
        string word = $"achievement_{row.achiveType}";
        string once = row.achiveCount == 1 ? WordResources.GetWord(word + "_1") : "";
        return once != "" ? once : WordResources.Format(word, row.achiveCount);
    }

    MenuAchivementItem? ItemOf(ProfileAchiveRewardData? row) =>
        itemArr.Owner.GetAllBelow<MenuAchivementItem>().FirstOrDefault(item => item.Row == row);
}
