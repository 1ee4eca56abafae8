namespace Linxi.Game;

/// <summary>Where saves of the first version kept which achievements were taken: by their place in the table.</summary>
public static class OldAchievements
{
    public const int Lines = 4, Columns = 11;

    public static string Key(int line, int column) => $"2307b37f9731cf98{line}r{column}c";

    /// <summary>Marks them in the profile.</summary>
    public static void CovertAchieveMent()
    {
        foreach (var row in ProfileAchiveRewardDatas.listData.Take(Lines * Columns))
            if (Preferences.Get(Key(row.index / Columns, row.index % Columns), 0) == 1) Profile.TakeAchiveReward(row);
    }
}
