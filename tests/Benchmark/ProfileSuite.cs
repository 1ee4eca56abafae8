/*
 * Times the loading of tables and profile, the saving of a profile with and without the flush to
 * disk, and its encrypted backup. LoadTables starts and ends a game of its own in each round, and
 * is done before the game for the other measurements starts.
 */
namespace Linxi.Benchmark;

sealed class ProfileSuite : ISuite
{
    public IEnumerable<Measurement> Measure()
    {
        yield return Measurement.Of("start a game, load all tables and make a profile", LoadTables, budget: 200, iterations: 20);

        using var folder = new TempFolder();
        // Declared after the folder and so disposed of before it: the game ends while its save
        // folder still exists.
        using var run = new HeadlessRun(GameSetup.Options() with { SaveFolder = folder.Path });
        Profile.LoadAll();
        yield return Measurement.Of("a full save of the profile, up to the preferences", Profile.UpdateAll);
        yield return Measurement.Of("a full save of the profile, flushed to the disk", SaveAll, budget: 5, iterations: 100);

        // Sets the key that Encrypt relies on, so it must come first.
        CEncryptTool.SetupDes(ChinaConfigure.data.backupKey);
        yield return Measurement.Of("a backup of the profile, encrypted", () => Encrypt(), budget: 5);
        yield return new("the size of that backup", Encrypt().Length / 1024.0, null, 128, "KB");
    }

    static void LoadTables()
    {
        using var run = new HeadlessRun(GameSetup.Options());
        Profile.LoadAll();
        StgDataMapResource.LoadAll();
        foreach (string gun in ProfileGunConfigs.allArray.Where(LocalBundleConfigs.IsLocalBundle))
            GunDataResources.GetGun(gun);
    }

    static string Encrypt() => CEncryptTool.DESEncrypt(new ProfileAdapter().ToJsonString(), useHashing: false);

    static void SaveAll()
    {
        Profile.UpdateAll();
        Preferences.Flush();
    }
}
