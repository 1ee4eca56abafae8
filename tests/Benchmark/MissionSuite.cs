/*
 * Turns what the bot program prints into measurements: Measure runs it once, throws its error text
 * on a nonzero exit code, and reads the output line by line.
 */
using Linxi.Bot;

namespace Linxi.Benchmark;

/// <summary>The bot plays the most crowded mission with two weapons, in a separate process to measure its memory.</summary>
sealed class MissionSuite : ISuite
{
    static readonly Dictionary<string, double?> Budgets = new()
    {
        ["median frame"] = 1000 / 57.0,
        ["slowest frame of a hundred"] = 1000 / 30.0,
        ["mean render scale"] = 0.75,
        ["peak of memory"] = 400,
    };

    public IEnumerable<Measurement> Measure()
    {
        var run = ProgramRun.Of(typeof(Trial).Assembly, "Town_00_11", "--weapons", "AK47,M21", "--drawn", "60");
        if (run.ExitCode != 0) throw new InvalidOperationException(run.Errors);
        foreach (string line in run.Output.Split('\n', StringSplitOptions.TrimEntries))
        {
            // "median frame: 16.2 ms" gives the name, 16.2 and ms. A line of another shape, such
            // as an empty one, is skipped.
            if (line.Split(": ") is not [var name, var value] || value.Split(' ') is not [var amount, var unit]) continue;
            // A name without an entry gets null and is reported without a budget.
            double? budget = Budgets.GetValueOrDefault(name);
            yield return new($"a minute of the last mission: {name}", double.Parse(amount), Bytes: null, budget, unit)
            {
                IsMinimum = unit == "x",
            };
        }
    }
}
