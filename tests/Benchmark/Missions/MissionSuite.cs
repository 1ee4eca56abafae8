using Linxi.Bot;

namespace Linxi.Benchmark;

/// <summary>The bot plays the most crowded mission with two weapons, in a separate process to measure its memory.</summary>
sealed class MissionSuite : ISuite
{
    // Rendering in software brings a compiler of 60 MB, and keeps the textures in memory that a graphics card would have.
    const double Memory = 450;

    static readonly Dictionary<string, double?> Budgets = new()
    {
        ["loading"] = 4000,
        ["median frame of loading"] = 20,
        ["slowest frame of loading"] = 100,
        ["back to the menu"] = 2500,
        ["slowest frame on the way back"] = 100,
        ["median frame"] = Display.SixtyFps,
        ["slowest frame of a hundred"] = Display.ThirtyFps,
        ["mean render scale"] = 0.75,
        ["peak of memory"] = Memory,
        ["memory at the end"] = Memory,
    };

    public IEnumerable<Measurement> Measure()
    {
        foreach (var row in Play("a minute of the last mission", "--drawn", "60")) yield return row;

        // Showing all weapons takes more memory than a mission, but none of it may stay.
        foreach (var row in Play("after all weapons were shown in the arsenal", "--drawn", "20", "--arsenal"))
            if (row.Name.EndsWith("memory at the end")) yield return row;
    }

    static IEnumerable<Measurement> Play(string what, params string[] options)
    {
        var run = ProgramRun.Of(typeof(Trial).Assembly, ["Town_00_11", "--weapons", "AK47,M21", .. options]);
        if (run.ExitCode != 0) throw new InvalidOperationException(run.Errors);
        foreach (string line in run.Output.Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line.Split(": ") is not [var name, var value] || value.Split(' ') is not [var amount, var unit]) continue;
            double? budget = Budgets.GetValueOrDefault(name);
            yield return new($"{what}: {name}", double.Parse(amount), Bytes: null, budget, unit)
            {
                IsMinimum = unit == "x",
            };
        }
    }
}
