using Linxi.Bot;

namespace Linxi.Benchmark;

/// <summary>Each boss fight at its dearest moment. The bot plays it twice: once to find that moment, and once to stay there.</summary>
sealed class BossFightSuite : ISuite
{
    const int Seed = 1, FramesToSettle = 150, Frames = 60;
    const float LongestFight = 300, NearlyStopped = 0.001f;
    const double ThirtyFps = 1000 / 30.0, MostMemory = 500;

    static readonly string[] Fights =
        ["Town_03_00", "Siege_03_00", "Sewer_03_00", "Laboratory_03_00", "Subway_03_00", "Ship_03_00", "Mandarin", "Dumpling"];

    public IEnumerable<Measurement> Measure() => Fights.SelectMany(Fight);

    static List<Measurement> Fight(string mission)
    {
        var (dearest, most) = (0, 0.0);
        Play(mission, (second, loop) =>
        {
            RenderScale.Fix(RenderScale.Sharp);
            double cost = Math.Min(CostOfFrame(loop), CostOfFrame(loop));
            if (cost > most) (dearest, most) = (second, cost);
            return true;
        });

        List<Measurement> rows = [];
        Play(mission, (second, loop) =>
        {
            if (second < dearest) return true;
            Time.Hold(NearlyStopped);
            for (int i = 0; i < FramesToSettle; i++)
                loop.Frame(steps: 1);
            RenderScale.Fix(RenderScale.Value);
            rows.Add(Measurement.Of($"{mission} at its dearest, after {second} s, at scale {RenderScale.Value:0.00}",
                () => loop.Frame(steps: 1), ThirtyFps, Frames));
            rows.Add(new($"{mission}: memory", Environment.WorkingSet >> 20, Bytes: null, MostMemory, "MB"));
            return false;
        });
        return rows;
    }

    /// <summary>With a hero who can't die, as long as the function wants more.</summary>
    static void Play(string mission, Func<int, FrameLoop, bool> eachSecond)
    {
        using var run = new HeadlessRun(HeadlessGame.Options() with { Seed = Seed });
        using var window = new GameWindow(new("", 1280, 720) { Hidden = true });
        var loop = new FrameLoop(window);
        Profile.LoadAll();
        Constants.isTutorial = false;
        MissionChoice.Named(mission).Start([Profile.FirstGun]);
        run.Until(() => Trial.HasBegun);
        do loop.Frame(steps: 0);
        while (Graphics.IsWarmingUp);

        var player = new Player(Seed);
        for (int second = 0; second < LongestFight && GameMenu.INSTANCE!.endMenu.Rewards == null && eachSecond(second, loop); second++)
            for (int step = 0; step < Time.StepsPerSecond; step++)
            {
                player.Act();
                run.Step();
                HeroController.INSTANCE!.hp = HeroController.maxHp;
            }
    }

    /// <summary>Processor time, which nothing else on this machine disturbs.</summary>
    static double CostOfFrame(FrameLoop loop)
    {
        var start = Environment.CpuUsage.TotalTime;
        loop.Frame(steps: 0);
        return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds;
    }
}
