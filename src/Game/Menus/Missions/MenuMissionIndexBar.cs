namespace Linxi.Game;

/// <summary>A dot for each map of the open tab. A click turns to it.</summary>
public sealed class MenuMissionIndexBar : Component
{
    public RowList dots;

    public void SetIndex(int map)
    {
        int first = map < Constants.DLC_OFFSET ? 0 : Constants.DLC_OFFSET;
        int count = map < Constants.DLC_OFFSET ? Constants.MAP_NUMBER + 1 : Constants.MAP_DLC;
        dots.Show<MenuMissionIndexDot, int>(Enumerable.Range(first, count),
            (dot, index) => dot.Show(index, isOpen: index == map));
    }
}
