namespace Linxi.Game;

/// <summary>The calendar of the daily reward.</summary>
public static class ProfileDailyRewardDatas
{
    const string TablePath = "GameData/Configs/DailyRewardConfigs";

    static List<ProfileDailyRewardData>? rows;

    public static List<ProfileDailyRewardData> datas => rows ??= Read();

    /// <summary>The rewards of a day; an empty row where the table has none.</summary>
    public static ProfileDailyRewardData GetRewardData(int index) => datas.ElementAtOrDefault(index) ?? new();

    static List<ProfileDailyRewardData> Read() => JsonTable.Open(TablePath) is { } table
        ? [.. table.ReadRows<ProfileDailyRewardData>()]
        : [];
}

/// <summary>The rewards of one day.</summary>
public sealed class ProfileDailyRewardData
{
    public string rwd1Type = "", rwd1Info = "";
    public string rwd2Type = "", rwd2Info = "";

    /// <summary>Both rewards as one reward string.</summary>
    public override string ToString() => $"{rwd1Type},{rwd1Info};{rwd2Type},{rwd2Info}";
}
