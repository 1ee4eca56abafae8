namespace Linxi.Game;

/// <summary>The goods of a reward side by side. A layout takes the template "Menu/RewardRow".</summary>
public sealed class RewardRow : Component
{
    public RowList list;

    /// <summary>The height of its lines.</summary>
    public float Height { get; private set; }

    /// <param name="reward">Such as "cash,500;grenade,2".</param>
    public void Show(string reward)
    {
        var items = RewardItem.Parse(reward).Where(MenuMissionActRewardItem.IsKnown).ToList();
        list.Show<MenuMissionActRewardItem, RewardItem>(items, static (row, item) => row.SetReward(item.Kind, item.Info));
        int columns = list.grid.Columns > 0 ? list.grid.Columns : Math.Max(items.Count, 1);
        Height = (items.Count + columns - 1) / columns * list.grid.Cell.Y;
    }
}
