/*
 * Checks the log file that a run writes into its save folder, here a temporary one. Each test logs
 * inside a using block and reads the files only after the run has ended.
 */
namespace Linxi.Host.Tests;

public sealed class LogFileTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    HeadlessRun Start() => new(HostRun.Options with { SaveFolder = folder.Path }) { ExpectsErrors = true };

    string[] Written => File.ReadAllLines(folder[LogFile.Name]);

    [Fact]
    public void Repeated_lines_are_counted_and_an_exception_is_there_with_its_trace()
    {
        using (Start())
        {
            // The two texts alternate, so repeats have to be counted even when another line comes
            // between them. Of 100 equal lines the first is written out and the other 99 become
            // one line with their number.
            for (int i = 0; i < 100; i++)
            {
                Log.Warning("first");
                Log.Warning("second");
            }
            Log.Error(null, new InvalidOperationException("unexpected"));
        }
        Assert.Equal(["Warning: first", "(repeated 99 times) first"], Written.Where(line => line.Contains("first")).Select(Text));
        Assert.Contains("InvalidOperationException: unexpected", Written[^3]);

        // Cuts off what stands before the first space of a line.
        static string Text(string line) => line[(line.IndexOf(' ') + 1)..];
    }

    [Fact]
    public void Threads_that_log_at_the_same_time_fill_no_more_than_two_files_of_bounded_size()
    {
        // Makes over two million characters, from several threads at once. The old file must have
        // reached MaxLength, as a file is only put aside when full, and either may exceed it by a
        // tenth at most.
        using (Start())
            Parallel.For(0, 4000, line => Log.Info($"{line} {new string('x', 500)}"));
        Assert.InRange(new FileInfo(folder[LogFile.Name]).Length, 1, 1.1 * LogFile.MaxLength);
        Assert.InRange(new FileInfo(folder["game.old.log"]).Length, LogFile.MaxLength, 1.1 * LogFile.MaxLength);
    }
}
