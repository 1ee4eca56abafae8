using Linxi.Desktop;
using Microsoft.Data.Sqlite;

namespace Linxi.Game.Tests;

public sealed class BuiltInServerTests : IDisposable
{
    const string Address = WebURLUtil.BuiltInServer + "/webcache/linxi/main/i?k=dlyrwd&para=player";

    readonly TempFolder save = new();
    readonly HeadlessRun run;

    public BuiltInServerTests() => run = new(GameSetup.Options() with { SaveFolder = save.Path });

    public void Dispose()
    {
        run.Dispose();
        save.Dispose();
    }

    static HttpClient Start(string claim) => new(new BuiltInServer()) { DefaultRequestHeaders = { { "Claim", claim } } };

    [Fact]
    public async Task A_database_that_is_locked_at_the_start_is_used_as_soon_as_it_is_free()
    {
        using (var client = Start("first"))
        {
            using (var intruder = new SqliteConnection($"Data Source={save["server.db"]};Pooling=false"))
            {
                intruder.Open();
                using var hold = intruder.BeginTransaction();
                await Assert.ThrowsAnyAsync<IOException>(() => client.GetStringAsync(Address));
            }
            Assert.Equal("done", await client.GetStringAsync(Address));
        }
        using var next = Start("second");
        Assert.StartsWith("error", await next.GetStringAsync(Address));
        Assert.Empty(run.Warnings);
    }

    [Fact]
    public async Task Without_a_place_for_its_database_it_answers_from_memory()
    {
        Directory.CreateDirectory(save["server.db"]);
        using var client = Start("first");
        Assert.Equal("done", await client.GetStringAsync(Address));
        Assert.Contains("memory", Assert.Single(run.Warnings));
    }
}
