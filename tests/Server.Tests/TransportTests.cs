/*
 * Checks that the server replies alike when called directly and over HTTP, and that downloads and
 * advert links work over HTTP. The first test sends each row of RequestTable to a TestServer and a
 * HostedServer in the same order, so whatever earlier rows change, they change in both.
 */
using System.Text.RegularExpressions;

namespace Linxi.Server.Tests;

public sealed class TransportTests
{
    [Fact]
    public async Task Every_request_has_the_same_reply_built_in_and_over_HTTP()
    {
        using var builtIn = new TestServer();
        await using var hosted = await HostedServer.Start();
        foreach (var row in RequestTable.Rows)
        {
            var near = builtIn.Answer(row.Method, row.Target, row.Body, row.Claim, row.Language);
            var far = await hosted.Answer(row.Method, row.Target, row.Body, row.Claim, row.Language);

            string expected = $"{row.Target} {row.Body} {row.Status}: {row.Reply}";
            // Match gives back the pattern when the reply fits it, so the strings are equal;
            // otherwise the real reply appears in the failure.
            Assert.Equal(expected, $"{row.Target} {row.Body} {near.Status}: {Match(row.Reply, near.Text)}");
            Assert.Equal(expected, $"{row.Target} {row.Body} {far.Status}: {Match(row.Reply, far.Text)}");
            Assert.Equal(near.ContentType, far.ContentType);
        }
    }

    [Fact]
    public async Task Pictures_and_bundles_are_downloads()
    {
        await using var hosted = await HostedServer.Start();

        var picture = await hosted.Answer("GET", "/qhvcdn/img/street.png");
        Assert.Equal("image/png", picture.ContentType);
        Assert.Equal(File.ReadAllBytes(Path.Combine(TestServer.Content, "server/img/street.png")), picture.Body);

        var bundle = await hosted.Answer("GET", "/qhvcdn/AndroidNew/_scene1");
        using var zip = new System.IO.Compression.ZipArchive(new MemoryStream(bundle.Body));
        Assert.Equal(["1.xml"], zip.Entries.Select(entry => entry.FullName));
    }

    [Fact]
    public async Task Links_of_adverts_name_the_server_that_was_asked()
    {
        await using var hosted = await HostedServer.Start();
        var reply = await hosted.Answer("POST", "/ads-server/loadBannerads", "{}");
        // Captures only the path after the port, which is then requested from the same server.
        string link = Regex.Match(reply.Text, "\"iconLink\":\"http://127.0.0.1:\\d+([^\"]+)\"").Groups[1].Value;
        Assert.Equal(200, (await hosted.Answer("GET", link)).Status);
    }

    /// <summary>
    /// Each * stands for one or more word characters: "a*c" accepts "abc" but neither "ac" nor
    /// "a-c". A pattern without * leaves the reply as it is, for an exact comparison.
    /// </summary>
    static string Match(string pattern, string reply) =>
        pattern.Contains('*') && Regex.IsMatch(reply, $"^{Regex.Escape(pattern).Replace("\\*", "\\w+")}$") ? pattern : reply;
}
