using System.Security.Cryptography;

namespace Linxi.Game;

/// <summary>
/// The player's persistent state, one file for each block of values. After changing a field, call the Update of its
/// block; all changes of one step are written to disk together. Dates are UTC unless they come from the server's clock.
/// </summary>
public static partial class Profile
{
    const string UserIdKey = "dc3034ed51794d2f";
    const string UtcOffsetKey = "1e523d5cc282294c";
    const string AchievementsConvertedKey = "2d45ef8a55df32";

    public const string FirstGun = "M629";

    /// <summary>Random, created once. It authenticates the player to the server: never log or show it.</summary>
    public static string userID = "";
    public static bool isLoaded;

    /// <summary>The machine's standard offset from UTC when the profile was made.</summary>
    public static TimeSpan baseUtcOffset;

    static SaveEntries Writer => SaveEntries.Writer;

    static SaveEntries Reader => SaveEntries.Reader;

    /// <summary>Any of these keys marks an existing save, even if others are lost.</summary>
    static bool IsSaved => new[] { UserIdKey, CashKey, GoldKey, ExpKey, Gun1Key }.Any(Preferences.Has);

    /// <summary>Loads the profile, or creates one on the first run. Later calls do nothing.</summary>
    public static void LoadAll()
    {
        if (isLoaded) return;
        isLoaded = true;
        lastUpdateEnergyTime = package_start_time = gem_start_time = Clock.Utc;
        LoadSaleData();
        if (IsSaved) LoadBlocks();
        else Create();
        LoadUserId();
        ApplyLanguageOption();
        GetGunNumber();
        LogGiftStates();
    }

    public static void UpdateAll()
    {
        Currencies(Writer);
        UpdateBase();
        UpdateEqiupment();
        UpdateGunAll();
        UpdateItemAll();
        UpdateStgAll();
        UpdateAchievement();
        UpdateAchiveRewardAll();
        UpdateSettings();
        UpdateTips();
        UpdateDailyTask();
        UpdatePack();
        UpdateRewardCount();
        UpdateDLCNew();
        UpdateGiftCode();
        UpdateLastWatchTime();
        UpdateVideoMulti();
        UpdateRealName();
    }

    static void LoadBlocks()
    {
        Currencies(Reader);
        LoadBase();
        UpdateEnergy();
        LoadEquipment();
        LoadGunAll();
        LoadItemAll();
        LoadStgAll();
        LoadAchievement();
        LoadAchiveRewardAll();
        ConvertAchievements();
        LoadSettings();
        LoadTips();
        LoadDailyTask();
        LoadPack();
        LoadFirstEnter();
        LoadFirstPass();
        LoadRewardCount();
        LoadDLCNew();
        LoadGiftCode();
        LoadVideoMulti();
        LoadLastWatchTime();
        LoadRealName();
    }

    static void Create()
    {
        Language = ProfileLanguageConfigs.ForNewPlayer(Engine.Options.Language, Engine.Options.SystemLanguage);
        userName = WordResources.GetWord("new_player_name") + Rng.Saving.Range(0, 9999) + Rng.Saving.Range(0, 999999);
        baseUtcOffset = TimeZoneInfo.Local.BaseUtcOffset;
        installVersion = Constants.VERSION_CODE;
        ProfileGunData.GetGunData(FirstGun).isOwned = true;
        ProfileStgData.GetStgData(0).isLocked = false;
        UpdateAll();
        Preferences.Set(UtcOffsetKey, baseUtcOffset.ToString());
        Preferences.Set(AchievementsConvertedKey, "c");
        Constants.isTutorial = true;
    }

    static void LoadUserId()
    {
        userID = SaveEntries.ReadText(UserIdKey);
        if (userID.Length > 0) return;
        userID = RandomNumberGenerator.GetHexString(32, lowercase: true);
        SaveEntries.WriteText(UserIdKey, userID);
    }

    static void ApplyLanguageOption()
    {
        if (Engine.Options.Language is not { } wanted) return;
        if (ProfileLanguageConfigs.Find(wanted) is not { } language)
        {
            Log.Warning($"No words in \"{wanted}\"; the game speaks {string.Join(", ", WordResources.Languages)}");
            return;
        }
        Language = language;
        UpdateBase();
    }
}
