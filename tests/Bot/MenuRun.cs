namespace Linxi.Bot;

/// <summary>Plays the real game from its menus, by mouse and keys alone, on a save of its own.</summary>
abstract class MenuRun : IDisposable
{
    const float SecondsForResult = 6;

    readonly TempFolder save = new();
    readonly Func<EngineOptions> options;
    BotOptions settings = new();
    int missions;

    /// <param name="options">Called for each start, since a game ends its server with itself.</param>
    protected MenuRun(Func<EngineOptions> options)
    {
        this.options = options;
        Run = Start(after: TimeSpan.Zero);
        Menus = new(Run);
    }

    protected HeadlessRun Run { get; private set; }
    protected MenuUser Menus { get; private set; }

    public static bool RunAll(BotOptions options)
    {
        return options.Server != "" ? HasOutage()
            : Succeeds("A first evening", () => new Campaign(WithServer), options)
            && Succeeds("The same without a server", () => new Campaign(Alone), options)
            && Succeeds("Two days beside the story", () => new SideMissions(WithServer), options)
            && Succeeds("Every activity", () => new Activities(WithServer), options)
            && HasOutage();

        bool HasOutage() => Succeeds("A day with an outage", () => new Outage(WithServer), options);
        EngineOptions WithServer() => Alone() with { WebHandler = new Line() };
        EngineOptions Alone() => GameSetup.Options() with { Seed = options.Seed };
    }

    public static bool RunCareers(BotOptions options) => Enumerable.Range(options.Seed, options.Seeds).Count(seed => !Succeeds(
        $"Career {seed}", () => new Career(() => GameSetup.Options() with { Seed = seed, WebHandler = new Line() }, options), options)) == 0;

    public void Dispose()
    {
        Run.Dispose();
        save.Dispose();
    }

    protected abstract void Play();

    protected virtual void Tell(Outcome outcome) => Console.WriteLine(outcome);

    /// <summary>A player who is so far in the story, for the next start.</summary>
    /// <param name="clearedStories">On the first map.</param>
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

    /// <summary>Closes the game, and starts it again after that time.</summary>
    protected void Restart(TimeSpan after)
    {
        Run.Dispose();
        Run = Start(after);
        Menus = new(Run);
        Prepare();
        Run.LoadScene(GameSetup.FirstScene);
        Run.Until(() => Trial.IsInMenu);
    }

    /// <summary>Plays what is being loaded, and comes back to the menu.</summary>
    protected Outcome PlayMission()
    {
        Run.Until(() => Trial.HasBegun);
        Run.Warnings.Clear();
        int seed = Engine.Options.Seed + missions++;
        var outcome = Trial.PlayLoading(Run, GameStgLoader.stgConfig!.configureName, seed, new BotOptions());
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

    protected static void Demand(bool isTrue, string otherwise)
    {
        if (!isTrue) throw new InvalidOperationException(otherwise);
    }

    HeadlessRun Start(TimeSpan after)
    {
        var game = options();
        return new(game with { SaveFolder = save.Path, StartDate = game.StartDate + after });
    }

    void Prepare()
    {
        WebURLUtil.chosenServer = settings.Server;
        if (settings.Ledger) Auditor.Watch(new());
    }

    static bool Succeeds(string title, Func<MenuRun> begin, BotOptions options)
    {
        Console.WriteLine(title);
        using var player = begin();
        player.settings = options;
        try
        {
            player.Prepare();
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
