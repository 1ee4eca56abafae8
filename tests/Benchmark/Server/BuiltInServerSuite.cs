/*
 * Compares the game with the built-in server to the game with Silence, which fails each request.
 * Memory is compared within this process and start time in fresh processes, while LoadStartData
 * times the requests themselves.
 */
using Linxi.Bot;
using Linxi.Desktop;

namespace Linxi.Benchmark;

/// <summary>The cost of the built-in server for a player.</summary>
sealed class BuiltInServerSuite : ISuite
{
    const int Starts = 9;

    public IEnumerable<Measurement> Measure()
    {
        long before = MemoryAfterStart(new Silence()), added = MemoryAfterStart(new BuiltInServer()) - before;
        yield return new("memory that the built-in server adds", added / 1e6, Bytes: null, Budget: 20, "MB");
        yield return Measurement.Of("all that the start asks the built-in server for", LoadStartData, budget: 1000,
            iterations: 20);

        // Each difference comes from two starts in direct succession, so that slow changes in the
        // machine's load largely cancel out. Of nine sorted values, index 4 is the median.
        double[] times =
            [.. Enumerable.Range(0, Starts).Select(_ => FreshStart.Measure(hasServer: true) - FreshStart.Measure(hasServer: false)).Order()];
        yield return new("time that the built-in server adds to the start", times[Starts / 2], Bytes: null, Budget: 50);
    }

    static long MemoryAfterStart(HttpMessageHandler server)
    {
        using var run = new HeadlessRun(GameSetup.Options() with { WebHandler = server });
        run.LoadScene(GameSetup.FirstScene);
        run.Play(5);
        // Collects garbage first, as the working set is that of the whole process.
        GC.Collect();
        return Environment.WorkingSet;
    }

    static void LoadStartData()
    {
        using var run = new HeadlessRun(HeadlessGame.Options());
        run.LoadScene(GameSetup.FirstScene);
        run.Until(() => NoticeController.isWebTextLoaded && NoticeDatas.isLoaded);
    }
}
