using System.Diagnostics;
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

    /// <summary>Kills the process at once, as by a power cut.</summary>
    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
