using System.IO.Enumeration;
using System.Text.Json;

namespace Linxi.Bot;

/// <summary>Runs many trials in parallel. A process can only run one game at a time, so each core gets a process.</summary>
static class ParallelRun
{
    /// <summary>The trials of this process.</summary>
    public static IEnumerable<(string Mission, int Seed)> Trials(BotOptions options)
    {
        var (number, of) = options.Share ?? (0, 1);
        return Missions(options)
            .SelectMany(mission => Enumerable.Range(options.Seed, options.Seeds).Select(seed => (mission, seed)))
            .Where((_, index) => index % of == number);
    }

    public static bool Run(string[] args, BotOptions options)
    {
        var trials = Trials(options).ToList();
        int processes = Math.Min(Environment.ProcessorCount, trials.Count);
        var workers = Enumerable.Range(0, processes)
            .Select(number => Program.Start([.. args, "--share", $"{number}", $"{processes}"]))
            .ToList();

        var outcomes = new List<Outcome>();
        foreach (var (index, (mission, seed)) in trials.Index())
        {
            // The remaining trials of a crashed process count as errors.
            var outcome = workers[index % processes].StandardOutput.ReadLine() is { } line
                ? JsonSerializer.Deserialize<Outcome>(line)!
                : new Outcome(mission, seed, Verdict.Error);
            Console.WriteLine(outcome);
            outcomes.Add(outcome);
        }
        workers.ForEach(worker => worker.WaitForExit());

        Balance.Print(outcomes);
        int Count(Verdict verdict) => outcomes.Count(outcome => outcome.Verdict == verdict);
        Console.WriteLine($"missions {trials.Count} won {Count(Verdict.Won)} lost {Count(Verdict.Lost)} "
            + $"hung {Count(Verdict.Hung)} errors {Count(Verdict.Error)}"
            + (options.PopIns ? $" pop-ins {outcomes.Sum(outcome => outcome.PopIns.Count)}" : ""));
        return trials.Count > 0 && outcomes.TrueForAll(outcome => outcome.IsSound);
    }

    static List<string> Missions(BotOptions options)
    {
        if (!options.Mission.Contains('*')) return [options.Mission];
        using var run = new HeadlessRun(GameSetup.Options());
        return [.. MissionChoice.All.Select(choice => choice.Name)
            .Where(name => FileSystemName.MatchesSimpleExpression(options.Mission, name))];
    }
}
