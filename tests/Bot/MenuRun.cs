namespace Linxi.Bot;

/// <summary>Plays the real game from its menus, by mouse and keys alone, on a save of its own.</summary>
abstract class MenuRun : IDisposable
{
    readonly TempFolder save = new();
    readonly Func<EngineOptions> options;

    /// <param name="options">Called for each start, since a game ends its server with itself.</param>
    protected MenuRun(Func<EngineOptions> options)
    {
        this.options = options;
        Run = Start(after: TimeSpan.Zero);
    }

    protected HeadlessRun Run { get; private set; }

    public static bool RunAll(BotOptions options)
    {
        return Succeeds("A first evening", () => new Campaign(WithServer))
            && Succeeds("The same without a server", () => new Campaign(Alone))
            && Succeeds("Two days beside the story", () => new SideMissions(WithServer))
            && Succeeds("Every activity", () => new Activities(WithServer));

        EngineOptions WithServer() => HeadlessGame.Options() with { Seed = options.Seed };
        EngineOptions Alone() => GameSetup.Options() with { Seed = options.Seed };
    }

    public void Dispose()
    {
        Run.Dispose();
        save.Dispose();
    }

    protected abstract void Play();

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
        Run.LoadScene(GameSetup.FirstScene);
        Run.Until(() => Trial.IsInMenu);
    }

    /// <summary>Plays what is being loaded, and comes back to the menu.</summary>
    protected Outcome PlayMission()
    {
        Run.Until(() => Trial.HasBegun);
        Run.Warnings.Clear();
        var outcome = Trial.PlayLoading(Run, GameStgLoader.stgConfig!.configureName, Engine.Options.Seed, new BotOptions());
        Console.WriteLine(outcome);
        Trial.ReturnToMenu(Run);
        Run.Play(1);
        return outcome;
    }

    /// <summary>Starts the selected mission, or the one under this pin of the map.</summary>
    protected void StartMission(CMissionName? kind = null)
    {
        Open("missions");
        if (kind != null) Click(((MenuMission)Menu.INSTANCE!.Top!).Current.Owner.Find($"point{kind}")!.Find("pin")!);
        // The first activity asks for a name.
        if (Boxes.TakeKeys) Press(Key.Escape);
        Run.Until(() => On("startButton")!.Require<Button>().Usable);
        Click("startButton");
        if (Menu.INSTANCE?.Top is SalePopup) Press(Key.Escape);
        if (Boxes.TakeKeys) Click("okButton");
    }

    /// <param name="tab">Of its class.</param>
    protected void BuyWeapon(string gun, string tab)
    {
        Open("arsenal");
        Click(tab);
        for (int i = 0; i < 20 && On("titleLabel")?.Get<Label>()!.Text != gun; i++) Press(Key.Left);
        Click("mainButton");
        Click("okButton");
        Click("slot1");
        Demand(Profile.Gun1Name == gun, $"The {gun} is neither bought nor equipped");
    }

    /// <summary>Goes there by the buttons of the pages.</summary>
    protected void Open(string way)
    {
        var screen = MenuScreens.Find(way);
        Run.Until(IsThere);

        bool IsThere()
        {
            if (!Boxes.TakeKeys && Menu.INSTANCE!.Top!.GetType() == screen) return true;
            var buttons = Scene.All<WayButton>().FindAll(button => button.Owner.ActiveInScene);
            var button = buttons.Find(button => MenuScreens.Find(button.way) == screen);
            if (!Boxes.TakeKeys && button != null) Click(button.Owner);
            else if (!Boxes.TakeKeys && Menu.INSTANCE!.Top is MenuMain) Click("play");
            else Press(Key.Escape);
            return false;
        }
    }

    protected static void Demand(bool isTrue, string otherwise)
    {
        if (!isTrue) throw new InvalidOperationException(otherwise);
    }

    protected void Click(string name)
    {
        Demand(On(name) != null, $"Nothing called \"{name}\" is on the screen");
        Click(On(name)!);
    }

    protected void Press(Key key)
    {
        Run.Tap(key);
        Run.Play(0.6f);
    }

    HeadlessRun Start(TimeSpan after)
    {
        var game = options();
        return new(game with { SaveFolder = save.Path, StartDate = game.StartDate + after });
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

    static SceneObject? On(string name) => Boxes.TakeKeys ? Scene.Find(name) : Menu.INSTANCE!.Top!.Owner.Find(name);

    void Click(SceneObject widget)
    {
        Run.Click(widget);
        Run.Play(0.6f);
    }
}
