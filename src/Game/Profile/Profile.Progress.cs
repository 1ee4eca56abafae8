namespace Linxi.Game;

// Mission progress. The values themselves live in ProfileStgData.
public static partial class Profile
{
    static string CurrentBlockKey => SaveEntries.Key("blockcurrent");

    static int StoredCurrentBlock => CommonTools.ParseInt(SaveEntries.ReadText(CurrentBlockKey));

    static IEnumerable<int> SavedMaps =>
        Enumerable.Range(0, Constants.MAP_NUMBER).Concat(Enumerable.Range(Constants.DLC_OFFSET, Constants.MAP_DLC));

    public static void UpdateStg(int map)
    {
        Map(Writer, map, ProfileStgData.GetStgData(map));
        AcrossMaps(Writer);
    }

    public static void LoadStg(int map)
    {
        // First, because a map that was never saved is saved below, and these values with it.
        AcrossMaps(Reader);
        var progress = new ProfileStgData();
        bool wasSaved = Preferences.Get(MapKey(map, "isLocked"), "").Length > 0;
        if (wasSaved) Map(Reader, map, progress);
        ProfileStgData.SetStgData(map, progress);
        if (!wasSaved) UpdateStg(map);
    }

    public static void UpdateStgAll()
    {
        foreach (int map in SavedMaps)
            UpdateStg(map);
    }

    public static void LoadStgAll()
    {
        foreach (int map in SavedMaps)
            LoadStg(map);
    }

    public static void UpdateFirstEnter() => FirstEnter(Writer);

    public static void LoadFirstEnter() => FirstEnter(Reader);

    public static void UpdateFirstPass() => FirstPass(Writer);

    public static void LoadFirstPass() => FirstPass(Reader);

    static string MapKey(int map, string value) => SaveEntries.Key($"block{map}{value}");

    static void Map(SaveEntries save, int map, ProfileStgData progress)
    {
        save.DisguisedFlag(MapKey(map, "isLocked"), ref progress.isLocked, yes: "o", noPrefix: "i");
        save.Int(MapKey(map, "main"), ref progress.mainMissionIndex);
        save.Int(MapKey(map, "moneyEasy"), ref progress.moneyEasyMissionIndex);
        save.Int(MapKey(map, "moneyHard"), ref progress.moneyHardMissionIndex);
        save.Int(MapKey(map, "boss"), ref progress.bossMissionIndex);
        save.Int(MapKey(map, "weaponLearn"), ref progress.weaponLearnMissionIndex);
        save.Int(SaveEntries.Key($"ResetMissionIndex{map}"), ref progress.moneyResetMissionIndex, missing: -1);
        save.Int(SaveEntries.Key($"ResetMissionCount{map}"), ref progress.moneyResetMissionCount);
    }

    static void AcrossMaps(SaveEntries save)
    {
        save.Int(SaveEntries.Key("blocksniper"), ref ProfileStgData.sniperMissionIndex);
        save.Int(CurrentBlockKey, ref ProfileStgData.currentBlock);
        save.Date(SaveEntries.Key("weaponLearnDate"), ref ProfileStgData.weaponLearnDate);
    }

    static void FirstEnter(SaveEntries save) => save.Ids("Record_First_Enter", ref ProfileStgData.firstEnterList);

    static void FirstPass(SaveEntries save) => save.Ids("Record_First_Pass", ref ProfileStgData.firstPassList);
}
