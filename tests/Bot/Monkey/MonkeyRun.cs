using Linxi.Desktop;

namespace Linxi.Bot;

/// <summary>Lets a monkey play with the menus, and finds out what it breaks. The same seed does the same again.</summary>
public static class MonkeyRun
{
    const int ActionsToRemember = 12, ActionsBetweenWaysHome = 250, MostStepsAtOnce = 15;
    const float LongestLock = 10;

    public static bool Run(BotOptions options)
    {
        if (options.Save is { } folder)
        {
            Console.Error.WriteLine(Play(folder, options.Seed, options.Monkey, new(), hasJournal: true));
            return false;
        }
        bool passed = true;
        var report = new MonkeyReport();
        for (int seed = options.Seed; seed < options.Seed + options.Seeds; seed++)
        {
            string? fault = Play(seed, options.Monkey, report);
            Console.WriteLine($"seed {seed} {options.Monkey} actions {fault ?? "clean"}");
            passed &= fault == null;
        }
        var missed = MenuScreens.ByRoute.Values.Select(type => type.Name).Except(report.Screens);
        Console.WriteLine($"{report.Deals} deals, {report.Orders} orders, {report.Gifts} gifts");
        Console.WriteLine($"never reached: {string.Join(", ", missed)}");
        return passed;
    }

    /// <param name="plant">Does damage in every tenth action, to prove that it would be found.</param>
    /// <returns>The error with the last actions before it, or null.</returns>
    public static string? Play(int seed, int actions, MonkeyReport report, Action? plant = null)
    {
        using var save = new TempFolder();
        return Play(save.Path, seed, actions, report, plant);
    }

    static string? Play(string save, int seed, int actions, MonkeyReport report, Action? plant = null, bool hasJournal = false)
    {
        var chance = new Random(seed);
        Queue<string> done = [];
        try
        {
            while (actions > 0)
            {
                using var server = new UnreliableServer(seed);
                var options = GameSetup.Options() with { Seed = seed, SaveFolder = save, WebHandler = server };
                using var run = new HeadlessRun(options);
                Begin(run, isRich: seed % 2 == 0, hasJournal);
                Auditor.Watch(report);
                var monkey = new Monkey(run, chance);
                for (; actions > 0 && !Engine.QuitAsked; actions--)
                {
                    if (actions % 10 == 0) plant?.Invoke();
                    done.Enqueue(monkey.Act());
                    if (done.Count > ActionsToRemember) done.Dequeue();
                    monkey.Watch(chance.Next(1, MostStepsAtOnce), LongestLock);
                    if (Menu.INSTANCE?.Top is { } top) report.Screens.Add(top.GetType().Name);
                    if (actions % ActionsBetweenWaysHome == 0) monkey.GoHome();
                }
            }
            return null;
        }
        catch (Exception error) when (error is InvalidOperationException or TimeoutException or StartFailure)
        {
            return $"{error.Message}\n  after: {string.Join("; ", done)}";
        }
    }

    static void Begin(HeadlessRun run, bool isRich, bool hasJournal)
    {
        bool isNew = Preferences.Count == 0;
        IPlatform.Current = new DesktopPlatform(window: null, saveFolder: null);
        Profile.LoadAll();
        if (hasJournal) Journal.Keep();
        Constants.isTutorial = false;
        Profile.Energy = Math.Min(Profile.Energy, 4);
        if (isRich) SampleActivities.Run();
        if (isRich && isNew)
        {
            (Profile.Cash, Profile.Gold, Profile.Silver) = (100_000, 5_000, 500);
            Profile.isUserTester = true;
            ProfileStgData.GetStgData(0).mainMissionIndex = 12;
        }
        Profile.UpdateAll();
        if (isRich) SaleControl.DebugGem(0);
        else SaleControl.DebugWeapon(0);
        run.LoadScene(MenuLoader.SceneName);
    }
}
