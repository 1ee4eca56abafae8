/*
 * Measures the menu from its start, through the first opening of each route and the cost of single
 * pages, to what many page changes leave behind. Opening and AfterPageChanges work in a run that
 * their caller hands them; the other helpers begin and dispose their own, so that no figure starts
 * from the open screens of another. Compiled code does outlive a run, which is why a round of
 * openings can serve as a warm-up.
 */
using System.Diagnostics;

namespace Linxi.Benchmark;

/// <summary>The menu: how soon it is there, what its screens cost, and whether they leave anything behind.</summary>
sealed class MenuSuite : ISuite
{
    const int PageChanges = 500;
    const int FramesToSettle = 300;

    /// <summary>
    /// IsSubclassOf leaves out MenuPage itself and the screens that don't derive from it. The first
    /// entry is the page that AfterPageChanges visits last before the main page.
    /// </summary>
    static readonly string[] pages =
        [.. MenuScreens.ByRoute.Where(screen => screen.Value.IsSubclassOf(typeof(MenuPage))).Select(screen => screen.Key)];

    public IEnumerable<Measurement> Measure()
    {
        yield return new("from the first screen until the main page is seen", SecondsToMainPage(), null, 2, "s");

        // The first round also compiles the code.
        Openings();
        var (route, slowest) = Openings().MaxBy(opening => opening.Milliseconds);
        yield return new($"the first opening of the slowest screen, \"{route}\"", slowest, null, 50);

        using (var run = MenuVisit.Begin(SampleProfile.Midway))
            yield return Measurement.Of("a step of the main page at rest, which may allocate nothing", Engine.Step, budget: 0.5);
        yield return Frame("main");
        yield return Frame("loadout");
        yield return new("1280x720: from the click on Share until the menu is back", SharedPicture(), null, 150);

        foreach (var left in LeftBehind()) yield return left;
    }

    /// <summary>The time from the start to the main page for a returning player, in steps no shorter than on a display.</summary>
    static double SecondsToMainPage()
    {
        using var run = new HeadlessRun(GameSetup.Options());
        Profile.LoadAll();
        Profile.isUserLicensed = true;
        Profile.UpdateBase();
        RecordUtil.recordStart(0, 0);
        run.LoadScene(GameSetup.FirstScene);
        double seconds = 0;
        // An absent menu also keeps the loop going, as null is not a MenuMain. A loading screen
        // whose tweener is still at 1 counts as covering the page.
        while (Menu.INSTANCE?.Top is not MenuMain || Scene.All<LoadingScreen>().Exists(screen => screen.panelTweener.Value == 1))
        {
            long start = Stopwatch.GetTimestamp();
            run.Step();
            // A step that is faster than RealDelta counts as RealDelta. If that were 0.016 s, a
            // step of 0.004 s would add 0.016 and one of 0.050 s would add 0.050.
            seconds += Math.Max(Stopwatch.GetElapsedTime(start).TotalSeconds, Time.RealDelta);
        }
        return seconds;
    }

    static List<(string Route, double Milliseconds)> Openings()
    {
        using var run = MenuVisit.Begin(SampleProfile.Midway);
        return [.. MenuScreens.ByRoute.Keys.Select(route => (route, Opening(run, route)))];
    }

    static double Opening(HeadlessRun run, string route)
    {
        double milliseconds = MenuVisit.Open(run, route);
        run.Play(1);
        ScreenGallery.Close();
        run.Play(0.5f);
        return milliseconds;
    }

    static Measurement Frame(string page)
    {
        using var run = new HeadlessRun(GameSetup.Options());
        using var display = new Display();
        ScreenGallery.Open(page);
        display.Settle(FramesToSettle);
        return display.Measure($"the page \"{page}\"", Display.ThirtyFps);
    }

    /// <summary>The median time to share a picture. Its file is written later, on another thread.</summary>
    static double SharedPicture()
    {
        using var run = new HeadlessRun(GameSetup.Options());
        using var display = new Display();
        ScreenGallery.Open("loadout");
        display.Settle(FramesToSettle);

        var menu = Menu.INSTANCE!.uiCamera.Owner.Require<Camera>();
        var times = new double[9];
        foreach (ref double time in times.AsSpan())
        {
            long start = Stopwatch.GetTimestamp();
            MenuShare.Share(Profile.Gun1Name);
            // The frame comes before the test, because the camera may still be on right after
            // Share; testing first could end the wait at once.
            do display.Frame();
            while (!menu.On);
            time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // This is outside the measured time, but the next Share has to wait until the menu
            // takes touches again.
            while (!Menu.isTouchable)
                display.Frame();
        }
        // Index 9 / 2 = 4 is the fifth of nine sorted times, so a few slow ones don't shift the
        // result.
        return times.Order().ElementAt(times.Length / 2);
    }

    static IEnumerable<Measurement> LeftBehind()
    {
        using var run = MenuVisit.Begin(SampleProfile.Midway);
        // Each page is visited once first, so that what a page loads once and keeps is in both
        // counts and cancels out.
        var before = AfterPageChanges(run, pages.Length);
        var after = AfterPageChanges(run, PageChanges);
        string changes = $"that {PageChanges} page changes leave behind";
        yield return new($"components {changes}", after.Components - before.Components, null, 0, "");
        yield return new($"bundles {changes}", after.Bundles - before.Bundles, null, 0, "");
        yield return new($"memory {changes}", after.Memory - before.Memory, null, 5, "MB");
    }

    static (int Components, int Bundles, double Memory) AfterPageChanges(HeadlessRun run, int count)
    {
        // The changes always end on the same page, with the gems of the top bar at rest.
        for (int i = count - 1; i >= 0; i--)
        {
            Menu.INSTANCE!.Go(pages[i % pages.Length]);
            // A page without a turntable passes too, since null doesn't match the pattern.
            run.Until(() => Menu.isTouchable && MenuTurntable.Current is not { IsLoading: true });
        }
        Menu.INSTANCE!.Go("main");
        run.Play(1);
        run.Until(() => Scene.All<GoldBoomEffectItem>().TrueForAll(icon => !icon.Owner.ActiveInScene));
        // The lamps of the street flicker.
        int components = Scene.All<Component>().Count(component => component.Owner.GetAbove<MenuViews>() == null);
        return (components, Bundles.Loaded.Count, GC.GetTotalMemory(forceFullCollection: true) / 1e6);
    }
}
