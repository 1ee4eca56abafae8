namespace Linxi.Bot;

/// <summary>Clicks its way through one run of the game, and watches over all that must hold at any time.</summary>
sealed class Monkey(HeadlessRun run, Random chance)
{
    const int EscapesHome = 25;

    readonly RandomInput input = new(run, chance);
    float lockedSeconds;

    public string Act()
    {
        if (chance.Next(60) == 0) return SkipTime(chance.Next(1, 90));
        if (chance.Next(60) == 0) return SetClock(chance.Next(-50, 50));
        if (Trial.HasBegun && HeroController.INSTANCE is { IsPlaying: true } hero)
        {
            if (chance.Next(2) == 0) hero.MissionCompleted();
            else hero.PlayHeroDieNoSlomo();
            return "end the mission";
        }
        if (chance.Next(2) == 0 && Scene.Find("okButton") != null)
        {
            run.Click("okButton");
            return "OK";
        }
        return chance.Next(80) == 0 && Trial.IsInMenu && Menu.isTouchable ? OpenAnything() : input.Act();
    }

    public void Watch(int steps, float longestLock)
    {
        for (int i = 0; i < steps; i++)
        {
            run.Step();
            lockedSeconds = Trial.IsInMenu && !Menu.isTouchable ? lockedSeconds + Time.RealDelta : 0;
            if (lockedSeconds > longestLock) throw new TimeoutException($"The menu has been locked for {longestLock} s");
        }
    }

    /// <summary>Checks that Escape leads to the main page from everywhere.</summary>
    public void GoHome()
    {
        for (int i = 0; i < EscapesHome && !Engine.QuitAsked; i++)
        {
            if (!Trial.IsInMenu || Menu.INSTANCE?.Top is MenuMain) return;
            run.Tap(Key.Escape);
            Watch(30, longestLock: 10);
        }
        if (Engine.QuitAsked) return;
        throw new InvalidOperationException($"Escape doesn't lead home from {Menu.INSTANCE?.Top?.GetType().Name}");
    }

    /// <summary>Opens any screen, as some come only with a rare event.</summary>
    string OpenAnything()
    {
        string route = MenuScreens.ByRoute.Keys.Order().ElementAt(chance.Next(MenuScreens.ByRoute.Count));
        Menu.INSTANCE!.Go(route);
        return $"open {route}";
    }

    static string SetClock(int hours)
    {
        HeadlessRun.MoveCalendar(TimeSpan.FromHours(hours));
        return $"clock {hours:+0;-0} h";
    }

    string SkipTime(int seconds)
    {
        for (int i = 0; i < seconds; i++) Watch(Time.StepsPerSecond, longestLock: 10);
        return $"wait {seconds} s";
    }
}
