namespace Linxi.Game;

/// <summary>The supply tag of one day.</summary>
public sealed class MenuDailyRewardItem : Component
{
    /// <summary>The space for the goods, which shrink to fit.</summary>
    const float Height = 164;

    public Claimable claimable;
    public RowList goods;

    public void SetItem(RewardState state, string reward)
    {
        claimable.Show(state);
        var items = RewardItem.Parse(reward).ToList();
        goods.Show<MenuMissionActRewardItem, RewardItem>(items, static (row, item) => row.SetReward(item.Kind, item.Info));
        int lines = (items.Count + goods.grid.Columns - 1) / goods.grid.Columns;
        float scale = Math.Min(Height / (lines * goods.grid.Cell.Y), 1);
        goods.Owner.LocalScale = new(scale, scale, 1);
    }
}
