using System.Diagnostics;

namespace Linxi.Bot;

/// <summary>Missions as a player has them: from the menu and back, in real time, with rendering and audio.</summary>
sealed class RenderedRun
{
    const float LoadTimeout = 60;
    const int ScreensAtOnce = 4;

    readonly FrameLoop loop;
    Player? player;

    RenderedRun(GameWindow window, AudioDevice audio)
    {
        var samples = new float[2 * AudioDevice.LoopbackRate / Time.StepsPerSecond];
        loop = new FrameLoop(window);
        loop.Stepping += () => audio.Render(samples);
        loop.Stepping += () => player?.Act();
    }

    public static bool Run(BotOptions options)
    {
        using var run = new HeadlessRun(HeadlessGame.Options() with { Seed = options.Seed });
        using var window = new GameWindow(new("Bot", 1280, 720) { Hidden = true });
        using var audio = AudioDevice.OpenLoopback();
        run.LoadScene(MenuLoader.SceneName);
        Constants.isTutorial = false;

        var renderedRun = new RenderedRun(window, audio);
        if (options.Arsenal) renderedRun.LookAtWeapons();
        foreach (var (index, mission) in SoakTest.Missions(options).Index())
        {
            if (!renderedRun.Play(mission, options with { Seed = options.Seed + index })) return false;
            if (options.InARow > 0) renderedRun.LookAtScreens(index);
        }
        return true;
    }

    void LookAtWeapons()
    {
        RunFrames(seconds: 1, until: () => false);
        foreach (string gun in Enumerable.Range(0, 5).SelectMany(ProfileGunConfigs.GetGunArray))
        {
            Menu.INSTANCE!.Go($"gun:{gun}");
            RunFrames(LoadTimeout, until: () => !MenuTurntable.Current!.IsLoading);
        }
    }

    /// <summary>Opens a few screens after each mission, so that all have their turn.</summary>
    void LookAtScreens(int turn)
    {
        string[] routes = [.. MenuScreens.ByRoute.Keys.Order()];
        foreach (int index in Enumerable.Range(turn * ScreensAtOnce, ScreensAtOnce))
            if (routes[index % routes.Length] is var route && MenuScreens.Find(route) != null)
            {
                Menu.INSTANCE!.Go(route);
                RunFrames(seconds: 2, until: () => false);
            }
    }

    bool Play(MissionChoice mission, BotOptions options)
    {
        RunFrames(seconds: 1, until: () => false);
        while (Boxes.TakeKeys)
        {
            MouseAim.Tap(Key.Escape);
            RunFrames(seconds: 1, until: () => false);
        }
        mission.Start(Loadout.For(mission, options.Seed, options));
        var loading = RunFrames(LoadTimeout, until: () => Trial.HasBegun);
        if (HeroController.INSTANCE == null) return false;

        player = new Player(options.Seed, options.Skill);
        var frames = RunFrames(options.Drawn, until: () => GameMenu.INSTANCE!.endMenu.Rewards != null);
        player = null;
        var (times, loadTimes) = (Sorted(frames), Sorted(loading));
        Console.WriteLine($"""
            {mission.Name}
            loading: {loadTimes.Sum():0} ms
            median frame of loading: {loadTimes[loadTimes.Length / 2]:0.0} ms
            slowest frame of loading: {loadTimes[^1]:0.0} ms
            median frame: {times[times.Length / 2]:0.0} ms
            slowest frame of a hundred: {times[times.Length * 99 / 100]:0.0} ms
            mean render scale: {frames.Average(frame => frame.Scale):0.00} x
            memory at the end: {Environment.WorkingSet >> 20} MB
            peak of memory: {Process.GetCurrentProcess().PeakWorkingSet64 >> 20} MB
            """);

        Scenes.Load(GameStgUnloaderController.SceneName);
        double[] returnTimes = Sorted(RunFrames(LoadTimeout, until: () => Trial.IsInMenu));
        Console.WriteLine($"""
            back to the menu: {returnTimes.Sum():0} ms
            slowest frame on the way back: {returnTimes[^1]:0.0} ms
            """);
        return Trial.IsInMenu;
    }

    static double[] Sorted(List<(double Milliseconds, float Scale)> frames) =>
        [.. frames.Select(frame => frame.Milliseconds).Order()];

    List<(double Milliseconds, float Scale)> RunFrames(float seconds, Func<bool> until)
    {
        var frames = new List<(double, float)>();
        for (double end = Time.Real + seconds; Time.Real < end && !until();)
        {
            long start = Stopwatch.GetTimestamp();
            loop.RunFrame();
            frames.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, RenderScale.Value));
        }
        return frames;
    }
}
