namespace Linxi.Game;

/// <summary>
/// The daily challenge: one mission a day, with a weapon that is lent for it. The server's clock tells the day.
/// </summary>
public static class DailyChallenge
{
    /// <summary>The number of weapons, counted from the end of the list, that repeat once all have been played.</summary>
    const int RepeatedWeapons = 7;

    const string ScriptFolder = "bundles/_StgDatas_0/", RequiredBundles = "_ScenePractice01,_StgDatas_0";

    public static bool IsDone => ServerClock.DayOf(ProfileStgData.weaponLearnDate) == ServerClock.Today;

    /// <summary>Why the player can't start today's challenge. Only a server can tell which day it is.</summary>
    public static MissionObstacle Obstacle =>
        !ServerClock.IsSet ? MissionObstacle.Offline
        : IsDone ? MissionObstacle.DoneToday
        : MissionObstacle.None;

    public static string Weapon => ProfileStgData.learnWeapons[Slot];

    public static int Reward => 25 * Slot + (Slot <= 6 ? 600 : 1000);

    /// <summary>Today's mission; null when there is none for today's class of weapon.</summary>
    public static StgDataConfigure? Config => StgDataMapResource.INSTANCE.dataMap.FirstOrDefault()?.weaponLearn.datas
        .Find(mission => mission.configureName == Script(ProfileGunConfigs.GetGunType(Weapon)));

    /// <summary>
    /// Adds the challenge's missions to the catalogue, whose table leaves them out: one for each
    /// class of weapon that has a script.
    /// </summary>
    internal static void List(StgDataConfigures missions)
    {
        missions.requiredBundleName = RequiredBundles;
        missions.datas.AddRange(
            from type in Enum.GetValues<GunType>()
            let script = Script(type)
            where Assets.Locate(ScriptFolder + script, ".xml") != null
            select new StgDataConfigure { configureName = script, descriptionkey = script });
    }

    static string Script(GunType type) => $"learn_{(int)type}";

    /// <summary>
    /// The index of today's weapon. It stays the same for the whole day, also once the challenge has been played.
    /// </summary>
    static int Slot
    {
        get
        {
            int played = ProfileStgData.GetStgData(0).weaponLearnMissionIndex, weapons = ProfileStgData.learnWeapons.Length;
            int slot = Math.Max(0, IsDone ? played - 1 : played);
            return slot < weapons ? slot : weapons - RepeatedWeapons + (slot - weapons) % RepeatedWeapons;
        }
    }
}
