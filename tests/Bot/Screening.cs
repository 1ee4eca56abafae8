using System.Diagnostics;

namespace Linxi.Bot;

/// <summary>Missions as a player has them: from the menu and back, in real time, all drawn and all sound mixed.</summary>
sealed class Screening
{
    const float LoadsWithinSeconds = 60;

    readonly FrameLoop loop;
    Player? player;

    Screening(GameWindow window, Speakers speakers)
    {
        var heard = new float[2 * Speakers.MemoryRate / Time.StepsPerSecond];
        loop = new FrameLoop(window);
        loop.Stepping += () => speakers.Record(heard);
        loop.Stepping += () => player?.Act();
    }

    public static bool Run(BotOptions options)
    {
        using var run = new HeadlessRun(GameSetup.Options() with { Seed = options.Seed });
        using var window = new GameWindow(new("Bot", 1280, 720) { Unseen = true });
        using var speakers = Speakers.OpenInMemory();
        run.LoadScene(MenuLoader.SceneName);
        Constants.isTutorial = false;

        var screening = new Screening(window, speakers);
        foreach (var (played, mission) in Marathon.Missions(options).Index())
            if (!screening.Play(mission, options with { Seed = options.Seed + played })) return false;
        return true;
    }

    bool Play(MissionChoice mission, BotOptions options)
    {
        Show(seconds: 1, until: () => false);
        mission.Start(options.Weapons);
        var loading = Show(LoadsWithinSeconds, until: () => Trial.HasBegun);
        if (HeroController.INSTANCE == null) return false;

        player = new Player(options.Seed);
        var frames = Show(options.Drawn, until: () => GameMenu.INSTANCE!.endMenu.Rewards != null);
        player = null;
        double[] times = [.. frames.Select(frame => frame.Milliseconds).Order()];
        Console.WriteLine($"""
            {mission.Name}
            loading: {loading.Sum(frame => frame.Milliseconds):0} ms
            median frame: {times[times.Length / 2]:0.0} ms
            slowest frame of a hundred: {times[times.Length * 99 / 100]:0.0} ms
            mean picture scale: {frames.Average(frame => frame.Scale):0.00} x
            memory at the end: {Environment.WorkingSet >> 20} MB
            peak of memory: {Process.GetCurrentProcess().PeakWorkingSet64 >> 20} MB
            """);

        Scenes.Load(GameStgUnloaderController.SceneName);
        Show(LoadsWithinSeconds, until: () => Trial.IsInMenu);
        return Trial.IsInMenu;
    }

    List<(double Milliseconds, float Scale)> Show(float seconds, Func<bool> until)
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
