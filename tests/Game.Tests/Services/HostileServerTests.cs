/*
 * Plays the start of the game and its tutorial mission once for each Misdeed, and checks that the
 * mission is won, the player is paid and the stored notices remain. A session with the built-in
 * server comes first and gives the memory the others are measured against. Each session is two
 * runs on one save folder: the first fetches notices from the built-in server, the second meets
 * the handler under test. HostileServer picks status and body by its Misdeed, and ZeroStream
 * supplies the bodies that stall or flood.
 */
using System.Net;
using Linxi.Bot;
using Linxi.Desktop;

namespace Linxi.Game.Tests;

public sealed class HostileServerTests
{
    /// <summary>
    /// 20 MB in bytes. The 100 MB of Floods would exceed it if the game kept them.
    /// </summary>
    const int MaxGrowth = 20 << 20;

    [Fact]
    public void Whatever_a_server_does_the_first_session_is_played_paid_and_saved()
    {
        long friendly = PlayFirstSession(new BuiltInServer());
        foreach (var misdeed in Enum.GetValues<Misdeed>())
        {
            long memory = PlayFirstSession(new HostileServer(misdeed));
            Assert.True(memory < friendly + MaxGrowth, $"{misdeed}: {memory >> 20} MB instead of {friendly >> 20}");
        }
    }

    /// <returns>The memory in use after the mission.</returns>
    static long PlayFirstSession(HttpMessageHandler server)
    {
        using var save = new TempFolder();
        int notices;
        // This run ends with its block, before the second one opens the same folder.
        using (var run = Start(new BuiltInServer()))
        {
            run.Play(2);
            notices = NoticeDatas.dataList.Count;
            Assert.NotEqual(0, notices);
        }

        using (var run = Start(server))
        {
            run.Click("accept");
            run.Click("playButton");
            Assert.Equal(Verdict.Won, Trial.PlayLoading(run, "tutorial", 1, new BotOptions()).Verdict);
            Assert.True(Profile.Cash >= 1100);
            // A bad reply may add notices but must not remove those already stored.
            Assert.True(notices <= NoticeDatas.dataList.Count, "notices were lost");

            // At most a request for the time may still run.
            Assert.True(Scene.All<OneShotRequest>().Count <= 1, "a request never ended");
            Assert.Empty(Directory.GetFiles(save.Path, "*evil*", SearchOption.AllDirectories));
            // Measured while the run is still alive, so it covers what the game holds; the forced
            // collection leaves out garbage from the mission.
            return GC.GetTotalMemory(forceFullCollection: true);
        }

        HeadlessRun Start(HttpMessageHandler handler)
        {
            var run = new HeadlessRun(GameSetup.Options() with { WebHandler = handler, SaveFolder = save.Path });
            run.LoadScene(GameSetup.FirstScene);
            run.Step();
            return run;
        }
    }

    /// <summary>
    /// A value without an arm of its own in Status or Reply gets the default there: SendsNothing is
    /// an OK with an empty body.
    /// </summary>
    enum Misdeed { Hangs, Trickles, Cuts, Fails, Redirects, SendsPages, SendsNothing, SendsWrongShapes, Floods, SendsBadPictures }

    sealed class HostileServer(Misdeed misdeed) : HttpMessageHandler
    {
        /// <summary>
        /// The words huge and bomb matter, since Reply finds them in the address of the picture
        /// request. Notices 6 to 9 name no picture at all.
        /// </summary>
        const string Notices = """
            [{"id":1,"noticeImage":"../../evil.png"}, {"id":2,"noticeImage":"/tmp/evil.png"}, {"id":3,"noticeImage":"huge.png"},
             {"id":4,"noticeImage":"bomb.png"}, {"id":5,"noticeImage":"."}, {"id":6}, {"id":7}, {"id":8}, {"id":9}]
            """;

        /// <summary>
        /// The hanging task never completes and does not heed the cancellation, so the caller has
        /// to stop waiting by itself.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation) =>
            misdeed == Misdeed.Hangs
                ? new TaskCompletionSource<HttpResponseMessage>().Task
                : Task.FromResult(new HttpResponseMessage(Status) { Content = Reply(request.RequestUri!.AbsoluteUri) });

        HttpStatusCode Status => misdeed switch
        {
            Misdeed.Fails => HttpStatusCode.InternalServerError,
            Misdeed.Redirects => HttpStatusCode.Found,
            _ => HttpStatusCode.OK,
        };

        HttpContent Reply(string url)
        {
            // The arm for the notice list stands before those for its pictures. The huge picture
            // claims 900 million pixels; the bomb claims 9 by 9 but unpacks to 300 MB.
            HttpContent reply = misdeed switch
            {
                Misdeed.Trickles => new StreamContent(new ZeroStream(length: 10, hangs: true)),
                Misdeed.Floods => new StreamContent(new ZeroStream(length: 100 << 20, hangs: false)),
                Misdeed.SendsPages => new StringContent("<html><body>Log in</body></html>"),
                Misdeed.SendsWrongShapes => new StringContent("""{"id":[{}],"CASH0":{"x":null},"QQ":7}"""),
                Misdeed.SendsBadPictures when url.Contains("activity_str") => new StringContent(Notices),
                Misdeed.SendsBadPictures when url.Contains("huge") => new ByteArrayContent(HostilePng.Make(30_000, 30_000, 0)),
                Misdeed.SendsBadPictures when url.Contains("bomb") => new ByteArrayContent(HostilePng.Make(9, 9, 300 << 20)),
                _ => new StringContent(""),
            };
            // Announces 100 bytes over an empty body, so the reader finds the end too early.
            if (misdeed == Misdeed.Cuts) reply.Headers.ContentLength = 100;
            if (misdeed == Misdeed.Redirects) reply.Headers.Add("Content-Location", "https://example.com/");
            return reply;
        }
    }

    /// <summary>A stream of zeros that then ends, or hangs for ever.</summary>
    sealed class ZeroStream(long length, bool hangs) : Stream
    {
        long sent;

        public override bool CanRead => true;
        /// <summary>
        /// As the stream can't seek, StreamContent sends no length ahead, and the reader learns the
        /// size only by reading.
        /// </summary>
        public override bool CanSeek => false;
        public override bool CanWrite => false;
        public override long Length => throw new NotSupportedException();
        public override long Position { get => sent; set => throw new NotSupportedException(); }

        public override int Read(byte[] buffer, int offset, int count)
        {
            int part = (int)Math.Min(count, length - sent);
            sent += part;
            return part;
        }

        /// <summary>
        /// With length 10 and a buffer of 8 this returns 8, then 2. The next read returns 0, which
        /// ends the stream, or if it hangs, a task that never completes.
        /// </summary>
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellation = default)
        {
            int part = (int)Math.Min(buffer.Length, length - sent);
            buffer.Span[..part].Clear();
            sent += part;
            return part == 0 && hangs ? new(new TaskCompletionSource<int>().Task) : new(part);
        }

        public override void Flush() { }
        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
        public override void SetLength(long value) => throw new NotSupportedException();
        public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    }
}
