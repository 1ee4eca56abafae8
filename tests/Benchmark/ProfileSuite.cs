namespace Linxi.Benchmark;

sealed class ProfileSuite : ISuite
{
    public IEnumerable<Measurement> Measure()
    {
        yield return Measurement.Of("start a game, load all tables and make a profile", LoadTables, budget: 200, iterations: 20);

        using var folder = new TempFolder();
        using var run = new HeadlessRun(GameSetup.Options() with { SaveFolder = folder.Path });
        Profile.LoadAll();
        yield return Measurement.Of("a full save of the profile, up to the preferences", Profile.UpdateAll);
        yield return Measurement.Of("a full save of the profile, flushed to the disk", SaveAll, budget: 5, iterations: 100);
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
