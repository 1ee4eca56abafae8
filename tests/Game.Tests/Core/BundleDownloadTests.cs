/*
 * Downloads bundles through a replaced web handler and checks what reaches the game and what stays
 * on disk. Start opens a headless game on the save folder, which outlives that game, so a test can
 * open several in turn to see what the cache keeps. StartWithBundles serves the second folder,
 * whose files a test may change between runs. Load starts the loaders and collects a text or an
 * error for each.
 */
using System.IO.Compression;
using System.IO.Pipelines;
using Linxi.Desktop;

namespace Linxi.Game.Tests;

public sealed class BundleDownloadTests : IDisposable
{
    const string Name = "act/far";

    readonly TempFolder save = new(), bundles = new();

    public void Dispose()
    {
        save.Dispose();
        bundles.Dispose();
    }

    HeadlessRun Start(HttpMessageHandler server) => new(GameSetup.Options() with { WebHandler = server, SaveFolder = save.Path });

    HeadlessRun StartWithBundles() => Start(new BuiltInServer { Bundles = bundles.Path });

    /// <summary>
    /// Returns one entry for each loader, the text of the bundle or the error. Reading on for 3
    /// seconds after the last one arrives would reveal a callback that comes twice.
    /// </summary>
    static List<string> Load(HeadlessRun run, int loaders = 1)
    {
        var ends = new List<string>();
        for (int i = 0; i < loaders; i++)
        {
            var loader = AssetBundleLoader.GetLoader(Name);
            loader.loadEnd = done => ends.Add(done.bundle!.Get<TextAsset>("Test")!.Text);
            loader.loadFailed = failed => ends.Add(failed.loadError);
            loader.Load();
        }
        run.Until(() => ends.Count == loaders);
        run.Play(3);
        Assert.Equal(loaders, ends.Count);
        return ends;
    }

    [Fact]
    public void A_mission_from_the_server_plays_like_one_that_ships_and_again_without_the_server()
    {
        bundles.Write("ACT/Far/Test.xml", Script.Whole(Script.LongWait));
        // The second server answers with 500 instead of a bundle, so the second round can succeed
        // only from the cache that the first one left.
        HttpMessageHandler[] servers = [new BuiltInServer { Bundles = bundles.Path }, new ScriptedServer(_ => "500")];
        foreach (var server in servers)
        {
            using var run = Start(server);
            Profile.LoadAll();
            // False in the first round and true in the second.
            Assert.Equal(server is ScriptedServer, AssetBundleLoader.IsCached(Name));
            new MissionRequest(new StgDataConfigure { configureName = "Test" }) { ScriptBundle = "ACT/Far" }.Start();
            run.Until(() => HeroController.INSTANCE != null);
            Assert.Empty(run.Warnings);
        }
    }

    [Fact]
    public void All_who_wait_for_a_bundle_get_it_and_a_damaged_or_emptied_cache_fetches_it_again()
    {
        bundles.Write($"{Name}/Test.txt", "old");
        using (var run = StartWithBundles()) Assert.Equal(["old", "old"], Load(run, loaders: 2));

        bundles.Write($"{Name}/Test.txt", "new");
        // The server already has the new text, but an intact cached copy is used without regard to
        // that.
        using (var run = StartWithBundles()) Assert.Equal(["old"], Load(run));
        string cached = Assert.Single(Directory.GetFiles(save.Path, "Test.txt", SearchOption.AllDirectories));
        // The text odd is as long as old, so the damage shows in the content and not in the size
        // of the file.
        File.WriteAllText(cached, "odd");
        using (var run = StartWithBundles())
        {
            Assert.Equal(["new"], Load(run));
            // The bundle in memory is released first, so that the next load cannot be served from
            // there once the disk cache is empty.
            AssetBundleStorer.ReleaseAll();
            DownloadCache.Clear();
            Assert.False(AssetBundleLoader.IsCached(Name));
            Assert.Equal(["new"], Load(run));
        }
    }

    /// <summary>
    /// The first three rows try names that lead out of the folder, one with backslashes. The fourth
    /// unpacks to 600 megabytes of zeros, which compress to very little. Null sends no bytes, which
    /// is no zip, and its reason is part of the message of the .NET zip reader.
    /// </summary>
    [Theory]
    [InlineData("../../evil.txt", 0, "forbidden name")]
    [InlineData("/tmp/evil.txt", 0, "forbidden name")]
    [InlineData("a\\..\\evil.txt", 0, "forbidden name")]
    [InlineData("Test.txt", 600, "too large")]
    [InlineData(null, 0, "Central Directory")]
    public void A_hostile_zip_writes_nothing_outside_its_folder_and_is_not_kept(string? entry, int megabytes, string reason)
    {
        using var zip = new MemoryStream();
        if (entry != null)
        {
            // A ZipArchive writes its directory when it is disposed, so this block must end before
            // the bytes are taken below.
            using var archive = new ZipArchive(zip, ZipArchiveMode.Create, leaveOpen: true);
            using var content = archive.CreateEntry(entry, CompressionLevel.Fastest).Open();
            for (int i = 0; i < megabytes; i++) content.Write(new byte[1 << 20]);
        }
        using var run = Start(new FileServer(new ByteArrayContent(zip.ToArray())));
        Assert.Contains(reason, Assert.Single(Load(run)));
        Assert.False(AssetBundleLoader.IsCached(Name));
        // The whole save folder is searched, because neither a half-unpacked file nor the
        // downloaded zip may remain.
        var left = Directory.GetFiles(save.Path, "*", SearchOption.AllDirectories).Select(Path.GetFileName);
        Assert.DoesNotContain(left, name => name!.Contains("evil") || name.Contains("Test") || name.EndsWith(".zip"));
    }

    [Fact]
    public void A_download_tells_its_progress_and_fails_after_a_silence()
    {
        // With the inline scheduler the waiting reader goes on during the write itself, not later
        // on the thread pool, so the bytes can be counted one step afterwards.
        var line = new Pipe(new(readerScheduler: PipeScheduler.Inline));
        var file = new StreamContent(line.Reader.AsStream());
        // The announced length is what progress is measured against: 250 of 1000 bytes are 0.25.
        file.Headers.ContentLength = 1000;
        using var run = Start(new FileServer(file));
        var progress = new List<float>();
        var loader = AssetBundleLoader.GetLoader(Name);
        loader.loadRoutine = (_, part) => progress.Add(part);
        loader.Load();
        run.Step(3);
        _ = line.Writer.WriteAsync(new byte[250]);
        run.Step();
        Assert.Equal(0.25f, progress[^1]);

        // The silence is counted from the last bytes. It is borne for 14 seconds and has become a
        // timeout by 16.
        run.Play(14);
        Assert.False(loader.isDone);
        run.Play(2);
        Assert.EndsWith(WebRequest.TimeoutError, loader.loadError);
    }

    /// <summary>
    /// Answers any request with the same content and the default status of 200.
    /// </summary>
    sealed class FileServer(HttpContent file) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation) =>
            Task.FromResult(new HttpResponseMessage { Content = file });
    }
}
