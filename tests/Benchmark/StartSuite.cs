/*
 * Times the start of the program as a process of its own up to a saved picture, then the building
 * of a mission without a window, and at last an idle step, once a mission has settled.
 */
using Linxi.Desktop;

namespace Linxi.Benchmark;

sealed class StartSuite : ISuite
{
    public IEnumerable<Measurement> Measure()
    {
        yield return Measurement.Of(
            "from the start of the program to its first frame", RenderFirstFrame, budget: 2000, iterations: 3);
        yield return Measurement.Of(
            "read and build a mission, without a window", () => new MissionRun().Dispose(), budget: 3000, iterations: 3);

        using var run = new MissionRun(beforeLoading: () => PrefabResources.Spawn("Main/Services"));
        run.Play(5);
        yield return Measurement.Of("a step of an idle mission, which may allocate nothing", Engine.Step);
    }

    static void RenderFirstFrame()
    {
        using var folder = new TempFolder();
        var run = ProgramRun.Of(typeof(CommandLine).Assembly, "--picture", folder["first.png"], "--after", "0");
        // Without this a start that fails early would count as a fast one.
        if (run.ExitCode != 0) throw new InvalidOperationException(run.Errors);
    }
}
