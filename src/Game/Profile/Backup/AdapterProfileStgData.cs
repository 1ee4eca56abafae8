using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>The progress on one map, in the document of a <see cref="ProfileAdapter"/>.</summary>
public sealed class AdapterProfileStgData
{
    /// <summary>More missions of one kind than any map has.</summary>
    internal const int MaxIndex = 99;

    [JsonRequired] public int map;
    [JsonRequired] public bool isLocked = true;
    [JsonRequired] public int mainMissionIndex, moneyEasyMissionIndex, moneyHardMissionIndex;
    [JsonRequired] public int bossMissionIndex, weaponLearnMissionIndex;

    public static AdapterProfileStgData Of(int map)
    {
        var copy = new AdapterProfileStgData();
        copy.CopyFrom(ProfileStgData.GetStgData(map));
        return copy;
    }

    public void CopyFrom(ProfileStgData config)
    {
        (map, isLocked, mainMissionIndex) = (config.map, config.isLocked, config.mainMissionIndex);
        (moneyEasyMissionIndex, moneyHardMissionIndex) = (config.moneyEasyMissionIndex, config.moneyHardMissionIndex);
        (bossMissionIndex, weaponLearnMissionIndex) = (config.bossMissionIndex, config.weaponLearnMissionIndex);
    }

    /// <summary>All but the map: a record stays that of its own.</summary>
    public void CopyTo(ProfileStgData config)
    {
        config.isLocked = isLocked;
        config.mainMissionIndex = Hold(mainMissionIndex, CMissionName.MainLine);
        config.moneyEasyMissionIndex = Hold(moneyEasyMissionIndex, CMissionName.MoneyEasy);
        config.bossMissionIndex = Hold(bossMissionIndex, CMissionName.Boss);
        config.moneyHardMissionIndex = Math.Clamp(moneyHardMissionIndex, 0, MaxIndex);
        config.weaponLearnMissionIndex = Math.Clamp(weaponLearnMissionIndex, 0, MaxIndex);

        // A map that this version doesn't have yet keeps its progress.
        int Hold(int index, CMissionName kind)
        {
            var missions = StgDataMapResource.INSTANCE.dataMap.ElementAtOrDefault(config.map)?.Get(kind);
            return Math.Clamp(index, 0, missions?.datas.Count ?? MaxIndex);
        }
    }
}
