using System.Diagnostics;
using Linxi.Desktop;

namespace Linxi.Benchmark;

/// <summary>The game's start in a process of its own and in real time, as a player has it, until its first scene is drawn.</summary>
static class FreshStart
{
    public const string Argument = "--fresh-start";

    // The scene and what it brings take a few steps.
    const int Frames = 8;

    /// <returns>The milliseconds that the process takes.</returns>
    public static double Measure(bool hasServer)
    {
        long start = Stopwatch.GetTimestamp();
        var run = ProgramRun.Of(typeof(FreshStart).Assembly, Argument, $"{hasServer}");
        return run.ExitCode == 0
            ? Stopwatch.GetElapsedTime(start).TotalMilliseconds
            : throw new InvalidOperationException(run.Errors);
    }

    public static void Run(bool hasServer)
    {
        Engine.Start(GameSetup.Options() with { WebHandler = hasServer ? new BuiltInServer() : new Silence() });
        using var window = new GameWindow(new("Benchmark", 1280, 720) { Hidden = true });
        Scenes.Load(GameSetup.FirstScene);
        var loop = new FrameLoop(window);
        for (int i = 0; i < Frames; i++)
            loop.RunFrame();
        Engine.Stop();
    }
}

/// <summary>A server that answers nothing.</summary>
sealed class Silence : HttpMessageHandler
{
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation) =>
        Task.FromException<HttpResponseMessage>(new HttpRequestException("no server"));
}
