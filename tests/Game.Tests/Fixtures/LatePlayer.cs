/*
 * Writes the state of a far advanced player straight into the game's static profile classes, and
 * offers that profile as JSON. Take reads the mission map, the gun list and the item list, so
 * these must be loaded before it is called. Values set for everything come first and single
 * exceptions after them.
 */
namespace Linxi.Game.Tests;

/// <summary>A player at the end of the game, with something in every corner of his profile.</summary>
static class LatePlayer
{
    public const string Number = "13800138000";

    public static string Document => new ProfileAdapter().ToJsonString();

    public static void Take()
    {
        (ProfileStgData.currentBlock, ProfileStgData.sniperMissionIndex) = (Constants.MAP_NUMBER, 40);
        foreach (var (map, missions) in StgDataMapResource.INSTANCE.dataMap.Index())
        {
            // Numbers from MAP_NUMBER up to just below DLC_OFFSET are skipped; the maps below and
            // the DLC maps above are filled.
            if (map is >= Constants.MAP_NUMBER and < Constants.DLC_OFFSET) continue;
            var progress = ProfileStgData.GetStgData(map);
            progress.isLocked = false;
            // Each index advances by the number of missions of its kind, or by zero where a map
            // has none.
            foreach (var kind in new[] { CMissionName.MainLine, CMissionName.MoneyEasy, CMissionName.Boss,
                CMissionName.WeaponLearn })
                progress.AddIndex(kind, missions.Get(kind)?.datas.Count ?? 0);

            // These kinds of missions never end.
            progress.AddIndex(CMissionName.MoneyEasy, 70);
            progress.AddIndex(CMissionName.WeaponLearn, 200);
        }
        foreach (string name in ProfileGunConfigs.allArray)
        {
            var gun = ProfileGunData.GetGunData(name);
            (gun.isOwned, gun.textureState, gun.textureLevel) = (true, 7, 3);
            Array.Fill(gun.levels, GunLevels.MaxLevel);
        }
        // Must follow the loop, which sets all levels to the maximum: this gun keeps one upgrade
        // that started just now.
        var growing = ProfileGunData.GetGunData("P90");
        (growing.levels[2], growing.upgradeStartTimeStrs[2]) = (3, Clock.ToText(Clock.Utc));
        // The item with index 4 gets 5, so even index 0 has a count above zero.
        foreach (var item in ProfileItemConfigs.itemDataList) item.countSafe = item.index + 1;
        (Profile.Gun1Name, Profile.Gun2Name, Profile.Item1Name, Profile.Item2Name) = ("M249", "AWP", "grenade", "inject");

        (Profile.userName, Profile.isUserNameChanged, Profile.userPhoneNumber) = ("晓雨 😀", true, Number);
        (Profile.Language, Profile.isLanguageChanged) = ("Chinese", true);
        (Profile.Cash, Profile.Gold, Profile.Silver, Profile.Cap) = (199_000_000, 54_321, 900, 77);
        (Profile.Exp, Profile.Energy, Profile.soundEnable) = (15_000, 7, false);
        (Profile.killCount, Profile.headshotCount, Profile.useGemCount, Profile.useGoldCount) =
            (25_000, 9_000, 4_321, 98_765_432);
        (Profile.dailyCount, Profile.dailyHeadshot, Profile.dlcBarLevel, Profile.moneyMissionCount) = (40, 12, 1, 31);
        // Only the first thirty entries are set; later ones keep their value.
        Array.Fill(Profile.achivRewardState, 1, 0, 30);
        Profile.dailyRewardState[4] = Profile.giftcodeRewadStatus[129] = 1;
        Preferences.Set("capexchange_item2", 5);
        Preferences.Set("capexchange_buycount2", 1);
        Preferences.Set(CapExchange.LastDateKey, $"{Clock.Utc.Ticks}");
        Profile.UpdateAll();
    }
}
