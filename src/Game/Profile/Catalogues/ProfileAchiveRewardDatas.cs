namespace Linxi.Game;

/// <summary>The table of achievements.</summary>
public static class ProfileAchiveRewardDatas
{
    public const int MaxRows = 80;

    const string TablePath = "GameData/Configs/AchiveRewardConfigs";

    static List<ProfileAchiveRewardData>? rows;

    public static List<ProfileAchiveRewardData> listData => rows ??= Read();

    static List<ProfileAchiveRewardData> Read()
    {
        List<ProfileAchiveRewardData> read = [];
        HashSet<(string, int)> known = [];
        if (JsonTable.Open(TablePath) is not { } table) return read;
        foreach (var (index, row) in table.Rows(table.Root).Index())
        {
            if (index >= MaxRows) table.Report(row, $"the profile has room for {MaxRows} achievements");
            else if (table.Read<ProfileAchiveRewardData>(row) is { } achievement)
            {
                // Saves identify a taken achievement by these two values.
                if (!known.Add((achievement.achiveType, achievement.achiveCount)))
                    table.Report(row, $"there is another achievement \"{achievement.achiveType}\" of {achievement.achiveCount}");
                achievement.index = index;
                read.Add(achievement);
            }
        }
        return read;
    }
}

/// <summary>One achievement: a counter's kind, the value to reach, and up to three rewards.</summary>
public sealed class ProfileAchiveRewardData
{
    public string achiveType = "";
    public int achiveCount;
    public string rwd1Type = "", rwd1Info = "";
    public string rwd2Type = "", rwd2Info = "";
    public string rwd3Type = "", rwd3Info = "";
    public int index;

    /// <summary>The three rewards as one reward string.</summary>
    public override string ToString() => $"{rwd1Type},{rwd1Info};{rwd2Type},{rwd2Info};{rwd3Type},{rwd3Info}";
}
