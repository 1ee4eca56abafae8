using Linxi.Bot;

namespace Linxi.Benchmark;

/// <summary>The bot plays the fullest mission with two weapons, in a process of its own so that the memory is all its.</summary>
sealed class MissionSuite : ISuite
{
    static readonly Dictionary<string, double?> Budgets = new() { ["median frame"] = 1000 / 30.0, ["peak of memory"] = 500 };

    public IEnumerable<Row> Measure()
    {
        var run = ProgramRun.Of(typeof(Trial).Assembly, "Town_00_11", "--weapons", "AK47,M21", "--drawn", "60");
        if (run.ExitCode != 0) throw new InvalidOperationException(run.Complaints);
        foreach (string line in run.Output.Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line.Split(": ") is not [var what, var figure] || figure.Split(' ') is not [var number, var unit]) continue;
            double? budget = Budgets.GetValueOrDefault(what);
            yield return new($"a minute of the last mission: {what}", double.Parse(number), Bytes: null, budget, unit);
        }
    }
}
