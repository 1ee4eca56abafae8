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
        { RedirectStandardOutput = true, RedirectStandardError = true };
        process = Process.Start(command)!;
    }

    /// <summary>The first line of its output, for which this waits; empty when it ends without any.</summary>
    public string Greeting => field ??= process.StandardOutput.ReadLine() ?? "";

    public string Url => Greeting.Split(' ')[^1];

    /// <summary>The next line that it writes about what is wrong.</summary>
    public string Complaint => process.StandardError.ReadLine() ?? "";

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
