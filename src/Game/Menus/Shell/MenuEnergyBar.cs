/*
 * Draws energy as a row of cells, which are added up to Profile.EnergyMax when needed and dimmed
 * from the current count on.
 */
namespace Linxi.Game;

/// <summary>One cell for each point of energy.</summary>
public sealed class MenuEnergyBar : Component
{
    const float EmptyAlpha = 0.15f, CellWidth = 11;

    public Sprite cellTemplate;

    readonly List<Sprite> cells = [];

    public void SetCurrent(int count)
    {
        while (cells.Count < Profile.EnergyMax) cells.Add(AddCell());
        foreach (var (index, cell) in cells.Index())
            cell.Alpha = index < count ? 1 : EmptyAlpha;
    }

    Sprite AddCell()
    {
        var cell = cellTemplate.Owner.Copy(Owner);
        // The new cell isn't in the list yet, so the count is its index: the third cell lands at
        // 11 * 2 = 22.
        cell.LocalPosition = new(CellWidth * cells.Count, 0, 0);
        cell.Active = true;
        return cell.Get<Sprite>()!;
    }
}
