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

    Directory.CreateDirectory(options.Data);
    using var server = new GameServer(new(Path.Combine(options.Content, "server"))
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
    await using var web = WebServer.Over(server, options.Urls, limited: !options.NoLimits, options.Proxy);
    await web.StartAsync();
    Console.WriteLine($"Linxi's server listens on {string.Join(", ", web.Urls)}");
    await web.WaitForShutdownAsync();
    return 0;
}
catch (Exception stop) when (stop is WrongOption or WrongCalendar or IOException or FormatException
    or UnauthorizedAccessException or SocketException)
{
    Console.Error.WriteLine(stop is SocketException ? $"--urls: {stop.Message}." : stop.Message);
    return stop is WrongOption ? Refused : Failed;
}
