namespace Linxi.Bot;

/// <summary>Plays the real game from its menus, by mouse and keys alone, on a save of its own.</summary>
abstract class MenuRun : IDisposable
{
    const float SecondsForResult = 6;

    readonly TempFolder save = new();
    readonly bool hasServer;
    int missions;

    protected MenuRun(BotOptions options, bool hasServer = true)
    {
        Options = options;
        this.hasServer = hasServer;
        Run = Start(after: TimeSpan.Zero);
        Menus = new(Run);
    }

    protected BotOptions Options { get; }
    protected HeadlessRun Run { get; private set; }
    protected MenuUser Menus { get; private set; }

    public static bool RunAll(BotOptions options)
    {
        return options.Server != "" ? HasOutage()
            : Succeeds("A first evening", () => new FirstEvening(options))
            && Succeeds("The same without a server", () => new FirstEvening(options, hasServer: false))
            && Succeeds("Two days beside the story", () => new SideMissions(options))
            && Succeeds("Every activity", () => new Activities(options))
            && HasOutage();

        bool HasOutage() => Succeeds("A day with an outage", () => new Outage(options));
    }

    public static bool RunCareers(BotOptions options) => Enumerable.Range(options.Seed, options.Seeds)
        .Count(seed => !Succeeds($"Career {seed}", () => new Career(options with { Seed = seed }))) == 0;

    public void Dispose()
    {
        Run.Dispose();
        save.Dispose();
    }

    protected abstract void Play();

    protected virtual void Tell(Outcome outcome) => Console.WriteLine(outcome);

    /// <summary>Saves a player who has come so far in the story, for the next start.</summary>
    /// <param name="clearedStories">The number of story missions won on the first map.</param>
    protected static void SavePlayer(int clearedStories, int openMaps = 0)
    {
        Profile.LoadAll();
        Profile.isUserLicensed = true;
        Profile.UpdateBase();
        ProfileStgData.firstEnterList.Add(0);
        Profile.UpdateFirstEnter();
        ProfileStgData.currentBlock = openMaps;
        ProfileStgData.GetStgData(0).mainMissionIndex = clearedStories;
        Profile.UpdateStg(0);
    }

    /// <summary>Closes the game, and starts it again after the given time.</summary>
    protected void Restart(TimeSpan after)
    {
        Run.Dispose();
        Run = Start(after);
        Menus = new(Run);
        Run.LoadScene(GameSetup.FirstScene);
        Run.Until(() => Trial.IsInMenu);
    }

    /// <summary>Plays the mission that is being loaded, and comes back to the menu.</summary>
    protected Outcome PlayMission()
    {
        Run.Until(() => Trial.HasBegun);
        Run.Warnings.Clear();
        int seed = Engine.Options.Seed + missions++;
        var player = new BotOptions { Skill = Options.Skill };
        var outcome = Trial.PlayLoading(Run, GameStgLoader.stgConfig!.configureName, seed, player);
        Tell(outcome);
        Run.Play(SecondsForResult);
        Trial.ReturnToMenu(Run);
        Run.Play(1);
        return outcome;
    }

    /// <summary>Starts the selected mission, or the one under this pin of the open map.</summary>
    protected void StartMission(CMissionName? kind = null)
    {
        if (kind is { } pin) Menus.OpenMission(ProfileStgData.SelectedMap, pin);
        else Menus.Open("missions");
        Menus.StartMission();
    }

    /// <summary>Plays the trial of the day, with the weapon that is lent for it.</summary>
    protected Outcome PlayTrial()
    {
        Menus.Open("main");
        Menus.Click("trial");
        Run.Until(() => Boxes.TakeKeys);
        Menus.Click("okButton");
        return PlayMission();
    }

    protected static void Demand(bool isTrue, string otherwise)
    {
        if (!isTrue) throw new InvalidOperationException(otherwise);
    }

    HeadlessRun Start(TimeSpan after)
    {
        var game = GameSetup.Options();
        var run = new HeadlessRun(game with
        {
            Seed = Options.Seed, SaveFolder = save.Path, StartDate = game.StartDate + after,
            WebHandler = hasServer ? new ServerConnection() : null,
        });
        WebURLUtil.chosenServer = Options.Server;
        if (Options.Ledger) Auditor.Watch(new());
        return run;
    }

    static bool Succeeds(string title, Func<MenuRun> begin)
    {
        Console.WriteLine(title);
        using var player = begin();
        try
        {
            player.Play();
            return true;
        }
        catch (Exception error) when (error is InvalidOperationException or TimeoutException)
        {
            Console.WriteLine(error.Message);
            return false;
        }
    }
}
