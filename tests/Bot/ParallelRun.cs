using System.IO.Enumeration;
using System.Text.Json;

namespace Linxi.Bot;

/// <summary>Runs many trials in parallel. A process can only run one game at a time, so each core gets a process.</summary>
static class ParallelRun
{
    /// <summary>The trials of this process.</summary>
    public static IEnumerable<(string Mission, int Seed, string[] Weapons)> Trials(BotOptions options)
    {
        var (number, of) = options.Share ?? (0, 1);
        var trials =
            from mission in Missions(options)
            from weapons in mission.Loadouts
            from seed in Enumerable.Range(options.Seed, options.Seeds)
            select (mission.Name, seed, weapons);
        return trials.Where((_, index) => index % of == number);
    }

    public static bool Run(string[] args, BotOptions options)
    {
        var trials = Trials(options).ToList();
        int processes = Math.Min(Environment.ProcessorCount, trials.Count);
        var workers = Enumerable.Range(0, processes)
            .Select(number => Program.Start([.. args, "--share", $"{number}", $"{processes}"]))
            .ToList();

        var outcomes = new List<Outcome>();
        foreach (var (index, (mission, seed, _)) in trials.Index())
        {
            // The remaining trials of a crashed process count as errors.
            var outcome = workers[index % processes].StandardOutput.ReadLine() is { } line
                ? JsonSerializer.Deserialize<Outcome>(line)!
                : new Outcome(mission, seed, Verdict.Error);
            Console.WriteLine(outcome);
            outcomes.Add(outcome);
        }
        workers.ForEach(worker => worker.WaitForExit());

        Balance.Print(outcomes, options.AllWeapons);
        int Count(Verdict verdict) => outcomes.Count(outcome => outcome.Verdict == verdict);
        Console.WriteLine($"missions {trials.Count} won {Count(Verdict.Won)} lost {Count(Verdict.Lost)} "
            + $"hung {Count(Verdict.Hung)} errors {Count(Verdict.Error)}"
            + (options.PopIns ? $" pop-ins {outcomes.Sum(outcome => outcome.PopIns.Count)}" : ""));
        return trials.Count > 0 && outcomes.TrueForAll(outcome => outcome.IsSound);
    }

    /// <summary>The missions, each with the weapons to take along: more than once if it is to be played with all.</summary>
    static List<(string Name, string[][] Loadouts)> Missions(BotOptions options)
    {
        if (!options.Mission.Contains('*') && !options.AllWeapons) return [(options.Mission, [options.Weapons])];
        using var run = new HeadlessRun(GameSetup.Options());
        return [.. MissionChoice.All
            .Where(mission => FileSystemName.MatchesSimpleExpression(options.Mission, mission.Name))
            .Select(mission => (mission.Name, options.AllWeapons
                ? Loadout.AcceptedBy(mission).Select(gun => new[] { gun }).ToArray()
                : [options.Weapons]))];
    }
}
