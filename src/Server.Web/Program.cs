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
    using var alone = options.Remove == null ? await Occupy(options.Data) : null;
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

// Two servers in a folder would delete each other's packed bundles. The system releases the lock whenever the process ends.
// After a restart, the old server may still be sending something.
static async Task<FileStream> Occupy(string folder)
{
    const int LockedOnLinux = 11, LockedOnMac = 35, LockedOnWindows = 32;
    string file = Path.Combine(folder, "server.lock");
    for (int seconds = 0; ; seconds++)
    {
        try
        {
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException fault) when ((fault.HResult & 0xFFFF) is LockedOnLinux or LockedOnMac or LockedOnWindows)
        {
            if (seconds > WebServer.SecondsToStop) throw new IOException($"{folder} is still in use.");
            if (seconds == 0) Console.Error.WriteLine($"Another server uses {folder}; waiting for it to end.");
        }
        await Task.Delay(TimeSpan.FromSeconds(1));
    }
}
