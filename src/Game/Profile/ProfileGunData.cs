namespace Linxi.Game;

/// <summary>The player's state of one weapon: ownership, part levels, running upgrades and skins.</summary>
public sealed class ProfileGunData
{
    /// <summary>The bit of <see cref="textureState"/> that only a reward sets.</summary>
    public const int RewardSkin = 4;

    /// <summary>The bit of <see cref="textureState"/> that the third level of the body sets.</summary>
    public const int BodySkin = 2;

    /// <summary>The number of the best skin, which is also how many there are.</summary>
    public const int BestSkin = 3;

    public static readonly Dictionary<string, ProfileGunData> gunDatas = [];

    public bool isOwned;

    /// <summary>The level of each part, indexed by <see cref="GunAccessType"/>.</summary>
    public int[] levels = new int[GunLevels.LEVEL_NUM];

    /// <summary>
    /// The date (see <see cref="Clock.ToText"/>) at which each part's running upgrade started; empty without one.
    /// </summary>
    public string[] upgradeStartTimeStrs = ["", "", "", "", "", ""];

    /// <summary>Bit mask of the unlocked skins.</summary>
    public int textureState = 1;

    /// <summary>The skin in use, 1 to 3.</summary>
    public int textureLevel = 1;

    public static ProfileGunData GetGunData(string name) =>
        gunDatas.TryGetValue(name, out var known) ? known : gunDatas[name] = new ProfileGunData();

    public static void SetGunData(string name, ProfileGunData record) => gunDatas[name] = record;

    public static int GetScore(string name) => GetScore(name, GetGunData(name).levels);

    /// <summary>The weapon's power at these part levels; 0 without a stat sheet.</summary>
    public static int GetScore(string name, int[] gunDataLevels) =>
        GunDataResources.GetGun(name)?.GetTotalAccessory(gunDataLevels) is { } total
            ? GunScore.Of(name, total, gunDataLevels)
            : 0;

    public bool HasSkin(int skin) => skin is > 0 and <= BestSkin && (textureState & 1 << skin - 1) != 0;

    public bool IsUpgrading(int slot) => Clock.TryParse(upgradeStartTimeStrs[slot], out _);

    public DateTime UpgradeStartTime(int slot) => Clock.TryParse(upgradeStartTimeStrs[slot], out var start) ? start : Clock.Utc;

    public int UpgradePastSeconds(int slot) => (int)Math.Round((Clock.Utc - UpgradeStartTime(slot)).TotalSeconds);

    public bool IsAllMax() => levels.All(level => level >= GunLevels.MaxLevel);
}
