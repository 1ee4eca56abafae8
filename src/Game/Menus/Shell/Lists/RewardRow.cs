namespace Linxi.Game;

/// <summary>Shows the goods of a reward side by side. Layouts use the template "Menu/RewardRow".</summary>
public sealed class RewardRow : Component
{
    public RowList list;

    /// <summary>The size of all lines together.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>The reward as a line of text with icons. Weapons are left out.</summary>
    public static string Text(string reward) => string.Join("   ",
        from item in RewardItem.Parse(reward).Where(MenuMissionActRewardItem.IsShown)
        let icon = MenuMissionActRewardItem.IconOf(item.Kind)
        where icon != null
        select $"[@{icon}] {item.Amount:N0}");

    /// <param name="reward">A reward string such as "cash,500;grenade,2".</param>
    public void Show(string reward)
    {
        var items = RewardItem.Parse(reward).Where(MenuMissionActRewardItem.IsShown).ToList();
        list.Show<MenuMissionActRewardItem, RewardItem>(items, static (row, item) => row.SetReward(item.Kind, item.Info));
        int columns = Math.Clamp(items.Count, 1, list.grid.Columns > 0 ? list.grid.Columns : int.MaxValue);
        Size = new Vector2(columns, (items.Count + columns - 1) / columns) * list.grid.Cell;
    }

    /// <summary>Moves the left edge of the row to a position, whatever its length and scale.</summary>
    public void AlignLeft(float left) =>
        Owner.LocalPosition = Owner.LocalPosition with { X = left + Size.X * Owner.LocalScale.X / 2 };
}
