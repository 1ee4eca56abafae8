using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>The progress on one map, in the document of a <see cref="ProfileAdapter"/>.</summary>
public sealed class AdapterProfileStgData
{
    /// <summary>Some missions go on for ever past the end of their list. These are more than anybody plays.</summary>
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

    /// <summary>All but the map: a record stays that of its own.</summary>
    public void CopyTo(ProfileStgData config)
    {
        config.isLocked = isLocked;
        config.mainMissionIndex = Hold(mainMissionIndex, CMissionName.MainLine);
        config.bossMissionIndex = Hold(bossMissionIndex, CMissionName.Boss);
        CopyMoneyMissions(config);
        config.moneyHardMissionIndex = Math.Clamp(moneyHardMissionIndex, 0, MaxIndex);
        config.weaponLearnMissionIndex = Math.Clamp(weaponLearnMissionIndex, 0, MaxIndex);

        // A map that this version doesn't have yet keeps its progress.
        int Hold(int index, CMissionName kind)
        {
            var missions = StgDataMapResource.INSTANCE.dataMap.ElementAtOrDefault(config.map)?.Get(kind);
            return Math.Clamp(index, 0, missions?.datas.Count ?? MaxIndex);
        }
    }

    // These ask more each time, until the player buys a fresh start. Such starts stay behind, so he gets one here: after a
    // hundred missions without any, no weapon would be strong enough.
    void CopyMoneyMissions(ProfileStgData config)
    {
        int index = Math.Clamp(moneyEasyMissionIndex, 0, MaxIndex);
        if (index == config.moneyEasyMissionIndex) return;
        int listed = StgDataMapResource.INSTANCE.MissionLength(config.map, CMissionName.MoneyEasy);
        (config.moneyEasyMissionIndex, config.moneyResetMissionIndex) = (index, index < listed ? -1 : index);
    }
}
