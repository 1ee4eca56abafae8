namespace Linxi.Game;

/// <summary>The goods of a reward side by side. A layout takes the template "Menu/RewardRow".</summary>
public sealed class RewardRow : Component
{
    public RowList list;

    /// <summary>Of all its lines.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>The same in a line of text. It has no weapons.</summary>
    public static string Text(string reward) => string.Join("   ",
        from item in RewardItem.Parse(reward)
        let icon = MenuMissionActRewardItem.IconOf(item.Kind)
        where icon != null
        select $"[@{icon}] {item.Amount:N0}");

    /// <param name="reward">Such as "cash,500;grenade,2".</param>
    public void Show(string reward)
    {
        var items = RewardItem.Parse(reward).Where(MenuMissionActRewardItem.IsKnown).ToList();
        list.Show<MenuMissionActRewardItem, RewardItem>(items, static (row, item) => row.SetReward(item.Kind, item.Info));
        int columns = Math.Clamp(items.Count, 1, list.grid.Columns > 0 ? list.grid.Columns : int.MaxValue);
        Size = new Vector2(columns, (items.Count + columns - 1) / columns) * list.grid.Cell;
    }

    /// <summary>Begins the row there, however many goods it shows and at whatever scale.</summary>
    public void AlignLeft(float left) =>
        Owner.LocalPosition = Owner.LocalPosition with { X = left + Size.X * Owner.LocalScale.X / 2 };
}
