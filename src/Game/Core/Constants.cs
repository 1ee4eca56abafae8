namespace Linxi.Game;

/// <summary>Constants of the whole game, state shared between its screens, and the feature flags of this edition.</summary>
public static class Constants
{
    public const int MAP_NUMBER = 6;
    public const int MAP_DLC = 2;

    /// <summary>The index of the first downloadable map.</summary>
    public const int DLC_OFFSET = 10;
    public const int DLC_NEW_LEVEL = 1;
    public const int DecType_Christmas = 1, DecType_Chinese = 2;
    public const int SNIPER_ACTIVITY_KILL = 20, SNIPER_ACTIVITY_HEAD_SHOT = 50;
    public const int LoopActivityIndex = 4;
    public const int GIFTCODE_OFFSET = 128;
    public const string capMissionName = "chicken_try";
    public const string phoneReg = @"^1[0-9]{10}\z";

    public static readonly string[] capMissionGuns = ["Dragon", "Cakra", "Death", "Elune"];

    /// <summary>Whether the last mission was completed.</summary>
    public static bool IsMissionComplete = true;

    /// <summary>Experience from the last mission, kept in the save until the menu has added and cleared it.</summary>
    public static int missionExpAdd;

    /// <summary>
    /// Whether the tutorial is running. Set with a new profile, and never saved: an abandoned tutorial doesn't resume.
    /// </summary>
    public static bool isTutorial;
    public static int tutorialStep;

    /// <summary>Whether the server lets this version show rewarded videos.</summary>
    public static bool isControlledPlayVideo;

    /// <summary>Test switch: every mission offers to double its coins, and does so without a video.</summary>
    public static bool DebugMulti;

    public static string VERSION => ProgramVersion.ToString(3);

    public static int VERSION_CODE => ProgramVersion.Major * 10000 + ProgramVersion.Minor * 100 + ProgramVersion.Build;

    public static int DecorateType => ChinaConfigure.data.DecorateType;

    public static bool hasPrivacy => ChinaConfigure.data.hasPrivacy;
    public static bool isPlayVideo => isControlledPlayVideo && ChinaConfigure.data.haveVideoAd;
    public static bool hasOppoVivoAdReward => ChinaConfigure.data.hasOppoVivoAdReward;
    public static bool hasForcedRealName => ChinaConfigure.data.hasForcedRealName;
    public static bool hasFirtEnterRealName => ChinaConfigure.data.hasFirtEnterRealName;
    public static bool useExternalRealName => ChinaConfigure.data.useExternalRealName;
    public static bool hasCustomRealName => ChinaConfigure.data.hasCustomRealName;

    public static bool IsShowWxShare => !string.IsNullOrWhiteSpace(ChinaConfigure.wxCode);

    static Version ProgramVersion => typeof(Constants).Assembly.GetName().Version!;

    /// <summary>The ID of an area's activity. The first areas have one each; all later ones share the last.</summary>
    public static int GetActivityId(int index) => Math.Min(index, LoopActivityIndex);
}
