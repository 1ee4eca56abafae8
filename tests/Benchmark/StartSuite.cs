using Linxi.Desktop;

namespace Linxi.Benchmark;

sealed class StartSuite : ISuite
{
    public IEnumerable<Row> Measure()
    {
        yield return Row.Of("from the start of the program to its first picture", TakeFirstPicture, budget: 2000, rounds: 3);
        yield return Row.Of("read and build a mission, without a window", () => new MissionRun().Dispose(), 3000, rounds: 3);

        using var run = new MissionRun();
        run.Play(5);
        yield return Row.Of("a step of a mission at rest, which may leave no garbage", Engine.Step);
    }

    static void TakeFirstPicture()
    {
        using var folder = new TempFolder();
        var run = ProgramRun.Of(typeof(CommandLine).Assembly, "--picture", folder["first.png"], "--after", "0");
        if (run.ExitCode != 0) throw new InvalidOperationException(run.Complaints);
    }
}
