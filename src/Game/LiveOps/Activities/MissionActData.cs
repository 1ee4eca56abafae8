using System.Globalization;

namespace Linxi.Game;

/// <summary>One run of an activity: a mission for points that the server offers in one area for some days.</summary>
public sealed class MissionActData
{
    const string ScriptFolder = "ACT/", ScriptName = "data", Duel = "1";

    /// <summary>Milliseconds before the end at which entry closes, so that a last score can still arrive.</summary>
    const long LastEntry = 3_610_000;

    const float FactorPerTry = 0.02f, HighestBonus = 0.6f;

    public string ACT_ID = "", ACT_TYPE = "", ACT_DESCRIBE = "", AREA_ID = "";

    /// <summary>The weapon that must be equipped: its name, a class, or "All".</summary>
    public string WEAPON_ID = "";
    public string SCENE_ID = "", STAGE_FILE_ID = "", DIFFICULTY = "";

    /// <summary>Start and end in milliseconds since 1970.</summary>
    public string START_TIME = "", END_TIME = "";

    public List<MissionActMilestoneRewardData> MILESTONE_REWARDS_INFOS = [];
    public List<MissionActRankRewardData> RANK_REWARDS_INFOS = [];

    public MissionActPlayerData Player { get; private set; } = null!;

    public int AREA_ID_INT => CommonTools.ParseInt(AREA_ID);

    /// <summary>Whether the score counts against that of a rival.</summary>
    public bool IsDuel => ACT_TYPE == Duel;

    public string ScriptBundle => ScriptFolder + STAGE_FILE_ID;

    /// <summary>The bundles that the mission needs, separated by commas.</summary>
    public string Bundles =>
        $"_Scene{SCENE_ID},{ScriptBundle}" + (ProfileGunConfigs.isWeaponType(WEAPON_ID) ? "" : $",{WEAPON_ID}");

    /// <summary>The mission's entry in the form of the catalogue. Words and pictures are named after the script.</summary>
    public StgDataConfigure Config => new() { configureName = ScriptName, descriptionkey = $"act_{STAGE_FILE_ID}" };

    /// <summary>The description. The server sends it as a text, or as the key of a word.</summary>
    public string Description => WordResources.GetWord(ACT_DESCRIBE) is { Length: > 0 } word ? word : ACT_DESCRIBE;

    /// <summary>Divides the damage of the player's weapons.</summary>
    public float DamageDivisor =>
        float.TryParse(DIFFICULTY, CultureInfo.InvariantCulture, out float divisor) && float.IsFinite(divisor) && divisor > 0
            ? divisor
            : 1;

    /// <summary>Multiplies the score. It grows with each try.</summary>
    public float ScoreFactor => 1 + Math.Min(FactorPerTry * Player.countTimes, HighestBonus);

    public ActState actState => Entry.Status;

    /// <summary>The seconds until <see cref="actState"/> changes.</summary>
    public int SecondsLeft => Entry.Seconds;

    /// <summary>Whether a milestone has been reached and not claimed.</summary>
    public bool milestoneCanReward => Milestones.Any(index => StateOf(index) == RewardState.Ready);

    public IEnumerable<int> Milestones => Enumerable.Range(0, MILESTONE_REWARDS_INFOS.Count);

    /// <summary>The seconds until entry closes.</summary>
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

    /// <summary>The price in gems for skipping the wait; 0 when there is none.</summary>
    public int SkipPrice => actState == ActState.CoolingDown ? CommonTools.GetTimeCostGold(SecondsLeft) : 0;

    /// <summary>Offers to skip the wait. It costs nothing if the wait has ended by itself in the meantime.</summary>
    public Deal SkipWait() => new(new(MoneyType.Gold, SkipPrice),
        isOpen: () => actState == ActState.CoolingDown, deliver: () => Profile.SetActRefresh(AREA_ID_INT, true));

    /// <returns>Null when anything is missing or invalid.</returns>
    public static MissionActData? MapJson(string jsonText, string playerText)
    {
        if (Json.ReadOrNull<MissionActData>(jsonText) is not { IsSound: true } data) return null;
        if (MissionActPlayerData.MapJson(playerText) is not { } player || player.activityId != data.ACT_ID) return null;
        data.Player = player;
        return data;
    }

    /// <summary>Counts a try when its mission begins. A skipped wait is used up, and the next one starts.</summary>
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

    // These names become parts of file names.
    bool IsSound => AREA_ID is "0" or "1" or "2" or "3" or "4"
        && new[] { WEAPON_ID, SCENE_ID, STAGE_FILE_ID }.All(IsName)
        && ServerClock.ParseMilliseconds(START_TIME) is > 0 and var start && start < ServerClock.ParseMilliseconds(END_TIME)
        && !MILESTONE_REWARDS_INFOS.Contains(null!) && !RANK_REWARDS_INFOS.Contains(null!);

    static int Seconds(long milliseconds) => (int)Math.Clamp((milliseconds + 999) / 1000, 0, int.MaxValue);

    static bool IsName(string text) => text != "" && text.All(sign => char.IsAsciiLetterOrDigit(sign) || sign is '_' or '-');
}
