/*
 * Measures the shop's opening time, step cost and memory, then starts a mission in the same run to
 * see which pictures are still alive. Open begins a run with a new player at a given route, and
 * Opening uses it to time the shop from the main page. The shop pages have to be drawn before the
 * mission starts, or there would be no pictures to let go.
 */
using System.Runtime.CompilerServices;

namespace Linxi.Benchmark;

/// <summary>The shop: how soon it is there, and that its many pictures stay small and leave with the menu.</summary>
sealed class ShopSuite : ISuite
{
    const double MostMemory = 40;
    const int FramesToDraw = 120;

    static readonly string[] pages = ["shop:cash", "shop:gold", "shop:package"];

    public IEnumerable<Measurement> Measure()
    {
        // The first opening also compiles the code.
        Opening();
        yield return new("the first opening of the shop with all offers", Opening(), null, 100);

        using (Open("shop:package"))
            yield return Measurement.Of("a step of the open shop", Engine.Step, budget: 1);

        using var run = Open("main");
        using var display = new Display();
        display.Settle(FramesToDraw);
        // The main page has been drawn by now, so the difference leaves out what the menu itself
        // takes.
        double before = Environment.WorkingSet;
        foreach (string page in pages)
        {
            Menu.INSTANCE!.Go(page);
            display.Settle(FramesToDraw);
        }
        yield return new("memory that the pictures of the shop add", (Environment.WorkingSet - before) / 1e6, null, MostMemory,
            "MB");

        // The list holds weak references only, so it doesn't keep the textures alive through the
        // collection below.
        var pictures = Pictures();
        MissionChoice.Named("Town_00_03").Start(["M629"]);
        while (HeroController.INSTANCE is not { IsPlaying: true } || Graphics.Cover != null) display.Frame();
        GC.Collect();
        yield return new("pictures of the shop that a mission keeps", pictures.Count(picture => picture.TryGetTarget(out _)),
            null, 0, "");
    }

    static HeadlessRun Open(string route)
    {
        var run = MenuVisit.Begin(SampleProfile.New);
        Menu.INSTANCE!.Go(route);
        run.Play(1);
        return run;
    }

    static double Opening()
    {
        using var run = Open("main");
        return MenuVisit.Open(run, "shop:package");
    }

    /// <summary>
    /// If this were inlined, strong references to the textures could live on in the frame of
    /// Measure and be counted as kept.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static List<WeakReference<Texture>> Pictures() =>
        [.. StoreEntry.All.Select(entry => new WeakReference<Texture>(Assets.Get<Texture>(entry.Picture)!))];
}
