/*
 * Measures the weapon screens in one headless run, so each figure builds on the state that the
 * ones before it left. Measure first times the upgrade screen at rest, then sends Choose through
 * the gun list, once for time and then for memory. The rows are yielded lazily, so the run stays
 * open until the caller has read the last one.
 */
namespace Linxi.Benchmark;

/// <summary>The arsenal: its screens at rest, and a walk through all weapons again and again.</summary>
sealed class ArsenalSuite : ISuite
{
    const int Rounds = 10;

    public IEnumerable<Measurement> Measure()
    {
        using var run = new HeadlessRun(GameSetup.Options());
        Profile.LoadAll();
        Constants.isTutorial = false;
        Profile.Grant("AK47,1");
        run.LoadScene(MenuLoader.SceneName);
        run.Play(1);
        Menu.INSTANCE!.Go("upgrade:AK47");
        run.Play(1);
        ((MenuUpgrade)Menu.INSTANCE.Top!).PartClick((int)GunAccessType.Clip);
        run.Play(3);
        yield return Measurement.Of("a step of the upgrade screen at rest, which may allocate nothing", Engine.Step, budget: 1);

        string[] guns = [.. Enumerable.Range(0, 5).SelectMany(ProfileGunConfigs.GetGunArray)];
        int next = 0;
        yield return Measurement.Of(
            "choosing another weapon, until it slides in",
            () => Choose(run, guns[next++ % guns.Length]), budget: 400, guns.Length);

        double first = MemoryAfter(run, guns);
        // The first round ran above and the last runs below, so this loop adds eight (2 to 9) to
        // make ten.
        for (int i = 2; i < Rounds; i++) MemoryAfter(run, guns);
        double growth = MemoryAfter(run, guns) - first;
        yield return new($"memory that {Rounds} rounds through {guns.Length} weapons add to the first", growth, null, 20, "MB");
        int loaded = Bundles.Loaded.Count(bundle => guns.Contains(bundle.Name, StringComparer.OrdinalIgnoreCase));
        yield return new("weapons that are still loaded then", loaded, null, 2, "");
    }

    static void Choose(HeadlessRun run, string gun)
    {
        Menu.INSTANCE!.Go($"gun:{gun}");
        // Waiting for the turntable puts the whole load into the measured time.
        run.Until(() => !MenuTurntable.Current!.IsLoading);
    }

    static double MemoryAfter(HeadlessRun run, string[] guns)
    {
        foreach (string gun in guns) Choose(run, gun);
        return GC.GetTotalMemory(forceFullCollection: true) / 1e6;
    }
}
