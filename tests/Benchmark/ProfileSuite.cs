namespace Linxi.Benchmark;

sealed class ProfileSuite : ISuite
{
    public IEnumerable<Row> Measure()
    {
        yield return Row.Of("start a game, load all tables and make a profile", LoadTables, budget: 200, rounds: 20);

        using var folder = new TempFolder();
        using var run = new HeadlessRun(GameSetup.Options() with { SaveFolder = folder.Path });
        Profile.LoadAll();
        yield return Row.Of("a full save of the profile, up to the preferences", Profile.UpdateAll);
        yield return Row.Of("a full save of the profile, flushed to the disk", SaveAll, budget: 5, rounds: 100);
    }

    static void LoadTables()
    {
        using var run = new HeadlessRun(GameSetup.Options());
        Profile.LoadAll();
        StgDataMapResource.LoadAll();
        foreach (string gun in ProfileGunConfigs.allArray.Where(LocalBundleConfigs.IsLocalBundle))
            GunDataResources.GetGun(gun);
    }

    static void SaveAll()
    {
        Profile.UpdateAll();
        Preferences.Flush();
    }
}
