using System.Diagnostics;

namespace Linxi.Benchmark;

/// <summary>The menu with one of the sample players.</summary>
static class MenuVisit
{
    public static HeadlessRun Begin(string player)
    {
        var run = new HeadlessRun(GameSetup.Options());
        SampleProfile.Take(player);
        run.LoadScene(MenuLoader.SceneName);
        run.Play(2);
        return run;
    }

    /// <summary>Opens a screen, and returns the milliseconds until it is there.</summary>
    public static double Open(HeadlessRun run, string route)
    {
        long start = Stopwatch.GetTimestamp();
        Menu.INSTANCE!.Go(route);
        run.Step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
