namespace Linxi.Game;

/// <summary>Sample activities as a server would send them, for tests and pictures.</summary>
public static class SampleActivities
{
    const long Day = 24 * 3600_000;

    static readonly int[] milestones = [1000, 2500, 4000, 6000, 8000, 10000, 12000];

    /// <summary>Starts an activity in each area.</summary>
    public static void Run(ActState state = ActState.Open, string weapon = "All", int tries = 3, int total = 4600,
        string claimed = "c") =>
        MissionActDatas.Set(Enumerable.Range(0, Constants.LoopActivityIndex + 1)
            .Select(area => Make(area, state, weapon, tries, total, claimed)));

    public static MissionActBoard Board(int rows) => new()
    {
        Rows = [.. Enumerable.Range(1, rows).Select(place => new MissionActOtherPlayerData
        {
            playerName = place % 7 == 2 ? "WWWWWWWWWWWWWWWW" : $"Player{place * 7919 % 100_000}",
            rankValue = place,
            score = 30_000 - 17 * place,
        })],
        Own = rows == 0 ? (0, 0) : (Math.Min(rows, 37), 29_371),
    };

    static MissionActData Make(int area, ActState state, string weapon, int tries, int total, string claimed)
    {
        long now = NoticeDatas.GetApplicationMilliSecond(TimeData.ApplicationNowTime);
        long start = state == ActState.NotStarted ? now + 3 * 3600_000 : now - Day;
        long end = state == ActState.Ended ? now + 1800_000 : start + 6 * Day;
        string id = $"sample-{area}";
        var player = new MissionActPlayerData
        {
            activityId = id,
            countTimes = tries,
            highestScore = total / 2,
            totalScore = total,
            milestoneRewardState = claimed,
            lastTime = state == ActState.CoolingDown ? now : start,
            currTime = $"{now}",
            selfRank = total > 0 ? "37" : "0",
        };
        var activity = new MissionActData
        {
            ACT_ID = id,
            ACT_TYPE = "0",
            ACT_DESCRIBE = "act_stand",
            AREA_ID = $"{area}",
            WEAPON_ID = weapon,
            SCENE_ID = "City01Night",
            STAGE_FILE_ID = "stand",
            DIFFICULTY = "1.5",
            START_TIME = $"{start}",
            END_TIME = $"{end}",
            MILESTONE_REWARDS_INFOS = [.. milestones.Select((score, index) => new MissionActMilestoneRewardData
            {
                milestoneScore = $"{score}",
                rwd1Type = "cap",
                rwd1Info = $"{2 + index}",
                rwd2Type = index % 2 == 0 ? "cash" : "grenade",
                rwd2Info = index % 2 == 0 ? $"{500 * (index + 1)}" : "2",
                rwd3Type = index == milestones.Length - 1 ? "energypackB" : "",
                rwd3Info = "1",
                rwd4Type = index == milestones.Length - 1 ? "AK47" : "",
                rwd4Info = "AK47",
            })],
            RANK_REWARDS_INFOS = [Band(0, 1, 12), Band(0, 2, 10), Band(0, 3, 8), Band(0, 10, 6), Band(1, 10, 5), Band(1, 50, 3)],
        };
        return MissionActData.MapJson(Json.Write(activity), Json.Write(player))!;
    }

    static MissionActRankRewardData Band(int type, int value, int caps) =>
        new()
        {
            rankType = $"{type}", rankValue = $"{value}",
            rwd1Type = "cap", rwd1Info = $"{caps}", rwd2Type = "gold", rwd2Info = $"{caps / 2}",
        };
}
