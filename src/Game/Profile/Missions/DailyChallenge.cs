namespace Linxi.Game;

/// <summary>One mission a day with a weapon that is lent for it. The server's clock tells the day.</summary>
public static class DailyChallenge
{
    /// <summary>After the last weapon the list goes on with its last seven.</summary>
    const int RepeatedWeapons = 7;

    const string ScriptFolder = "bundles/_StgDatas_0/", RequiredBundles = "_ScenePractice01,_StgDatas_0";

    public static bool IsDone => ServerClock.DayOf(ProfileStgData.weaponLearnDate) == ServerClock.Today;

    /// <summary>What keeps the player from it. Which day it is, only a server can tell.</summary>
    public static MissionObstacle Obstacle =>
        !ServerClock.IsSet ? MissionObstacle.Offline
        : IsDone ? MissionObstacle.DoneToday
        : MissionObstacle.None;

    public static string Weapon => ProfileStgData.learnWeapons[Slot];

    public static int Reward => 25 * Slot + (Slot <= 6 ? 600 : 1000);

    /// <summary>Null without a mission for today's class of weapon.</summary>
    public static StgDataConfigure? Config => StgDataMapResource.INSTANCE.dataMap.FirstOrDefault()?.weaponLearn.datas
        .Find(mission => mission.configureName == Script(ProfileGunConfigs.GetGunType(Weapon)));

    /// <summary>The table leaves these missions out: there is one for each class of weapon that has a script.</summary>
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

    /// <summary>The weapon stays for the whole day, also once it has been played.</summary>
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
