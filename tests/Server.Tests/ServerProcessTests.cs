/*
 * Runs the server as a process of its own and checks what shows only there: payments that outlast
 * a kill, the lock on a data folder, refusals to start, memory under slow readers and broken
 * uploads. These tests create the temporary folder before the process, so the reverse order of
 * disposal kills the process before its folder is disposed. Two other tests start nothing and call
 * HostingOptions.Read directly.
 */
using System.Net.Sockets;
using Linxi.Server.Web;

namespace Linxi.Server.Tests;

public sealed class ServerProcessTests
{
    [Fact]
    public async Task A_server_that_is_killed_still_knows_what_it_has_paid()
    {
        // One folder serves both rounds, so the second server starts on what the first left behind
        // when Dispose killed it.
        using var folder = new TempFolder();
        for (int start = 0; start < 2; start++)
        {
            using var server = new ServerProcess(folder.Path);
            // The same id is answered "done" again after the restart, while a new id is refused
            // because the reward has been paid.
            Assert.Equal("done", await Claim(server, "same"));
            Assert.StartsWith("error", await Claim(server, $"another-{start}"));
        }
    }

    [Fact]
    public void A_second_server_in_a_folder_waits_for_the_end_of_the_first_but_a_name_can_be_removed_meanwhile()
    {
        using var folder = new TempFolder();
        using var first = new ServerProcess(folder.Path);
        Assert.StartsWith("Linxi's server listens", first.Greeting);
        // Runs while the first server still holds the folder; a new folder has no rows for Ann,
        // hence the 0.
        using (var removal = new ServerProcess(folder.Path, "--remove", "Ann")) Assert.Equal("Removed 0 rows", removal.Greeting);
        using var second = new ServerProcess(folder.Path);
        // Reading this line blocks until the second server complains. Only then may the first be
        // killed, or the second could find the folder free and never complain.
        Assert.Equal($"Another server uses {folder.Path}; waiting for it to end.", second.Complaint);
        first.KillAndReadLog();
        Assert.StartsWith("Linxi's server listens", second.Greeting);
    }

    /// <summary>Nobody can open a socket as a file, while permissions and read-only folders don't stop every user.</summary>
    [Fact]
    public void A_folder_that_cannot_be_locked_is_not_blamed_on_another_server()
    {
        using var folder = new TempFolder();
        using var socket = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        // Binding creates server.lock as a socket, so it must come before the server starts.
        socket.Bind(new UnixDomainSocketEndPoint(folder["server.lock"]));
        using var server = new ServerProcess(folder.Path);
        Assert.Contains("server.lock", server.Complaint);
        Assert.Equal("", server.Greeting);
    }

    [Fact]
    public void A_mistake_in_the_calendar_refuses_the_start()
    {
        using var folder = new TempFolder();
        folder.Write("server/news.json", "[");
        // ServerProcess already passes a --content of its own; this one comes later among the
        // arguments and has to prevail.
        using var server = new ServerProcess(folder.Path, "--content", folder.Path);
        Assert.Equal("", server.Greeting);
        Assert.StartsWith("switches.json: ", server.Complaint);
    }

    /// <summary>The readers ask for a large file and never take it.</summary>
    [Theory]
    [InlineData("AndroidNew/large", "--no-limits", 40)]
    [InlineData("AndroidNew/large", "--operator-codes", 4)]
    [InlineData("img/large.png", "--no-limits", 40)]
    public async Task Slow_readers_neither_fill_the_memory_nor_keep_others_waiting(string file, string option, int served)
    {
        // 20 << 20 is 20,971,520 bytes. Forty whole copies would take 800 MiB, far above the 250
        // MiB allowed at the end.
        const int Size = 20 << 20, Readers = 40;
        using var content = new TempFolder();
        // File.WriteAllBytes makes no missing folders, so these empty files come first.
        content.Write("bundles/large/noise", "");
        content.Write("server/img/large.png", "");
        byte[] noise = new byte[Size];
        // Random bytes hardly shrink when zipped, so the bundle stays large too; the fixed seed
        // repeats them in each run.
        new Random(1).NextBytes(noise);
        foreach (string large in new[] { "bundles/large/noise", "server/img/large.png" })
            File.WriteAllBytes(content[large], noise);
        foreach (string calendar in Directory.GetFiles(Path.Combine(TestServer.Content, "server")))
            content.Write($"server/{Path.GetFileName(calendar)}", File.ReadAllText(calendar));

        using var data = new TempFolder();
        using var server = new ServerProcess(data.Path, "--content", content.Path, option);
        // ToList opens all forty connections now; a lazy sequence would open new ones in each loop
        // below.
        var readers = Enumerable.Range(0, Readers)
            .Select(_ => server.Connect($"GET /qhvcdn/{file} HTTP/1.1\r\nHost: linxi.test\r\n\r\n")).ToList();
        int answered = 0;
        foreach (var reader in readers)
        {
            // Twelve bytes end at the last digit of the status: 200 counts, 503 would not. The
            // rest stays unread, which keeps the reader slow.
            byte[] status = new byte["HTTP/1.1 200".Length];
            await reader.GetStream().ReadExactlyAsync(status);
            if (status[^1] == '0') answered++;
        }
        Assert.Equal(served, answered);

        // The readers are still connected here, so a server held up by them would run into this
        // timeout.
        using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(20) };
        Assert.NotEmpty(await client.GetStringAsync(server.Url + TestServer.Address("q?k=time")));
        foreach (var reader in readers) reader.Dispose();
        Assert.InRange(server.PeakMemory, 0, 250 << 20);
    }

    [Theory]
    [InlineData("--urls", "https://0.0.0.0:443", "proxy")]
    [InlineData("--urls", "http://0.0.0.0:99999")]
    [InlineData("--urls", "ftp://127.0.0.1")]
    [InlineData("--urls", "http://127.0.0.1:5080/game")]
    [InlineData("--urls", "http://linxi.test:5080")]
    [InlineData("--urls", "http://localhost:0")]
    [InlineData("--proxy", "1.2.3")]
    public void An_address_that_cannot_be_used_is_explained_in_a_sentence(string option, string address, string? hint = null)
    {
        // Without a hint, the message must name the option itself, such as "--urls".
        var refusal = Assert.Throws<WrongOption>(() => HostingOptions.Read(["--data", "x", option, address]));
        Assert.Contains(hint ?? option, refusal.Message);
    }

    [Fact]
    public void Any_name_can_be_taken_off_the_boards()
    {
        // Whatever follows --remove is taken as the name, even if it looks like an option or is
        // empty; only a missing value is refused.
        Assert.Equal("--king", HostingOptions.Read(["--data", "x", "--remove", "--king"]).Remove);
        Assert.Equal("", HostingOptions.Read(["--data", "x", "--remove", ""]).Remove);
        Assert.Throws<WrongOption>(() => HostingOptions.Read(["--data", "x", "--remove"]));
    }

    [Fact]
    public async Task An_upload_that_makes_no_sense_or_breaks_off_is_no_fault_of_the_server()
    {
        const string Head = "POST /webcache/linxi/main/i?k=test HTTP/1.1\r\nHost: linxi.test\r\n";
        using var folder = new TempFolder();
        using var server = new ServerProcess(folder.Path);
        const string Chunks = $"{Head}Transfer-Encoding: chunked\r\n\r\n";
        // Chunk sizes are hexadecimal: "zz" is no number, and nine digits f make 68,719,476,735,
        // too much for 32 bits.
        foreach (string size in new[] { "zz", "fffffffff" })
        {
            using var client = server.Connect($"{Chunks}{size}\r\n");
            Assert.StartsWith("HTTP/1.1 400", await new StreamReader(client.GetStream()).ReadLineAsync());
        }
        // Both parts promise more than the three bytes they send: 100 by length, and ff, which is
        // 255, by chunk.
        foreach (string part in new[] { $"{Head}Content-Length: 100\r\n\r\nabc", $"{Chunks}ff\r\nabc" })
            foreach (bool isReset in new[] { false, true })
            {
                using var client = server.Connect(part);
                await Task.Delay(200);
                // Lingering for zero seconds turns the close into a reset instead of an orderly
                // end.
                if (isReset) client.LingerState = new(enable: true, seconds: 0);
            }
        using (var client = new HttpClient())
            Assert.NotEmpty(await client.GetStringAsync(server.Url + TestServer.Address("q?k=time")));
        await Task.Delay(300);
        // Url has already consumed the greeting, so anything left in the output would be a logged
        // fault.
        Assert.Equal("", server.KillAndReadLog());
    }

    /// <summary>
    /// The id travels in the Claim header. GetStringAsync throws on a failure status, so even an
    /// "error" reply must arrive with a successful one.
    /// </summary>
    static async Task<string> Claim(ServerProcess server, string id)
    {
        using var client = new HttpClient();
        client.DefaultRequestHeaders.Add("Claim", id);
        return await client.GetStringAsync(server.Url + TestServer.Address("i?k=dlyrwd", TestServer.Player));
    }
}
