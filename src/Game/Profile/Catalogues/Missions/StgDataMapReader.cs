using System.Text.Json;

namespace Linxi.Game;

/// <summary>Parses the mission catalogue value by value, so that an error costs no more than its own mission.</summary>
internal static class StgDataMapReader
{
    public static List<StgDataMap> Read(JsonTable table)
    {
        List<StgDataMap> maps = [];
        foreach (var row in table.Rows(table.Member(table.Root, "dataMap")))
        {
            var map = ReadMap(table, row);
            if (map.mapName.Length == 0) table.Report(row, "map name enmpty");
            else if (maps.Exists(other => other.mapName == map.mapName)) table.Report(row, "map name comflict: " + map.mapName);
            maps.Add(map);
        }
        return maps;
    }

    static StgDataMap ReadMap(JsonTable table, JsonElement row)
    {
        var map = new StgDataMap();
        map.mapName = table.Read<string>(table.Member(row, nameof(map.mapName))) ?? "";
        map.requiredBundleName = table.Read<string>(table.Member(row, nameof(map.requiredBundleName))) ?? "";
        ReadMissions(table, table.Member(row, nameof(map.mainLine)), map.mainLine);
        ReadMissions(table, table.Member(row, nameof(map.moneyEasy)), map.moneyEasy);
        ReadMissions(table, table.Member(row, nameof(map.moneyHard)), map.moneyHard);
        ReadMissions(table, table.Member(row, nameof(map.boss)), map.boss);
        ReadMissions(table, table.Member(row, nameof(map.weaponLearn)), map.weaponLearn);
        ReadMissions(table, table.Member(row, nameof(map.sniper)), map.sniper);
        return map;
    }

    static void ReadMissions(JsonTable table, JsonElement list, StgDataConfigures missions)
    {
        missions.requiredBundleName = table.Read<string>(table.Member(list, nameof(missions.requiredBundleName))) ?? "";
        foreach (var row in table.Rows(table.Member(list, nameof(missions.datas))))
        {
            // An invalid row leaves a placeholder, as later missions must keep their index.
            var mission = table.Read<StgDataConfigure>(row) ?? new StgDataConfigure();
            if (!Enum.IsDefined(mission.hardness))
            {
                table.Report(row, "expected a hardness from 0 to 4");
                mission.hardness = default;
            }
            missions.datas.Add(mission);
        }
    }
}
