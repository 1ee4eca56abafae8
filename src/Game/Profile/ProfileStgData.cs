namespace Linxi.Game;

/// <summary>The player's progress on one map; the static fields hold the progress that belongs to no single map.</summary>
public sealed class ProfileStgData
{
    public const int totalBlock = Constants.MAP_NUMBER;
    public const int totalDlc = Constants.MAP_DLC;

    /// <summary>
    /// The number of maps with the last page, which has no missions yet. Its record is in every backup, but holds nothing.
    /// </summary>
    public const int totalMap = totalBlock + 1;

    /// <summary>The weapons lent for the daily challenge, in order.</summary>
    public static readonly string[] learnWeapons =
    [
        "AK47", "FN", "P90", "M4", "HK416", "M1911", "AUG", "SCAR", "SPAS12", "DE", "AUG",
        "M249", "KSG", "M92F", "SCAR", "M249", "KSG", "M249", "KSG", "SCAR", "M249",
    ];

    static readonly Dictionary<int, ProfileStgData> stgDatas = [];

    /// <summary>The furthest story map that is open.</summary>
    public static int currentBlock;
    public static int sniperMissionIndex;
    public static DateTime weaponLearnDate = new(1950, 1, 1);
    public static List<int> firstEnterList = [];
    public static List<int> firstPassList = [];
    public static bool missionMoneyEasyChecked, missionBossChecked, missionWeaponLearnChecked;
    public static bool missionActivityChecked, missionSniperChecked;

    /// <summary>Whether the menus show the downloadable maps. A mission started from there is one of theirs.</summary>
    public static bool isDlc;
    public static int selectedCurrentBlock, selectedCurrentDlc, selectedSniperMissionIndex;

    /// <summary>The map whose page is open in the menus.</summary>
    public static int SelectedMap
    {
        get => isDlc ? Constants.DLC_OFFSET + selectedCurrentDlc : selectedCurrentBlock;
        set
        {
            isDlc = value >= Constants.DLC_OFFSET;
            if (isDlc) selectedCurrentDlc = value - Constants.DLC_OFFSET;
            else selectedCurrentBlock = value;
        }
    }

    public int map;
    public bool isLocked = true;

    /// <summary>The index of the next mission of each kind.</summary>
    public int mainMissionIndex, moneyEasyMissionIndex, moneyHardMissionIndex, bossMissionIndex, weaponLearnMissionIndex;
    public int moneyResetMissionIndex = -1;
    public int moneyResetMissionCount;

    /// <summary>The missions selected in the menus. Not saved.</summary>
    public int selectedMainMissionIndex, selectedMoneyEasyMissionIndex, selectedMoneyHardMissionIndex;
    public int selectedBossMissionIndex, selectedWeaponLearnMissionIndex, selectedMissionType;

    public static ProfileStgData GetStgData(int map) =>
        stgDatas.TryGetValue(map, out var known) ? known : stgDatas[map] = new ProfileStgData { map = map };

    /// <summary>The ID of a story mission in saves and records.</summary>
    public static int Id(int map, int index) => 100 * map + index;

    public static void SetStgData(int map, ProfileStgData record)
    {
        SelectCurrentBlock();
        stgDatas[map] = record;
        record.map = map;
        record.ResetSelectedIndex();
    }

    public int GetIndex(CMissionName mName) => Enum.IsDefined(mName) ? Next(mName) : 0;

    public int GetSelectedIndex(CMissionName mName) => Enum.IsDefined(mName) ? Selected(mName) : 0;

    public void AddIndex(CMissionName mName, int add)
    {
        if (Enum.IsDefined(mName)) Next(mName) += add;
    }

    public void SetSelectedIndex(CMissionName mName, int index) => Selected(mName) = index;

    /// <summary>Selects the next mission of each kind; when all are done, the last, or of the money missions any.</summary>
    public void ResetSelectedIndex()
    {
        var catalogue = StgDataMapResource.INSTANCE;
        if (map >= catalogue.dataMap.Count) return;
        SelectCurrentBlock();
        foreach (var kind in Enum.GetValues<CMissionName>())
        {
            int count = catalogue.MissionLength(kind == CMissionName.Sniper ? 0 : map, kind);
            if (count <= 0) Selected(kind) = 0;
            else if (Next(kind) < count) Selected(kind) = Next(kind);
            else Selected(kind) = kind == CMissionName.MoneyEasy ? Rng.Saving.Range(0, count) : count - 1;
        }
    }

    static void SelectCurrentBlock() => selectedCurrentBlock = Math.Clamp(currentBlock, 0, totalBlock - 1);

    ref int Next(CMissionName kind)
    {
        switch (kind)
        {
            case CMissionName.MainLine: return ref mainMissionIndex;
            case CMissionName.MoneyEasy: return ref moneyEasyMissionIndex;
            case CMissionName.ACTIVITY: return ref moneyHardMissionIndex;
            case CMissionName.Boss: return ref bossMissionIndex;
            case CMissionName.WeaponLearn: return ref weaponLearnMissionIndex;
            default: return ref sniperMissionIndex;
        }
    }

    ref int Selected(CMissionName kind)
    {
        switch (kind)
        {
            case CMissionName.MainLine: return ref selectedMainMissionIndex;
            case CMissionName.MoneyEasy: return ref selectedMoneyEasyMissionIndex;
            case CMissionName.ACTIVITY: return ref selectedMoneyHardMissionIndex;
            case CMissionName.Boss: return ref selectedBossMissionIndex;
            case CMissionName.WeaponLearn: return ref selectedWeaponLearnMissionIndex;
            default: return ref selectedSniperMissionIndex;
        }
    }
}
