using System.Diagnostics;

namespace Linxi.Server.Tests;

/// <summary>dotnet run -c Release --project tests/Server.Tests: how a hosted server bears a crowd.</summary>
static class LoadTest
{
    const int Clients = 64, Players = 10_000, Requests = 30_000, ReadsForEachWrite = 9;

    public static async Task Main()
    {
        string folder = Directory.CreateTempSubdirectory("linxi-").FullName;
        using (var server = new ServerProcess(folder, "--no-limits"))
        {
            using var client = new HttpClient { BaseAddress = new(server.Url) };
            string activity = (await Get(client, "q?k=activityInfo")).Trim('[', ']', '"');

            await AllClients(Players, async index =>
            {
                await Get(client, "i?k=cd", $"{activity}_player-{index}");
                await Post(client, "i?k=uldsc", $"{activity}_player-{index}", $"Player {index}:{index * 7919 % 5000}");
            });

            var times = new double[Requests];
            long start = Stopwatch.GetTimestamp();
            await AllClients(Requests, async index =>
            {
                string player = $"{activity}_player-{index * 31 % Players}";
                long sent = Stopwatch.GetTimestamp();
                await ((index % (ReadsForEachWrite + 1)) switch
                {
                    0 => Get(client, "i?k=cd", player),
                    1 or 2 => Get(client, "q?k=rk", activity),
                    3 or 4 or 5 => Get(client, "q?k=record", player),
                    6 => Get(client, "q?k=playerNum", "0"),
                    7 => Get(client, "q?k=lvldbmsg", "activity_str"),
                    _ => Get(client, "q?k=time"),
                });
                times[index] = Stopwatch.GetElapsedTime(sent).TotalMilliseconds;
            });
            double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;

            Array.Sort(times);
            Console.WriteLine($"{Clients} clients, {Players} players on one board, one write to {ReadsForEachWrite} reads");
            Console.WriteLine($"{Requests / seconds,8:0} requests a second (at least 1500)");
            Console.WriteLine($"{times[Requests * 99 / 100],8:0.0} ms for 99 in 100 (under 150)");
            Console.WriteLine($"{server.PeakMemory >> 20,8} MB at its peak (under 150)");
        }
        Directory.Delete(folder, recursive: true);
    }

    static Task AllClients(int count, Func<int, Task> work) => Parallel.ForAsync(0, count,
        new ParallelOptions { MaxDegreeOfParallelism = Clients }, async (index, _) => await work(index));

    static Task<string> Get(HttpClient client, string key, string parameter = "") =>
        client.GetStringAsync(TestServer.Address(key, parameter));

    static async Task Post(HttpClient client, string key, string parameter, string body)
    {
        using var response = await client.PostAsync(TestServer.Address(key, parameter), new StringContent(body));
        response.EnsureSuccessStatusCode();
    }
}
