using System.Diagnostics;

namespace Linxi.Bot;

/// <summary>A mission as a player has it: from the menu on, in real time, every frame drawn and every sound mixed.</summary>
static class Screening
{
    const float LoadsWithinSeconds = 60;

    public static bool Run(BotOptions options)
    {
        using var run = new HeadlessRun(GameSetup.Options() with { Seed = options.Seed });
        using var window = new GameWindow(new("Bot", 1280, 720) { Unseen = true });
        using var speakers = Speakers.OpenInMemory();
        run.LoadScene(MenuLoader.SceneName);
        Constants.isTutorial = false;

        Player? player = null;
        var loop = new FrameLoop(window);
        var heard = new float[2 * Speakers.MemoryRate / Time.StepsPerSecond];
        loop.Stepping += () => speakers.Record(heard);
        loop.Stepping += () => player?.Act();
        Show(loop, seconds: 1, until: () => false);
        Trial.Named(options.Mission).Start(options.Weapons);
        var loading = Show(loop, LoadsWithinSeconds, until: () => HeroController.INSTANCE != null && !Time.Stopped);
        if (HeroController.INSTANCE == null) return false;

        player = new Player(options.Seed);
        var frames = Show(loop, options.Drawn, until: () => GameMenu.INSTANCE!.endMenu.Rewards != null);
        double[] times = [.. frames.Select(frame => frame.Milliseconds).Order()];
        Console.WriteLine($"""
            loading: {loading.Sum(frame => frame.Milliseconds):0} ms
            median frame: {times[times.Length / 2]:0.0} ms
            slowest frame of a hundred: {times[times.Length * 99 / 100]:0.0} ms
            mean picture scale: {frames.Average(frame => frame.Scale):0.00} x
            peak of memory: {Process.GetCurrentProcess().PeakWorkingSet64 >> 20} MB
            """);
        return true;
    }

    static List<(double Milliseconds, float Scale)> Show(FrameLoop loop, float seconds, Func<bool> until)
    {
        var frames = new List<(double, float)>();
        for (double end = Time.Real + seconds; Time.Real < end && !until();)
        {
            long start = Stopwatch.GetTimestamp();
            loop.RunFrame();
            frames.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, PictureScale.Value));
        }
        return frames;
    }
}
