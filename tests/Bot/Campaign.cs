/*
 * Plays an evening against each of two game setups in turn and reports failure at the first
 * expectation that isn't met. Run gives each setup a Campaign with its own temporary save folder,
 * and Play takes the steps in a fixed order, since each relies on the screen and coins that the
 * last one left. The steps find widgets by name, click them and let the game run on. Halfway, Play
 * closes the run and opens another over the same folder, so progress has to come through the save.
 */
namespace Linxi.Bot;

/// <summary>
/// A new player's first evening, by mouse and keys alone: agreement, tutorial, hints, and missions until the pay buys a rifle.
/// Its upgrade goes on while the game is closed, and the next mission has the stronger weapon.
/// </summary>
sealed class Campaign : IDisposable
{
    const string Rifle = "AK47";
    const int MostMissions = 12, CoinsForUpgrade = 40;

    readonly TempFolder save = new();
    /// <summary>
    /// Kept for the second start, which has to use the same save folder as the first.
    /// </summary>
    readonly EngineOptions options;
    HeadlessRun run;

    Campaign(EngineOptions options)
    {
        this.options = options with { SaveFolder = save.Path };
        run = new(this.options);
    }

    /// <summary>
    /// The 40 coins on top stay for the upgrade after the purchase: at a price of 500, he needs
    /// 540. Without a price for cash, this is false.
    /// </summary>
    static bool CanPay => GunDeals.PriceOf(Rifle, MoneyType.Cash) is { } price && Profile.Cash >= price.Amount + CoinsForUpgrade;

    public static bool Run(BotOptions options)
    {
        foreach (var game in new[] { HeadlessGame.Options(), GameSetup.Options() })
        {
            Console.WriteLine(game.WebHandler == null ? "Without a server" : "With a server");
            using var campaign = new Campaign(game with { Seed = options.Seed });
            try
            {
                campaign.Play();
            }
            catch (Exception error) when (error is InvalidOperationException or TimeoutException)
            {
                Console.WriteLine(error.Message);
                return false;
            }
        }
        return true;
    }

    public void Dispose()
    {
        run.Dispose();
        save.Dispose();
    }

    void Play()
    {
        Trial.AgreeAndEnter(run);
        PlayMission();
        // Leaves the game in a mission already, so no StartMission comes before the next
        // PlayMission.
        FollowHints();
        PlayMission();
        // Two missions are behind him here. The loop can add ten more: with 12 played and still
        // too few coins, Demand ends the campaign.
        for (int missions = 2; !CanPay; missions++)
        {
            Demand(missions < MostMissions, $"{Profile.Cash} coins are too few after {missions} missions");
            StartMission();
            PlayMission();
        }
        BuyRifle();
        StartMission();
        // The first mission with the rifle gives the value to compare with, so it has to come
        // before the upgrade is collected.
        float damage = PlayMission();

        Upgrade();
        run.Dispose();
        // The clock starts an hour later than in the first run, which gives the upgrade begun
        // above its time to finish. The next Upgrade call then collects it.
        run = new(options with { StartDate = options.StartDate.AddHours(1) });
        run.LoadScene(GameSetup.FirstScene);
        run.Until(() => Trial.IsInMenu);
        Upgrade();
        Demand(GunPart.Of(Rifle).Any(part => part.Level == 1), "The upgrade wasn't there to collect");
        StartMission();
        float stronger = PlayMission();
        Console.WriteLine($"{Rifle}: damage {damage:0.0}, after the upgrade {stronger:0.0}");
        Demand(stronger > damage, "The upgrade did nothing");
    }

    /// <returns>The damage of a shot, apart from what the mission makes of it.</returns>
    float PlayMission()
    {
        run.Until(() => Trial.HasBegun);
        run.Warnings.Clear();
        // Multiplying by both factors takes the mission's reduction out of the weapon's damage, so
        // that values from different missions compare. A base damage of 10 under factors 2 and 1.5
        // counts as 30.
        float divisor = GameWeaponController.dmgReduce * GameWeaponController.gun1Reduce;
        float damage = GameWeapon.Current!.Stats.baseDmg * divisor;
        Console.WriteLine(Trial.PlayLoading(run, GameStgLoader.stgConfig!.configureName, options.Seed, new BotOptions()));
        Trial.ReturnToMenu(run);
        run.Play(1);
        return damage;
    }

    /// <summary>Enter does what each hint asks for. The last one starts a mission.</summary>
    void FollowHints() => run.Until(() =>
    {
        run.Tap(Key.Enter);
        run.Play(0.3f);
        return !Trial.IsInMenu;
    }, within: 90);

    void StartMission()
    {
        Open("missions");
        Click("startButton");
        // The box doesn't come up each time, so its button is clicked only when a box has the
        // keys.
        if (Boxes.TakeKeys) Click("okButton");
    }

    void BuyRifle()
    {
        Open("arsenal");
        Click("rifles");
        // Stops at the rifle, or after 20 steps. A missing label counts as another weapon; if the
        // rifle never shows up, the check at the end of the method reports it.
        for (int i = 0; i < 20 && On("titleLabel")?.Get<Label>()!.Text != Rifle; i++) Press(Key.Left);
        Click("mainButton");
        Click("okButton");
        Click("slot1");
        Demand(Profile.Gun1Name == Rifle, $"The {Rifle} is neither bought nor equipped");
    }

    /// <summary>Begins the next level of the bullets, or collects it.</summary>
    void Upgrade()
    {
        Open("upgrade");
        Click("ammo");
        Click("mainButton");
    }

    /// <summary>Goes there by the buttons of the pages.</summary>
    void Open(string way)
    {
        var screen = MenuScreens.Find(way);
        // IsThere does more than test: each call makes one move towards the screen and returns
        // false, and a later call sees whether it has arrived.
        run.Until(IsThere);

        bool IsThere()
        {
            // An open box hides the page from this test, and from both clicks below, so it is
            // closed with Escape first. Escape also leaves a page that has no button to the goal.
            if (!Boxes.TakeKeys && Menu.INSTANCE!.Top!.GetType() == screen) return true;
            var buttons = Scene.All<WayButton>().FindAll(button => button.Owner.ActiveInScene);
            // Compares the screens and not the names, so a button with another name for the same
            // screen will do.
            var button = buttons.Find(button => MenuScreens.Find(button.way) == screen);
            if (!Boxes.TakeKeys && button != null) Click(button.Owner);
            else if (!Boxes.TakeKeys && Menu.INSTANCE!.Top is MenuMain) Click("play");
            else Press(Key.Escape);
            return false;
        }
    }

    /// <summary>
    /// While a box has the keys, the whole scene is searched; otherwise only the top page, so that
    /// a widget of the same name on another page isn't taken.
    /// </summary>
    static SceneObject? On(string name) => Boxes.TakeKeys ? Scene.Find(name) : Menu.INSTANCE!.Top!.Owner.Find(name);

    static void Demand(bool isTrue, string otherwise)
    {
        // Run catches this type of exception and turns it into a failed result.
        if (!isTrue) throw new InvalidOperationException(otherwise);
    }

    void Click(string name)
    {
        Demand(On(name) != null, $"Nothing called \"{name}\" is on the screen");
        Click(On(name)!);
    }

    void Click(SceneObject widget)
    {
        run.Click(widget);
        // The game runs on before the next step looks for its widgets.
        run.Play(0.6f);
    }

    void Press(Key key)
    {
        run.Tap(key);
        run.Play(0.6f);
    }
}
