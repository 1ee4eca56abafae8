namespace Linxi.Game;

// The player's settings, and which hints and badges have been seen.
public static partial class Profile
{
    const string HintSeen = "chk";

    public static ref bool musicEnable => ref AudioManager.IsMusicOn;
    public static ref bool soundEnable => ref AudioManager.IsSoundOn;

    /// <summary>Whether to remind the player of full energy, and of the daily reward.</summary>
    public static bool notificationEnable = true, notification1Enable = true;

    /// <summary>Look sensitivity of mouse and touch.</summary>
    public static float sensitive = 1;

    public static bool optionChecked;
    public static int dlcBarLevel, dlcMapLevel;

    public static void UpdateSettings() => Settings(Writer);

    public static void LoadSettings() => Settings(Reader);

    public static void UpdateTips() => Tips(Writer);

    public static void LoadTips() => Tips(Reader);

    public static void UpdateDLCNew() => DlcBadges(Writer);

    public static void LoadDLCNew() => DlcBadges(Reader);

    static void Settings(SaveEntries save)
    {
        save.Setting("f3592a6747b760b7", ref musicEnable);
        save.Setting("6d7b02f52d0f35b5", ref soundEnable);
        save.Setting("20978c7bf19f62cf", ref notificationEnable);
        save.Setting("20978c7bf19f62cg", ref notification1Enable);
        save.Setting("3ea34af94c5d3660", ref sensitive);
    }

    static void Tips(SaveEntries save)
    {
        save.DisguisedFlag("df8c73e5e5cc2a41", ref ProfileStgData.missionMoneyEasyChecked, HintSeen);
        save.DisguisedFlag("d5ed2dffe7357520", ref ProfileStgData.missionBossChecked, HintSeen);
        save.DisguisedFlag("0586c98fed721874", ref ProfileStgData.missionWeaponLearnChecked, HintSeen);
        save.DisguisedFlag("d5a167bef9580fe4", ref ProfileStgData.missionActivityChecked, HintSeen);
        save.DisguisedFlag("447d2d015dfd8053", ref ProfileStgData.missionSniperChecked, HintSeen);
        save.DisguisedFlag("03e746389c6ceaaf", ref optionChecked, HintSeen);
    }

    static void DlcBadges(SaveEntries save)
    {
        save.Int("4bffb61175f574d6", ref dlcBarLevel);
        save.Int("113ec7cd7e446b83", ref dlcMapLevel);
    }
}
