/*
 * Puts a server process under the load of 64 clients at once and reports its throughput, its slow
 * requests and its peak of memory. MeasureCrowd first enters all players on the board, untimed,
 * and then sends the timed mix of requests. A request that fails throws, which ends the
 * measurement.
 */
using System.Diagnostics;
using Linxi.Server.Tests;

namespace Linxi.Benchmark;

/// <summary>A hosted server under the load of many players: one write to nine reads, with all of them on one board.</summary>
sealed class HostedServerSuite : ISuite
{
    const int Clients = 64, Players = 10_000, Requests = 30_000, ReadsForEachWrite = 9;

    /// <summary>
    /// Blocks until the whole run is over, so all three results arrive together.
    /// </summary>
    public IEnumerable<Measurement> Measure() => MeasureCrowd().GetAwaiter().GetResult();

    static async Task<Measurement[]> MeasureCrowd()
    {
        using var folder = new TempFolder();
        using var server = new ServerProcess(folder.Path, "--no-limits");
        using var client = new HttpClient { BaseAddress = new(server.Url) };
        // Strips the brackets and quotes of a JSON list with one string, leaving the bare name
        // that begins each player's key.
        string activity = (await Get(client, "q?k=activityInfo")).Trim('[', ']', '"');
        await AllClients(Players, async index =>
        {
            await Get(client, "i?k=cd", $"{activity}_player-{index}");
            // Spreads the scores over 0 to 4999: player 1 gets 7919 % 5000 = 2919.
            await Post(client, "i?k=uldsc", $"{activity}_player-{index}", $"Player {index}:{index * 7919 % 5000}");
        });

        var times = new double[Requests];
        long start = Stopwatch.GetTimestamp();
        await AllClients(Requests, async index =>
        {
            // 31 and 10,000 share no divisor, so any 10,000 requests in a row reach each player
            // once: request 1 asks for player 31, request 323 for player 13.
            string player = $"{activity}_player-{index * 31 % Players}";
            long sent = Stopwatch.GetTimestamp();
            // The last digit of the index chooses the request, so the mix is exact: of ten, one is
            // the write and nine are reads. The last arm takes 8 and 9.
            await ((index % (ReadsForEachWrite + 1)) switch
            {
                0 => Get(client, "i?k=cd", player),
                1 or 2 => Get(client, "q?k=rk", activity),
                3 or 4 or 5 => Get(client, "q?k=record", player),
                6 => Get(client, "q?k=playerNum", "0"),
                7 => Get(client, "q?k=lvldbmsg", "activity_str"),
                _ => Get(client, "q?k=time"),
            });
            // Each request writes to a slot of its own, so the parallel clients need no lock.
            times[index] = Stopwatch.GetElapsedTime(sent).TotalMilliseconds;
        });
        double total = Stopwatch.GetElapsedTime(start).TotalMilliseconds;

        Array.Sort(times);
        return
        [
            new($"{Clients} clients of a hosted server: 1500 requests", total * 1500 / Requests, null, 1000),
            new($"{Clients} clients of a hosted server: the slowest of a hundred", times[Requests * 99 / 100], null, 150),
            new($"{Clients} clients of a hosted server: its peak of memory", server.PeakMemory / 1e6, null, 150, "MB"),
        ];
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
