using System.Globalization;

namespace Linxi.Game;

/// <summary>One run of an activity: a mission for points that the server offers in one area for some days.</summary>
public sealed class MissionActData
{
    const string ScriptFolder = "ACT/", ScriptName = "data", Duel = "1";

    /// <summary>Entry closes so long before the end that a last score can still arrive.</summary>
    const long LastEntry = 3_610_000;

    const float FactorPerTry = 0.02f, HighestBonus = 0.6f;

    public string ACT_ID = "", ACT_TYPE = "", ACT_DESCRIBE = "", AREA_ID = "";

    /// <summary>What has to be equipped: a weapon, a class, or "All".</summary>
    public string WEAPON_ID = "";
    public string SCENE_ID = "", STAGE_FILE_ID = "", DIFFICULTY = "";

    /// <summary>In milliseconds since 1970.</summary>
    public string START_TIME = "", END_TIME = "";

    public List<MissionActMilestoneRewardData> MILESTONE_REWARDS_INFOS = [];
    public List<MissionActRankRewardData> RANK_REWARDS_INFOS = [];

    public MissionActPlayerData Player { get; private set; } = null!;

    public int AREA_ID_INT => CommonTools.ParseInt(AREA_ID);

    /// <summary>The score counts against that of a rival.</summary>
    public bool IsDuel => ACT_TYPE == Duel;

    public string ScriptBundle => ScriptFolder + STAGE_FILE_ID;

    /// <summary>All that it needs, separated by commas.</summary>
    public string Bundles =>
        $"_Scene{SCENE_ID},{ScriptBundle}" + (ProfileGunConfigs.isWeaponType(WEAPON_ID) ? "" : $",{WEAPON_ID}");

    /// <summary>Its words and pictures are named after its script.</summary>
    public StgDataConfigure Config => new() { configureName = ScriptName, descriptionkey = $"act_{STAGE_FILE_ID}" };

    /// <summary>The server sends a text, or the key of a word.</summary>
    public string Description => WordResources.GetWord(ACT_DESCRIBE) is { Length: > 0 } word ? word : ACT_DESCRIBE;

    /// <summary>Divides the damage of the player's weapons.</summary>
    public float DamageDivisor =>
        float.TryParse(DIFFICULTY, CultureInfo.InvariantCulture, out float divisor) && float.IsFinite(divisor) && divisor > 0
            ? divisor
            : 1;

    /// <summary>Each try makes the next ones count for more.</summary>
    public float ScoreFactor => 1 + Math.Min(FactorPerTry * Player.countTimes, HighestBonus);

    public ActState actState => Entry.Status;

    /// <summary>Until the state changes.</summary>
    public int SecondsLeft => Entry.Seconds;

    /// <summary>A milestone has been reached and not claimed.</summary>
    public bool milestoneCanReward => Milestones.Any(index => StateOf(index) == RewardState.Ready);

    public IEnumerable<int> Milestones => Enumerable.Range(0, MILESTONE_REWARDS_INFOS.Count);

    /// <summary>The seconds until no new try can begin.</summary>
    public int SecondsToClose => Seconds(Close - Player.Now);

    long Close => ServerClock.ParseMilliseconds(END_TIME) - LastEntry;

    (ActState Status, int Seconds) Entry
    {
        get
        {
            long now = Player.Now, start = ServerClock.ParseMilliseconds(START_TIME);
            long wait = Profile.GetActRefresh(AREA_ID_INT) ? 0 : Player.lastTime + 1000 * Player.CoolDownTime;
            return now < start ? (ActState.NotStarted, Seconds(start - now))
                : now >= Close ? (ActState.Ended, 0)
                : now < wait ? (ActState.CoolingDown, Seconds(wait - now))
                : (ActState.Open, SecondsToClose);
        }
    }

    /// <summary>In gems, for entering at once.</summary>
    public int SkipPrice => actState == ActState.CoolingDown ? CommonTools.GetTimeCostGold(SecondsLeft) : 0;

    /// <summary>Ends the wait. It takes nothing if the wait has ended by itself in the meantime.</summary>
    public Deal SkipWait() => new(new(MoneyType.Gold, SkipPrice),
        isOpen: () => actState == ActState.CoolingDown, deliver: () => Profile.SetActRefresh(AREA_ID_INT, true));

    /// <returns>Null when anything is missing or out of order.</returns>
    public static MissionActData? MapJson(string jsonText, string playerText)
    {
        if (Json.ReadOrNull<MissionActData>(jsonText) is not { IsSound: true } data) return null;
        if (MissionActPlayerData.MapJson(playerText) is not { } player || player.activityId != data.ACT_ID) return null;
        data.Player = player;
        return data;
    }

    /// <summary>The mission runs: a wait that was skipped for gems is used up, and the next one begins.</summary>
    public void Begin()
    {
        Profile.SetActRefresh(AREA_ID_INT, false);
        Player.CountTry();
        MissionActDatas.Expire();
    }

    public RewardState StateOf(int milestone) =>
        Player.IsMilestoneRewarded(milestone) ? RewardState.Taken
        : Player.totalScore < MILESTONE_REWARDS_INFOS[milestone].milestoneScoreNumber ? RewardState.Far
        : MissionActClaims.IsClaiming(this, milestone) ? RewardState.Waiting
        : RewardState.Ready;

    // Those names become names of files.
    bool IsSound => AREA_ID is "0" or "1" or "2" or "3" or "4"
        && new[] { WEAPON_ID, SCENE_ID, STAGE_FILE_ID }.All(IsName)
        && ServerClock.ParseMilliseconds(START_TIME) is > 0 and var start && start < ServerClock.ParseMilliseconds(END_TIME)
        && !MILESTONE_REWARDS_INFOS.Contains(null!) && !RANK_REWARDS_INFOS.Contains(null!);

    static int Seconds(long milliseconds) => (int)Math.Clamp((milliseconds + 999) / 1000, 0, int.MaxValue);

    static bool IsName(string text) => text != "" && text.All(sign => char.IsAsciiLetterOrDigit(sign) || sign is '_' or '-');
}
