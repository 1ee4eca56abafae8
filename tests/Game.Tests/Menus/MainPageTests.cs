/*
 * Plays the main page of the menu headless against a ScriptedServer, so that a test sets the date,
 * the reward of the trial and the replies that fail. Start loads the profile, lets the test change
 * it and other static state, and loads the menu scene last, since the page acts on that state as
 * it opens. A test then clicks, lets game time pass and reads the outcome from static members such
 * as Profile, Boxes and GameStgLoader. The run stays in a using until the last check, because it
 * carries the game behind those members.
 */
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>The main page with a server that the test plays.</summary>
public sealed class MainPageTests
{
    /// <summary>
    /// Laid over the game's content by tests that open the trial. A broken text under the same path
    /// makes the load fail in the test about energy and reward.
    /// </summary>
    static readonly (string, string) TrialStage = ("bundles/ACT/chicken_try/data.xml", Script.Whole(Script.LongWait));

    /// <summary>
    /// The order matters: LoadAll would overwrite what prepare sets, and the page has to find it
    /// when the scene loads. The half second lets the page open and the first replies arrive.
    /// </summary>
    static HeadlessRun Start(ScriptedServer server, Action? prepare = null, params (string Name, string Text)[] files)
    {
        var run = new HeadlessRun(GameSetup.Options() with { WebHandler = server }, files);
        Profile.LoadAll();
        prepare?.Invoke();
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        return run;
    }

    /// <summary>A server whose clock runs from that date.</summary>
    static ScriptedServer Server(DateTime date, string reward = "5") => new(url =>
        url.Contains("k=time") ? $"{new DateTimeOffset(date, TimeSpan.Zero).ToUnixTimeMilliseconds()}"
        : url.Contains("_TrialReward_") ? reward
        : "0");

    /// <summary>
    /// No entry of the list names a weapon any more, so the button itself is missing, not only
    /// refused.
    /// </summary>
    [Fact]
    public void Without_its_weapons_there_is_no_trial()
    {
        using var run = Start(Server(new(2026, 5, 1)), () => Array.Fill(Constants.capMissionGuns, "Nothing"));
        Assert.Null(Scene.Find("trial"));
    }

    [Fact]
    public void The_first_trial_of_a_day_earns_caps_with_the_next_weapon_and_costs_energy_once()
    {
        var server = Server(new(2026, 5, 1, 12, 0, 0));
        using var run = Start(server, () =>
        {
            Profile.Energy = Profile.EnergyMax;
            // A recovery time of a day ago: if spending from full energy kept it, the point would
            // come back at once and the check of EnergyMax - 1 would fail.
            Profile.lastUpdateEnergyTime = Clock.Utc.AddDays(-1);
            // Exactly one year before the server's clock. A comparison of day and month alone
            // would take the reward for already paid.
            Profile.lastCapRewardTime = new(2025, 5, 1, 12, 0, 0, DateTimeKind.Utc);
            // A leftover value that the trial has to set back to 1.
            GameWeaponController.dmgReduce = 7;
            (Profile.Item1Name, Profile.Item2Name) = ("ammobox", "inject");
        }, TrialStage);
        Click(run, "trial");
        Assert.Contains("5", Assert.Single(Boxes.Open).Text);
        Click(run, "cancelButton");
        Click(run, "trial");
        // The box was opened twice, yet the reward was asked for once.
        Assert.Single(server.Requests, request => request.Url.Contains("_TrialReward_"));
        run.Click("okButton");
        run.Until(() => HeroController.INSTANCE != null && Scene.All<LoadingScreen>().Count == 0);
        Assert.Equal((5, 1f, 1), (GameStgLoader.baseReward, GameWeaponController.dmgReduce, GameStgLoader.isCapMission));
        Assert.Contains(GameWeaponController.gun1Name, Constants.capMissionGuns);
        // The items that the profile has equipped stay out of the trial.
        Assert.Equal(("", ""), (GameMenuController.item1Name, GameMenuController.item2Name));

        run.LoadScene(MenuLoader.SceneName);
        run.Play(1);
        // Two openings and one start cost one point, so it is the start that is charged.
        Assert.Equal(Profile.EnergyMax - 1, Profile.Energy);
        Click(run, "trial");
        Assert.DoesNotContain("5", Assert.Single(Boxes.Open).Text);
    }

    /// <summary>
    /// The stored reward time lies a year ahead of the server. The click pulls it back to the
    /// server's day, 2026-05-01, which then counts as used; otherwise no reward would come before
    /// May 2027.
    /// </summary>
    [Fact]
    public void After_a_clock_that_was_ahead_the_trial_earns_caps_again_from_the_next_day_on()
    {
        using var run = Start(Server(new(2026, 5, 1, 12, 0, 0)),
            () => Profile.lastCapRewardTime = new(2027, 5, 1, 12, 0, 0, DateTimeKind.Utc), TrialStage);
        Click(run, "trial");
        Assert.Equal(new(2026, 5, 1), DateOnly.FromDateTime(Profile.lastCapRewardTime));
    }

    /// <summary>
    /// The XML ends inside its elements, so the start fails after the player has accepted. Energy
    /// must be full again and the reward of 5 must still be on offer.
    /// </summary>
    [Fact]
    public void A_trial_that_does_not_load_costs_neither_energy_nor_the_reward_of_the_day()
    {
        var damaged = ("bundles/ACT/chicken_try/data.xml", "<ROOT><H>");
        using var run = Start(Server(new(2026, 5, 1, 12, 0, 0)), null, damaged);
        Click(run, "trial");
        run.Click("okButton");
        run.Until(() => Boxes.Open.Exists(box => box.Title == WordResources.GetWord("box_load_failed")), within: 20);
        // A box refuses clicks until it has faded in, so an earlier click on its button would be
        // lost.
        run.Until(() => BoxView.INSTANCE is { TakesClicks: true });
        Click(run, "okButton");
        Assert.Equal(Profile.EnergyMax, Profile.Energy);
        Click(run, "trial");
        Assert.Contains("5", Assert.Single(Boxes.Open).Text);
    }

    /// <summary>
    /// Two looks on the same day show Dragon. Before the third the refresh time goes back a year,
    /// to the same day and month, and the weapon still moves on to Cakra.
    /// </summary>
    [Fact]
    public void The_trial_weapon_changes_once_a_day()
    {
        // One file in the bundle folder of each trial weapon, so that the weapons count as present
        // and no download is offered instead.
        var bundles = Constants.capMissionGuns.Select(weapon => ($"bundles/{weapon}/any.txt", ""));
        using var run = Start(Server(new(2026, 5, 1, 12, 0, 0)), () => Profile.capMissionIndex = 3, [TrialStage, .. bundles]);
        string[] expected = ["Dragon", "Dragon", "Cakra"];
        foreach (var (index, weapon) in expected.Index())
        {
            if (index == 2) Profile.refreshMissionIndexTime = Profile.refreshMissionIndexTime.AddYears(-1);
            Click(run, "trial");
            Assert.Contains(weapon, Assert.Single(Boxes.Open).Text, StringComparison.OrdinalIgnoreCase);
            Click(run, "cancelButton");
        }
    }

    [Fact]
    public void A_trial_weapon_that_only_a_server_has_is_downloaded_first()
    {
        const string Catalogue = "GameData/Configs/GunConfigs.txt";
        // The real table with one weapon renamed gives Served a complete entry, while no file lies
        // under its bundle folder.
        string guns = File.ReadAllText(Path.Combine(GameSetup.Options().ContentFolders[0], Catalogue));
        (string, string)[] tables =
            [(Catalogue, guns.Replace("Dragon", "Served")), ("GameData/Configs/BundleConfigs.txt", "Served,1")];
        using var run = Start(Server(new(2026, 5, 1)), () =>
        {
            Constants.capMissionGuns[0] = "Served";
            Profile.capMissionIndex = 3;
        }, [TrialStage, .. tables]);
        Click(run, "trial");
        Assert.Equal(WordResources.GetWord("dialog_download"), Assert.Single(Boxes.Open).Title);
        Assert.Equal(Profile.EnergyMax, Profile.Energy);
    }

    /// <summary>
    /// With no energy a box tells why; with energy but a failing reward request a toast does. The
    /// clock is answered in both cases.
    /// </summary>
    [Theory]
    [InlineData(0, "5", "dialog_no_energy", "")]
    [InlineData(3, "500", "", "mission_offline")]
    public void A_trial_without_energy_or_server_tells_why(int energy, string reply, string box, string toast)
    {
        using var run = Start(Server(new(2026, 5, 1), reply), () => Profile.Energy = energy, TrialStage);
        run.Click("trial");
        run.Play(0.2f);
        Assert.Equal(WordResources.GetWord(box), Boxes.Open.FirstOrDefault()?.Title ?? "");
        Assert.Equal(WordResources.GetWord(toast), Scene.Find("toastLabel")?.Get<Label>()!.Text ?? "");
        // A refusal must cost nothing and must release the menu again.
        Assert.Equal((energy, true), (Profile.Energy, Menu.isTouchable));
    }

    [Fact]
    public void The_card_above_play_shows_an_open_mission_after_a_look_at_a_locked_map()
    {
        using var run = Start(Server(new(2026, 5, 1)), () => ProfileStgData.SelectedMap = 4);
        Assert.False(Scene.All<MenuMain>()[0].nextMission.lockObj.Active);
    }

    /// <summary>
    /// Without the video button beside it, the button to eat has to stand at X 0.
    /// </summary>
    [Fact]
    public void Without_a_free_ration_the_only_button_for_energy_stands_in_the_middle()
    {
        using var run = Start(Server(new(2026, 5, 1)));
        Menu.INSTANCE!.Go("energy");
        run.Play(1);
        Assert.Null(Scene.Find("video"));
        Assert.Equal(0, Scene.Find("eat")!.LocalPosition.X);
    }

    [Fact]
    public void Quitting_saves_first_and_tells_whether_that_worked()
    {
        // Declared before the run, so it is disposed after it and the folder outlives the game
        // that saves there.
        using var save = new TempFolder();
        using var run = new HeadlessRun(GameSetup.Options() with { SaveFolder = save.Path });
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        Assert.Equal(WordResources.GetWord("box_exit_text"), TextAfterAGain());

        // A folder in the place of the backup: the save can't be replaced.
        string backup = save[Preferences.FileName + ".bak"];
        // The file has to go first, because a folder can't be created under a name that a file
        // holds.
        File.Delete(backup);
        Directory.CreateDirectory(backup);
        Assert.Equal(WordResources.GetWord("box_exit_unsaved"), TextAfterAGain());
        Directory.Delete(backup);

        // The grant gives each call something new to save. Escape closes the box, so that the next
        // call finds a single one again.
        string TextAfterAGain()
        {
            Profile.Grant("cash,5000");
            AndroidExitBox.Show();
            string text = Assert.Single(Boxes.Open).Text;
            run.Play(0.5f);
            Press(run, Key.Escape);
            return text;
        }
    }

    /// <summary>
    /// The lowest version allowed may equal the game's own; one higher locks the player out.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_version_that_is_too_old_can_only_update_or_quit(int newer, bool isTooOld)
    {
        var server = new ScriptedServer(url => url.Contains("lowest_version") ? $"{Constants.VERSION_CODE + newer}" : "0");
        using var run = Start(server);
        string title = WordResources.GetWord("version_old");
        Assert.Equal(isTooOld, Boxes.Open.Exists(box => box.Title == title));
        if (!isTooOld) return;
        // Escape must neither close the box nor put another one over it.
        for (int i = 0; i < 2; i++)
        {
            run.Tap(Key.Escape);
            run.Play(0.5f);
        }
        Assert.Equal([title], Boxes.Open.Select(box => box.Title));
        // Over two minutes later the version has still been asked for only once.
        run.Play(130);
        Assert.Single(server.Requests, request => request.Url.Contains("lowest_version"));
    }

    /// <summary>
    /// Only the reply 1 in area 0 turns ratings on; a reply that is no number leaves them off.
    /// </summary>
    [Theory]
    [InlineData(0, "1", true)]
    [InlineData(0, "x", false)]
    [InlineData(1, "1", false)]
    public void Ratings_are_rewarded_when_the_server_says_so_and_only_in_the_first_area(int area, string reply, bool isOn)
    {
        var server = new ScriptedServer(url => url.Contains("score_control") ? reply : "0");
        using var run = Start(server, () => ProfileStgData.currentBlock = area);
        Assert.Equal(isOn, MenuScoreController.isOn);
    }
}
