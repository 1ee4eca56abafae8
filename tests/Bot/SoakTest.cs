using System.Diagnostics;

namespace Linxi.Bot;

/// <summary>A soak test: plays mission after mission in one game, by way of result and menu, and watches the memory.</summary>
static class SoakTest
{
    // For boxes such as that of a new level, which would stop the next mission.
    const float SecondsForNews = 2;

    /// <summary>The catalogue in a loop and in mixed order, or only the mission given on the command line.</summary>
    public static IEnumerable<MissionChoice> Missions(BotOptions options)
    {
        if (options.InARow == 0) return [MissionChoice.Named(options.Mission)];
        MissionChoice[] all = [.. MissionChoice.All];
        new Random(options.Seed).Shuffle(all);
        return Enumerable.Range(0, options.InARow).Select(index => all[index % all.Length]);
    }

    public static bool Run(BotOptions options)
    {
        using var run = new HeadlessRun(HeadlessGame.Options() with { Seed = options.Seed });
        run.LoadScene(MenuLoader.SceneName);
        run.Step();
        foreach (var (index, mission) in Missions(options).Index())
        {
            var (began, firstStep) = (Stopwatch.GetTimestamp(), Time.Steps);
            mission.Start(Loadout.For(mission, options.Seed + index, options));
            var outcome = Trial.PlayLoading(run, mission.Name, options.Seed + index, options);
            double stepTime = Stopwatch.GetElapsedTime(began).TotalMilliseconds / (Time.Steps - firstStep);
            if (!outcome.ReachedItsEnd) return false;

            Trial.ReturnToMenu(run);
            run.Play(SecondsForNews);
            new MenuUser(run).LeavePopups();
            var (heap, process) = (GC.GetTotalMemory(forceFullCollection: true) >> 20, Environment.WorkingSet >> 20);
            Console.WriteLine($"{outcome} step {stepTime:0.000} ms heap {heap} MB process {process} MB");
        }
        return true;
    }
}
