using System.Diagnostics;
using System.Net.Sockets;
using System.Text;
using Linxi.Server.Web;

namespace Linxi.Server.Tests;

/// <summary>The program that ./serve starts, as a process of its own on the activities of these tests.</summary>
sealed class ServerProcess : IDisposable
{
    readonly Process process;

    public ServerProcess(string data, params string[] options)
    {
        var command = new ProcessStartInfo("dotnet",
        [
            typeof(WebServer).Assembly.Location, "--data", data, "--content", TestServer.Content, "--urls", "http://127.0.0.1:0",
            .. options,
        ])
        { RedirectStandardOutput = true };
        process = Process.Start(command)!;
        string greeting = process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server didn't start.");
        Url = greeting.Split(' ')[^1];
    }

    public string Url { get; }

    public long PeakMemory
    {
        get
        {
            process.Refresh();
            return process.PeakWorkingSet64;
        }
    }

    /// <summary>Opens a connection and sends these bytes, as no ordinary client would.</summary>
    public TcpClient Connect(string request)
    {
        var address = new Uri(Url);
        var client = new TcpClient(address.Host, address.Port);
        client.GetStream().Write(Encoding.ASCII.GetBytes(request));
        return client;
    }

    /// <summary>Kills the server, and returns what it has logged.</summary>
    public string KillAndReadLog()
    {
        process.Kill();
        return process.StandardOutput.ReadToEnd();
    }

    /// <summary>Kills the process at once, as by a power cut.</summary>
    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
