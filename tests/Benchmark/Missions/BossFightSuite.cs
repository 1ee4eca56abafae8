using Linxi.Bot;

namespace Linxi.Benchmark;

/// <summary>
/// The cost of each boss fight at its dearest moment. The bot plays it twice: once to find that moment, and once to stay there.
/// </summary>
sealed class BossFightSuite : ISuite
{
    const int Seed = 1, FramesToSettle = 150;
    const float LongestFight = 300, NearlyStopped = 0.001f;
    const double MostMemory = 500;

    static readonly string[] Fights =
        ["Town_03_00", "Siege_03_00", "Sewer_03_00", "Laboratory_03_00", "Subway_03_00", "Ship_03_00", "mandarin/data",
            "dumpling/data"];

    public IEnumerable<Measurement> Measure() => Fights.SelectMany(Fight);

    static List<Measurement> Fight(string mission)
    {
        var (dearest, most) = (0, 0.0);
        Play(mission, (second, display) =>
        {
            RenderScale.Fix(RenderScale.Sharp);
            double cost = Math.Min(CostOfFrame(display), CostOfFrame(display));
            if (cost > most) (dearest, most) = (second, cost);
            return true;
        });

        List<Measurement> rows = [];
        Play(mission, (second, display) =>
        {
            if (second < dearest) return true;
            Time.Hold(NearlyStopped);
            display.Settle(FramesToSettle);
            RenderScale.Fix(RenderScale.Value);
            rows.Add(display.Measure($"{mission} at its dearest, after {second} s", Display.ThirtyFps));
            rows.Add(new($"{mission}: memory", Environment.WorkingSet >> 20, Bytes: null, MostMemory, "MB"));
            return false;
        });
        return rows;
    }

    /// <summary>Plays a mission with a hero who can't die, until the function returns false.</summary>
    static void Play(string mission, Func<int, Display, bool> eachSecond)
    {
        using var run = new HeadlessRun(HeadlessGame.Options() with { Seed = Seed });
        using var display = new Display();
        Profile.LoadAll();
        Constants.isTutorial = false;
        MissionChoice.Named(mission).Start([Profile.FirstGun]);
        run.Until(() => Trial.HasBegun);
        do display.Frame(steps: 0);
        while (Graphics.IsWarmingUp);

        var player = new Player(Seed, Skill.Practised);
        for (int second = 0; second < LongestFight && GameMenu.INSTANCE!.endMenu.Rewards == null; second++)
        {
            if (!eachSecond(second, display)) break;
            for (int step = 0; step < Time.StepsPerSecond; step++)
            {
                player.Act();
                run.Step();
                HeroController.INSTANCE!.hp = HeroController.maxHp;
            }
        }
    }

    /// <summary>The processor time of a frame, which other load on the machine hardly changes.</summary>
    static double CostOfFrame(Display display)
    {
        var start = Environment.CpuUsage.TotalTime;
        display.Frame(steps: 0);
        return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds;
    }
}
