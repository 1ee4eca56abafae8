namespace Linxi.Game;

/// <summary>The catalogue of missions, by map, kind and index. Looking up a missing one is safe.</summary>
public sealed class StgDataMapResource(List<StgDataMap> dataMap)
{
    const string TablePath = "GameData/StageData/DATA_MAP";

    static StgDataMapResource? instance;

    public readonly List<StgDataMap> dataMap = dataMap;

    public static StgDataMapResource INSTANCE => instance ??= new(Read());

    public static void LoadAll() => _ = INSTANCE;

    /// <summary>The number of missions of a kind; -1 for a map that does not exist.</summary>
    public int MissionLength(int mapIndex, CMissionName missionName) =>
        Map(mapIndex, "No index: ")?.Get(missionName)?.datas.Count ?? -1;

    public StgDataConfigure? GetStgHead(int mapIndex, CMissionName missionName, int index)
    {
        if (Map(mapIndex, "map index Failed:")?.Get(missionName) is not { } missions) return null;
        if (missions.datas.ElementAtOrDefault(index) is { } mission) return mission;
        Log.Info($"{mapIndex} {missionName}");
        Log.Warning("confs index Failed:" + index);
        return null;
    }

    /// <summary>The bundles that missions of a kind need, separated by commas.</summary>
    public string GetStgBundleString(int mapIndex, CMissionName missionName)
    {
        var map = Map(mapIndex, "mapindex Failed:");
        return map?.Get(missionName)?.requiredBundleName is { Length: > 0 } own ? own : map?.requiredBundleName ?? "";
    }

    static List<StgDataMap> Read()
    {
        var maps = JsonTable.Open(TablePath) is { } table ? StgDataMapReader.Read(table) : [];
        if (maps.FirstOrDefault()?.weaponLearn is { } challenges) DailyChallenge.List(challenges);
        return maps;
    }

    StgDataMap? Map(int mapIndex, string complaint)
    {
        var map = dataMap.ElementAtOrDefault(mapIndex);
        if (map == null) Log.Warning(complaint + mapIndex);
        return map;
    }
}
