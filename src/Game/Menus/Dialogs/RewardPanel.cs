/*
 * Lists the reward's known goods in a grid and fits the height of the box to its lines.
 */
namespace Linxi.Game;

/// <summary>The goods of a reward, side by side.</summary>
public sealed class RewardPanel : BoxPanel
{
    public RowList list;

    public override void Show(string detail)
    {
        var items = RewardItem.Parse(detail).Where(MenuMissionActRewardItem.IsKnown).ToList();
        list.Show<MenuMissionActRewardItem, RewardItem>(items, static (row, item) => row.SetReward(item.Kind, item.Info));
        // Rounds up: 5 items in 4 columns give 8 / 4 = 2 lines, and no items give 0.
        int lines = (items.Count + list.grid.Columns - 1) / list.grid.Columns;
        height = lines * list.grid.Cell.Y;
        list.grid.Owner.LocalPosition = new(0, -height / 2, 0);
    }
}
