namespace Linxi.Game;

// Experience, energy, the player's name and language, and the small facts that have no block of their own.
public static partial class Profile
{
    const string ExpKey = "4bffb61175f674d6";
    const string RatedKey = "bd1b127e2db1b057";
    const int EnergyMaxOfBuyers = 10;
    const int MaxFinishRightNowCount = 200;
    const int BlockThatCountsAsRated = 10;

    /// <summary>
    /// The skipped waits: for each area, 1 when the player has paid to start the next try at its activity at once.
    /// </summary>
    static readonly int[] isActRefreshed = new int[Constants.LoopActivityIndex + 1];

    public static int Exp;
    public static int Energy = 8;
    public static int EnergyMax = 8;
    public static DateTime lastUpdateEnergyTime;

    public static string userName = "";
    public static bool isUserNameChanged;
    public static string userPhoneNumber = "";
    public static ref string Language => ref WordResources.Language;
    public static bool isLanguageChanged;
    public static bool isUserLicensed;
    public static int installVersion = -1;

    public static bool isUserBuy;
    public static bool isUserBuyGold;
    public static int copperOpenTimes, silverOpenTimes, goldOpenTimes;
    public static int shareCount;
    public static string lastShareTime = "";
    public static bool isRated;

    /// <summary>The day of the last daily reset.</summary>
    public static DateTime lastGameDate = new(1990, 1, 1);
    public static string lastNoRiverCrabTime = "";
    public static int capMissionIndex;
    public static DateTime lastCapRewardTime, refreshMissionIndexTime;

    public static bool isUserTester, isUserLoger;
    public static ref bool isWebServerTest => ref WebURLUtil.UsesTestServer;
    public static int restoreCount;
    public static int finishRightNowCount;

    public static void UpdateEnergy() => EnergyBlock(Writer);

    public static void UpdateBase() => BaseBlock(Writer);

    public static void LoadBase()
    {
        string languageBefore = Language;
        BaseBlock(Reader);
        if (Language.Length == 0) Language = languageBefore;
        if (isUserBuyGold) EnergyMax = EnergyMaxOfBuyers;
        Energy = Math.Min(Energy, EnergyMax);
        finishRightNowCount = Math.Clamp(finishRightNowCount, 0, MaxFinishRightNowCount);
        if (!Preferences.Has(RatedKey)) isRated = StoredCurrentBlock >= BlockThatCountsAsRated;
        baseUtcOffset = TimeSpan.TryParse(Preferences.Get(UtcOffsetKey, ""), out var offset) ? offset : TimeSpan.Zero;
    }

    /// <summary>
    /// Marks the player as a buyer. The first pack of coins or gems, or month card, also raises the maximum energy for good.
    /// </summary>
    public static void CountPayment(bool raisesEnergy)
    {
        isUserBuy = true;
        if (raisesEnergy && !isUserBuyGold)
        {
            isUserBuyGold = true;
            Energy = EnergyMax = EnergyMaxOfBuyers;
        }
        UpdateBase();
    }

    public static bool GetActRefresh(int map) => isActRefreshed[Constants.GetActivityId(map)] != 0;

    public static void SetActRefresh(int map, bool tag)
    {
        isActRefreshed[Constants.GetActivityId(map)] = tag ? 1 : 0;
        UpdateBase();
    }

    static void EnergyBlock(SaveEntries save)
    {
        save.Int("113ec7cd7e546b83", ref Energy);
        save.Date("331bde51aea8d080", ref lastUpdateEnergyTime);
    }

    static void BaseBlock(SaveEntries save)
    {
        EnergyBlock(save);
        save.Int(ExpKey, ref Exp);
        save.Int("missionExpAdd", ref Constants.missionExpAdd);
        save.Text("d634175c46bd40ac", ref userName);
        save.Int("d634175c46bd40af", ref restoreCount);
        save.Flag("1b24e9bc191e6835", ref isLanguageChanged);
        save.Flag("2925e51f598d2560", ref isUserNameChanged);
        save.Flag("a24fb8b58e562346", ref isUserBuy);
        save.Flag("0afeb6249525ac96", ref isUserBuyGold);
        save.Text("eba4ac3140beb89e", ref Language);
        save.Date("63e94e6fff0c7a00", ref lastGameDate);
        save.Int("cd2480b4c51d04fa", ref copperOpenTimes);
        save.Int("67534692b36bfc10", ref silverOpenTimes);
        save.Int("500872f42d296be7", ref goldOpenTimes);
        save.Int("500872f42d296be9", ref shareCount);
        save.Text("500872f42d296bf1", ref lastShareTime);
        save.Flag(RatedKey, ref isRated);
        save.Flag("dbg_isUserTester", ref isUserTester);
        save.Flag("dbg_isWebServerTest", ref isWebServerTest);
        save.Flag("500872f42d296bf2", ref isUserLoger);
        save.Flag("500872f42d296bff", ref isUserLicensed);
        save.Int("500872f42d296bz2", ref finishRightNowCount);
        save.Int("500872f42d296kz2", ref installVersion);
        save.Text("500872f42d296bf3", ref userPhoneNumber);
        save.MaskedText("510872f42d296bz2", ref lastNoRiverCrabTime);
        save.Date("63e94e6fff0c7a10", ref lastCapRewardTime);
        save.Int("63e94e6fff0c7a11", ref capMissionIndex);
        save.Date("63e94e6fff0c7a12", ref refreshMissionIndexTime);
        save.Ints("63e94e6fff0c7a13", isActRefreshed);
    }
}
