namespace Linxi.Server.Tests;

public sealed class ServerProcessTests
{
    [Fact]
    public async Task A_server_that_is_killed_still_knows_what_it_has_paid()
    {
        using var folder = new TempFolder();
        for (int start = 0; start < 2; start++)
        {
            using var server = new ServerProcess(folder.Path);
            Assert.Equal("done", await Claim(server, "same"));
            Assert.StartsWith("error", await Claim(server, $"another-{start}"));
        }
    }

    static async Task<string> Claim(ServerProcess server, string id)
    {
        using var client = new HttpClient();
        client.DefaultRequestHeaders.Add("Claim", id);
        return await client.GetStringAsync(server.Url + TestServer.Address("i?k=dlyrwd", TestServer.Player));
    }
}
