namespace Linxi.Game;

/// <summary>
/// Fills the catalogue with missions of every kind on every map, so that screens can be seen before their missions exist.
/// </summary>
public static class SampleCatalogue
{
    const int Maps = Constants.DLC_OFFSET + Constants.MAP_DLC, MissionsOfAKind = 3;

    public static void Fill()
    {
        var maps = StgDataMapResource.INSTANCE.dataMap;
        while (maps.Count < Maps)
            maps.Add(new StgDataMap { mapName = $"{maps.Count}", requiredBundleName = maps[0].requiredBundleName });
        foreach (var (index, map) in maps.Index())
            foreach (var kind in Enum.GetValues<CMissionName>())
                while (HasMissions(index, kind) && map.Get(kind)!.datas.Count < MissionsOfAKind)
                    map.Get(kind)!.datas.Add(maps[0].mainLine.datas[map.Get(kind)!.datas.Count]);
        if (maps[0].weaponLearn.datas.Count > 0) return;
        maps[0].weaponLearn.datas.AddRange(
            Enum.GetValues<GunType>().Select(type => new StgDataConfigure { configureName = $"learn_{(int)type}" }));
    }

    static bool HasMissions(int map, CMissionName kind) => kind switch
    {
        CMissionName.MainLine => map is < Constants.MAP_NUMBER or >= Constants.DLC_OFFSET,
        CMissionName.MoneyEasy or CMissionName.Boss => map < Constants.MAP_NUMBER,
        CMissionName.Sniper => map == 0,
        _ => false,
    };
}
