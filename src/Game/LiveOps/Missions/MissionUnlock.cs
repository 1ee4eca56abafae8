namespace Linxi.Game;

/// <summary>Which maps are open to the player, and which kinds of mission on them.</summary>
public static class MissionUnlock
{
    /// <summary>The number of cleared story missions that unlocks a map's boss.</summary>
    public const int BossLevel = 11;

    const int SniperLevel = 6, MoneyLevel = 4, FirstMoneyLevel = 7, ChallengeLevel = 8, ActivityLevel = 12;
    const int LastMapWithChallenge = 4, LastMapWithSniper = 5, LastMapWithActivity = 3;
    const int DownloadWithActivity = Constants.DLC_OFFSET + 1;

    /// <summary>Whether a map is open. The last map's page, which has no missions yet, never is.</summary>
    public static bool IsMapOpen(int map) => map switch
    {
        >= Constants.DLC_OFFSET => ProfileStgData.currentBlock > 0,
        _ => map < Constants.MAP_NUMBER && ProfileStgData.currentBlock >= map,
    };

    /// <summary>
    /// Whether a map has missions of this kind at all. Kinds that belong to no map appear on the player's current one.
    /// </summary>
    public static bool Exists(int map, CMissionName kind) => kind switch
    {
        CMissionName.Sniper => IsCurrent(map, LastMapWithSniper) && Count(0, kind) > 0,
        CMissionName.WeaponLearn => IsCurrent(map, LastMapWithChallenge) && DailyChallenge.Config != null,
        CMissionName.ACTIVITY => map is <= LastMapWithActivity or DownloadWithActivity
            && (!IsOpen(map, kind) || MissionActDatas.Get(map) != null),
        _ => Count(map, kind) > 0,
    };

    public static bool IsOpen(int map, CMissionName kind) =>
        ClearedStories(map, kind) >= OpensAfter(kind)
        || kind == CMissionName.ACTIVITY && ProfileStgData.GetStgData(0).bossMissionIndex > 0;

    /// <summary>The number of story missions to clear before this kind opens.</summary>
    public static int OpensAfter(CMissionName kind) => kind switch
    {
        CMissionName.MoneyEasy => ProfileStgData.currentBlock > 0 ? MoneyLevel : FirstMoneyLevel,
        CMissionName.ACTIVITY => ActivityLevel,
        CMissionName.Boss => BossLevel,
        CMissionName.WeaponLearn => ChallengeLevel,
        CMissionName.Sniper => SniperLevel,
        _ => 0,
    };

    static int ClearedStories(int map, CMissionName kind) =>
        ProfileStgData.GetStgData(kind is CMissionName.MoneyEasy or CMissionName.Boss ? map : 0).mainMissionIndex;

    static bool IsCurrent(int map, int last) => map == ProfileStgData.currentBlock || map == last;

    static int Count(int map, CMissionName kind) =>
        StgDataMapResource.INSTANCE.dataMap.ElementAtOrDefault(map)?.Get(kind)?.datas.Count ?? 0;
}
