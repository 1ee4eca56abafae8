using System.Net.Sockets;
using Linxi.Server;
using Linxi.Server.Web;
using Microsoft.Extensions.Hosting;

const int Failed = 1, Refused = 2;

try
{
    var options = HostingOptions.Read(args);
    if (options.ShowHelp)
    {
        Console.WriteLine(HostingOptions.Help);
        return 0;
    }

    string calendar = Path.Combine(options.Content, "server");
    if (!Directory.Exists(calendar)) throw new WrongOption($"--content takes the game's content, but there is no {calendar}.");
    Directory.CreateDirectory(options.Data);
    using var server = new GameServer(new(calendar)
    {
        Database = Path.Combine(options.Data, "server.db"),
        Bundles = Path.Combine(options.Content, "bundles"),
        OperatorCodes = options.OperatorCodes,
        TakesEarlyScores = options.NoLimits,
        Log = Console.Error.WriteLine,
    });
    if (options.Remove is { } name)
    {
        Console.WriteLine($"Removed {server.RemoveFromBoards(name)} rows");
        return 0;
    }
    if (server.Mistakes.Count > 0)
    {
        Console.Error.WriteLine(string.Join('\n', server.Mistakes));
        return Failed;
    }
    await using var web = WebServer.Over(server, options.Urls, limited: !options.NoLimits, options.Proxy);
    await web.StartAsync();
    Console.WriteLine($"Linxi's server listens on {string.Join(", ", web.Urls)}");
    await web.WaitForShutdownAsync();
    return 0;
}
catch (Exception stop) when (stop is WrongOption or IOException or FormatException
    or UnauthorizedAccessException or SocketException)
{
    Console.Error.WriteLine(stop is SocketException ? $"--urls: {stop.Message}." : stop.Message);
    return stop is WrongOption ? Refused : Failed;
}
