namespace Linxi.Bot;

/// <summary>
/// Two weeks of somebody who plays each activity once, from its point on the map, on the first day on which it is open.
/// </summary>
class Activities(BotOptions options) : MenuRun(options)
{
    const int ClearedStories = 12, LastMap = 4, LastDay = 14;

    static readonly string[] guns = ["M4", "M1911", "AWP", "AUG"];
    static readonly int[] maps = [0, 1, 2, 3, 11];

    /// <summary>The maps whose activity lets the player in now. At any moment of a week, there is at least one.</summary>
    protected static IEnumerable<int> OpenMaps => maps.Where(map => MissionActDatas.Get(map)?.actState == ActState.Open);

    protected override void Play()
    {
        SavePlayer();
        HashSet<string> played = [];
        for (int day = 0; day <= LastDay; day++)
        {
            Restart(after: TimeSpan.FromDays(day));
            Menus.Open("missions");
            Run.Until(() => MissionActDatas.isLoaded);
            foreach (int map in OpenMaps.ToList())
                if (played.Add(MissionActDatas.Get(map)!.STAGE_FILE_ID)) Play(map);
        }
        Demand(played.Count == 6, $"Only {string.Join(", ", played)} have been open");
    }

    /// <summary>Saves a player who may play all activities.</summary>
    protected static void SavePlayer()
    {
        SavePlayer(ClearedStories, LastMap);
        foreach (string gun in guns)
        {
            ProfileGunData.GetGunData(gun).isOwned = true;
            Profile.UpdateGun(gun);
        }
    }

    protected int Play(int map)
    {
        var activity = MissionActDatas.Get(map)!;
        Profile.Gun1Name = guns.First(gun => ProfileGunConfigs.isGunOK(gun, activity.WEAPON_ID, out _));
        Profile.UpdateEqiupment();
        Menus.OpenMission(map, CMissionName.ACTIVITY);
        Menus.StartMission();
        int score = PlayMission().Score;
        Run.Until(() => MissionActDatas.isLoaded);
        int counted = MissionActDatas.Get(map)!.Player.totalScore;
        Demand(score > 0 && counted == score, $"{activity.STAGE_FILE_ID}: a score of {score} counts as {counted}");
        return score;
    }
}
