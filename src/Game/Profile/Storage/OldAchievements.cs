namespace Linxi.Game;

/// <summary>
/// Reads which achievements were taken from saves of the first version, where their keys are positions in the table.
/// </summary>
public static class OldAchievements
{
    public const int Lines = 4, Columns = 11;

    public static string Key(int line, int column) => $"2307b37f9731cf98{line}r{column}c";

    /// <summary>Marks the achievements that such a save has as taken in the profile.</summary>
    public static void CovertAchieveMent()
    {
        foreach (var row in ProfileAchiveRewardDatas.listData.Take(Lines * Columns))
            if (Preferences.Get(Key(row.index / Columns, row.index % Columns), 0) == 1) Profile.TakeAchiveReward(row);
    }
}
