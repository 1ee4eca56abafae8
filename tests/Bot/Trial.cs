namespace Linxi.Bot;

/// <summary>Plays one mission from its loading screen to its result, and navigates the menus before and after.</summary>
public static class Trial
{
    // In seconds: more than twice as long as any mission.
    const float Timeout = 600;

    public static bool HasBegun => HeroController.INSTANCE != null && !Time.Stopped;
    public static bool IsInMenu => Scene.Name == MenuLoader.SceneName && Scene.All<LoadingScreen>().Count == 0;

    /// <summary>Plays a mission in a new game with a new profile.</summary>
    public static Outcome Play(string mission, int seed, BotOptions options)
    {
        try
        {
            using var run = new HeadlessRun(HeadlessGame.Options() with { Seed = seed });
            if (options.First) AgreeAndEnter(run);
            else
            {
                Profile.LoadAll();
                Constants.isTutorial = false;
                var choice = MissionChoice.Named(mission);
                choice.Start(Loadout.For(choice, seed, options));
            }
            return PlayLoading(run, mission, seed, options);
        }
        catch (Exception error) when (error is InvalidOperationException or TimeoutException or StartFailure)
        {
            Console.Error.WriteLine($"{mission} seed {seed}: {error.Message}");
            return new Outcome(mission, seed, error is TimeoutException ? Verdict.Hung : Verdict.Error);
        }
    }

    /// <summary>Plays the mission that is being loaded.</summary>
    public static Outcome PlayLoading(HeadlessRun run, string mission, int seed, BotOptions options)
    {
        using var recorder =
            options.Pictures is { } folder ? new ScreenshotRecorder(Path.Combine(folder, $"{mission}_{seed}")) : null;
        run.Until(() => GameStgLoader.failure != null || HasBegun);
        if (GameStgLoader.failure != null) throw new InvalidOperationException(GameStgLoader.failure);

        var hero = HeroController.INSTANCE!;
        var player = new Player(seed, options.Skill) { Bullets = options.Bullets, IsCareless = options.Careless };
        var log = options.Graph ? new GraphLog() : null;
        var popIns = options.PopIns ? new PopIns() : null;
        double startTime = Time.Now, deadline = Time.Real + Timeout;
        var (injuries, hits) = (new Injuries(), new Hits());
        while (GameMenu.INSTANCE!.endMenu.Rewards == null && Time.Real < deadline)
        {
            if (!options.Idle) player.Act();
            run.Step();
            injuries.Step(hero.hp);
            hits.Step();
            popIns?.Step();
            recorder?.Step(isMoment: popIns?.HasNew == true);
            log?.Step();
        }
        foreach (string warning in run.Warnings.Distinct()) Console.Error.WriteLine($"{mission} seed {seed}: {warning}");
        run.Warnings.Clear();

        var verdict = !hero.isLoaded ? Verdict.Hung : Constants.IsMissionComplete ? Verdict.Won : Verdict.Lost;
        if (verdict == Verdict.Hung)
            foreach (var dealer in hero.Blocking) Console.Error.WriteLine($"{mission} seed {seed}: waits for {dealer.Status}");
        return new Outcome(mission, seed, verdict)
        {
            Weapon = GameWeaponController.gun1Name,
            Seconds = (float)(Time.Now - startTime),
            Kills = StgZombieBornDealer.normalKillCount + StgZombieBornDealer.specialKillCount,
            Headshots = StgZombieBornDealer.normalHeadshotCount + StgZombieBornDealer.specialHeadshotCount,
            Shots = player.Shots,
            Hits = hits.Count,
            HeadHits = hits.Heads,
            Bullets = hero.weaponController.weapons.Sum(weapon => weapon.currentBullet),
            Health = hero.hp,
            EarlyInjuries = injuries.EarlyPercentage,
            Score = StgZombieBornDealer.actScore,
            Rival = StgZombieBornDealer.actScoreOther,
            PopIns = popIns?.Found ?? [],
            Protected = ZombieTarget.targets.Min(target => 100 * Math.Max(0, target.blood) / target.maxBlood as float?),
        };
    }

    public static void AgreeAndEnter(HeadlessRun run)
    {
        run.LoadScene(GameSetup.FirstScene);
        run.Step();
        run.Click("accept");
        run.Click("playButton");
    }

    public static void ReturnToMenu(HeadlessRun run)
    {
        run.Until(() =>
        {
            run.Tap(Key.Enter);
            return Scene.Name == GameStgUnloaderController.SceneName || Scene.Name == MenuLoader.SceneName;
        });
        run.Until(() => IsInMenu);
    }
}
