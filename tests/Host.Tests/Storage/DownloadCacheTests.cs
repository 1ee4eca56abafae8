namespace Linxi.Host.Tests;

public sealed class DownloadCacheTests
{
    [Fact]
    public async Task It_can_be_cleared_while_a_download_writes_into_it()
    {
        using var save = new TempFolder();
        using var run = new HeadlessRun(HostRun.Options with { SaveFolder = save.Path });
        using var end = new CancellationTokenSource();
        string folder = DownloadCache.Folder;
        var download = Task.Run(() => Write(folder, end.Token));
        // Clears the cache until it meets a file that is being written.
        for (int i = 0; i < 500 && run.Warnings.Count == 0; i++)
            DownloadCache.Clear();
        end.Cancel();
        await download;
        DownloadCache.Clear();
        Assert.False(Directory.Exists(folder));
    }

    static void Write(string folder, CancellationToken end)
    {
        for (int part = 0; !end.IsCancellationRequested; part++)
        {
            try
            {
                Directory.CreateDirectory(Path.Combine(folder, $"{part % 100}"));
            }
            catch (IOException)
            {
                // The cache was cleared in between.
            }
        }
    }
}
