using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>The progress on one map, in the document of a <see cref="ProfileAdapter"/>.</summary>
public sealed class AdapterProfileStgData
{
    /// <summary>The limit for missions that go on endlessly past the end of their list. Nobody plays so many.</summary>
    internal const int MaxIndex = 999;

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

    /// <summary>Copies everything but the map's index, which belongs to the record.</summary>
    public void CopyTo(ProfileStgData config)
    {
        config.isLocked = isLocked;
        config.mainMissionIndex = Hold(mainMissionIndex, CMissionName.MainLine);
        config.bossMissionIndex = Hold(bossMissionIndex, CMissionName.Boss);
        CopyMoneyMissions(config);
        config.moneyHardMissionIndex = Math.Clamp(moneyHardMissionIndex, 0, MaxIndex);
        config.weaponLearnMissionIndex = Math.Clamp(weaponLearnMissionIndex, 0, MaxIndex);

        // Progress on a map that this version doesn't have yet is kept.
        int Hold(int index, CMissionName kind)
        {
            var missions = StgDataMapResource.INSTANCE.dataMap.ElementAtOrDefault(config.map)?.Get(kind);
            return Math.Clamp(index, 0, missions?.datas.Count ?? MaxIndex);
        }
    }

    // Money missions ask more each time, until the player buys a reset. Backups hold no resets, so a restored player gets one:
    // after a hundred missions without any, no weapon would be strong enough.
    void CopyMoneyMissions(ProfileStgData config)
    {
        int index = Math.Clamp(moneyEasyMissionIndex, 0, MaxIndex);
        if (index == config.moneyEasyMissionIndex) return;
        int listed = StgDataMapResource.INSTANCE.MissionLength(config.map, CMissionName.MoneyEasy);
        (config.moneyEasyMissionIndex, config.moneyResetMissionIndex) = (index, index < listed ? -1 : index);
    }
}
