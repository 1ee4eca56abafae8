/*
 * Loads pictures through WebImgRequest in a headless game whose handler returns one fixed file and
 * counts the requests. The tests compare that count with what lies on the disk, to tell a cached
 * picture from a fetched one and a refused name from a failed download. The Load helper steps the
 * game until the request has ended.
 */
using System.Net;

namespace Linxi.Game.Tests;

public sealed class PictureRequestTests : IDisposable
{
    static readonly string Pictures = Path.Combine(GameSetup.Options().ContentFolders[0], "server", "img");

    /// <summary>
    /// xUnit makes an instance of the class for each test case, so no case sees another's cache.
    /// </summary>
    readonly TempFolder save = new();

    public void Dispose() => save.Dispose();

    [Fact]
    public void A_picture_is_fetched_once_and_again_when_its_file_is_damaged()
    {
        var server = new PictureServer(File.ReadAllBytes(Path.Combine(Pictures, "duanwu.jpg")));
        using var run = Start(server);
        Assert.NotNull(Load(run, "duanwu.jpg").texture);
        Assert.NotNull(Load(run, "duanwu.jpg").texture);
        Assert.Equal(1, server.Requests);

        string file = Assert.Single(Directory.GetFiles(save.Path, "*.jpg", SearchOption.AllDirectories));
        // The file still begins like a picture, so its presence and its first bytes do not show
        // the damage. The third load fetches it anew and the fourth uses the new copy, hence two
        // requests.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..2000]);
        Assert.NotNull(Load(run, "duanwu.jpg").texture);
        Assert.NotNull(Load(run, "duanwu.jpg").texture);
        Assert.Equal(2, server.Requests);
    }

    [Theory]
    [InlineData("../preferences.sav")]
    [InlineData("/etc/passwd")]
    [InlineData("a/b.png")]
    [InlineData("")]
    public void A_name_that_is_a_path_is_never_asked_for(string name)
    {
        var server = new PictureServer([]);
        using var run = Start(server);
        Assert.NotEmpty(Load(run, name).error);
        Assert.Equal(0, server.Requests);
        Assert.False(Directory.Exists(WebURLUtil.CACHE_ROOT));
    }

    /// <summary>
    /// 30,000 by 10 is just 300,000 pixels, so a single side can be too large.
    /// </summary>
    [Theory]
    [InlineData(30_000, 10, 0, "too large")]
    [InlineData(10, 10, 30 << 20, "more than its size")]
    [InlineData(10, 10, 0, "PNG")]
    public void A_picture_that_would_fill_the_memory_or_is_broken_fails(int width, int height, int unpacked, string reason)
    {
        using var run = Start(new PictureServer(HostilePng.Make(width, height, unpacked)));
        Assert.Contains(reason, Load(run, "a.png").error);
        // A failed picture leaves no cache folder behind.
        Assert.False(Directory.Exists(WebURLUtil.CACHE_ROOT));
    }

    HeadlessRun Start(PictureServer server) => new(GameSetup.Options() with { WebHandler = server, SaveFolder = save.Path });

    static WebImgRequest Load(HeadlessRun run, string name)
    {
        WebImgRequest? ended = null;
        WebImgRequest.Request(name, End, End);
        run.Until(() => ended != null);
        // Two more steps give a second callback the time to come and meet the Assert.Null in End.
        run.Step(2);
        return ended!;

        void End(WebImgRequest request)
        {
            Assert.Null(ended);
            ended = request;
        }
    }

    sealed class PictureServer(byte[] file) : HttpMessageHandler
    {
        public int Requests { get; private set; }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
        {
            Requests++;
            return Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new ByteArrayContent(file) });
        }
    }
}
