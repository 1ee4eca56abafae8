/*
 * Drives the menu with simulated keys and clicks and checks which page is on top, which boxes are
 * open and what the profile holds. Start brings up the menu with a changed profile; tests about
 * loading, restarts or rewards given before the menu build their run themselves. Boxes run through
 * most of the tests: they queue, refuse input until they have faded in, and act on an answer once.
 * Many tests therefore play a fraction of a second between showing a box and answering it, and
 * some leave that pause out to show that an early click does nothing.
 */
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>The menu by keys and clicks.</summary>
public sealed class MenuTests
{
    /// <summary>
    /// The changes of prepare come after LoadAll, which would overwrite them, and before the scene,
    /// whose start already pays experience and checks the date.
    /// </summary>
    static GameRun Start(Action? prepare = null)
    {
        var run = new GameRun();
        Profile.LoadAll();
        prepare?.Invoke();
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        return run;
    }

    /// <summary>
    /// Goes down through settings, language and the name editor, and back one layer for each
    /// Escape.
    /// </summary>
    [Fact]
    public void Escape_closes_the_topmost_thing_only_and_the_focus_returns()
    {
        using var run = Start();
        Click(run, "settings");
        // The focus is set by hand so that Enter opens the language page from a known button, the
        // one that has to hold the focus again after Escape.
        Focus.Current = Scene.Find("changeLanguage")!.Get<Control>();
        Press(run, Key.Enter);
        Assert.IsType<MenuSettingsLanguage>(Menu.INSTANCE!.Top);
        Press(run, Key.Escape);
        Assert.IsType<MenuSetttings>(Menu.INSTANCE.Top);
        Assert.Equal("changeLanguage", Focus.Current!.Owner.Name);
        Click(run, "editName");
        Press(run, Key.Escape);
        // Escape ended the name editor alone: no box takes keys any more, and the settings are
        // still on top.
        Assert.False(Boxes.TakeKeys);
        Assert.IsType<MenuSetttings>(Menu.INSTANCE.Top);
        Press(run, Key.Escape);
        // Enter works without a new choice of focus, so the main page got its own focus back when
        // the settings closed.
        Press(run, Key.Enter);
        Assert.IsType<MenuFirstpage>(Menu.INSTANCE.Top);
        Press(run, Key.Enter);
        Assert.Equal(12, Menu.INSTANCE.currentMenuTag);
        IPlatform.Current = new Desktop.DesktopPlatform(window: null, saveFolder: null);
        // The first two presses lead back over MenuFirstpage to MenuMain; the third has no page
        // left to close and asks whether to quit.
        for (int i = 0; i < 3; i++) Press(run, Key.Escape);
        Assert.IsType<MenuMain>(Menu.INSTANCE.Top);
        Assert.Equal(WordResources.GetWord("box_exit"), Assert.Single(Boxes.Open).Title);
    }

    /// <summary>
    /// The closer view hides the missions button without being a page of its own. Escape ends that
    /// view and leaves MenuFirstpage open.
    /// </summary>
    [Fact]
    public void A_click_brings_the_weapon_closer_and_Escape_takes_it_back()
    {
        using var run = Start();
        Press(run, Key.Enter);
        Click(run, "touchPad");
        Assert.Null(Scene.Find("missions"));
        Press(run, Key.Escape);
        Assert.IsType<MenuFirstpage>(Menu.INSTANCE!.Top);
        Assert.NotNull(Scene.Find("missions"));
    }

    /// <summary>
    /// Nothing releases the lock here except the end of its holder. Without that rule a holder
    /// destroyed with its scene would leave the menu deaf to input.
    /// </summary>
    [Fact]
    public void A_holder_that_is_destroyed_opens_the_lock()
    {
        using var run = Start();
        var owner = new SceneObject("owner").Add<Spinner>();
        Menu.Lock(owner);
        run.Play(1);
        Assert.False(Menu.INSTANCE!.uiCamera.TakesInput);
        owner.Owner.Destroy();
        run.Play(0.1f);
        Assert.True(Menu.INSTANCE.uiCamera.TakesInput);
    }

    /// <summary>
    /// The 45 points of experience raise the level, which opens boxes while the loading screen
    /// still covers the menu. They exist at that time but can't be answered; once the top one takes
    /// clicks, the screen has let go and the menu is touchable.
    /// </summary>
    [Fact]
    public void What_the_menu_tells_as_it_starts_waits_until_it_can_be_seen()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        Constants.missionExpAdd = 45;
        run.LoadScene(GameStgUnloaderController.SceneName);
        run.Until(() => Boxes.Open.Count > 0);
        Assert.NotNull(LoadingScreen.BeforeMenu);
        Assert.False(Menu.isTouchable);
        run.Until(() => BoxView.INSTANCE is { TakesClicks: true });
        Assert.Null(LoadingScreen.BeforeMenu);
        Assert.True(Menu.isTouchable);
    }

    /// <summary>
    /// Both announcements are made under an open box. Closing the box brings the settings, closing
    /// the settings brings the language page, in the order in which they were announced.
    /// </summary>
    [Fact]
    public void What_comes_unasked_waits_until_the_page_is_free()
    {
        using var run = Start();
        Box.Tell("box_age");
        Menu.INSTANCE!.Announce("settings");
        Menu.INSTANCE.Announce("language");
        run.Play(1);
        Assert.IsType<MenuMain>(Menu.INSTANCE.Top);
        Press(run, Key.Escape);
        Assert.IsType<MenuSetttings>(Menu.INSTANCE.Top);
        Press(run, Key.Escape);
        Assert.IsType<MenuSettingsLanguage>(Menu.INSTANCE.Top);
    }

    /// <summary>
    /// The reward is booked while the scene loads, before a box is answered. Energy goes from 1 to
    /// the full 8, and the pending experience drops to 0 so that it can't be paid again.
    /// </summary>
    [Fact]
    public void A_new_level_pays_at_once_and_then_tells_one_after_the_other()
    {
        using var run = Start(() =>
        {
            Constants.missionExpAdd = 45;
            Profile.Energy = 1;
            Profile.Item1Name = "bullet";
            Constants.isTutorial = false;
        });
        Assert.Equal((45, 0, 3, 8), (Profile.Exp, Constants.missionExpAdd, Profile.Gold, Profile.Energy));
        // The granted grenade goes into the stock and doesn't push the bullet out of its slot.
        Assert.Equal(("bullet", 1), (Profile.Item1Name, ProfileItemConfigs.GetItemData("grenade")!.countSafe));
        Assert.Equal(2, Boxes.Open.Count);
        run.Tap(Key.Escape);
        // Waits just until the first box is gone, so that the next key meets the second one while
        // it is still fading in.
        run.Until(() => Boxes.Open.Count == 1);

        // The second box cannot be read yet.
        run.Tap(Key.Escape);
        run.Play(0.5f);
        Assert.False(Assert.Single(Boxes.Open).IsEnded);
        Press(run, Key.Escape);
        Assert.Empty(Boxes.Open);
        // Still one grenade: closing the boxes pays nothing more.
        Assert.Equal(1, ProfileItemConfigs.GetItemData("grenade")!.countSafe);
    }

    /// <summary>
    /// The gems of these tests are the profile's Gold. The condition is true throughout, so the
    /// price, the money and the tag of the box decide whether the grenade is granted.
    /// </summary>
    static Deal GrenadeFor(int gems) =>
        new(new Price(MoneyType.Gold, gems), () => true, () => Profile.Grant("grenade,1"));

    /// <summary>
    /// With 100 gems and a price of 30, OK leaves 70 and one grenade. A price of -5 makes no deal,
    /// so it neither adds gems nor gives the grenade, and cancelling changes nothing.
    /// </summary>
    [Theory]
    [InlineData(100, 30, "okButton", 70, 1)]
    [InlineData(100, 30, "cancelButton", 100, 0)]
    [InlineData(100, -5, "okButton", 100, 0)]
    [InlineData(10, 30, "cancelButton", 10, 0)]
    public void A_deal_is_made_once_or_not_at_all(int gems, int price, string button, int left, int grenades)
    {
        using var run = Start();
        Profile.Gold = gems;
        MessageBox.Show(MessageBox.TAG_BUY_ITEM, GrenadeFor(price));
        run.Click(button);
        // The click came in the moment the box was shown, so it must not have answered it.
        Assert.Single(Boxes.Open, box => !box.IsEnded);
        run.Play(0.3f);
        // The second click meets a box that has already been answered. If it counted too, 100 gems
        // would fall to 40 instead of 70.
        run.Click(button);
        run.Click(button);
        run.Play(0.5f);
        Assert.Equal((left, grenades, 0), (Profile.Gold, ProfileItemConfigs.GetItemData("grenade")!.countSafe, Boxes.Open.Count));
    }

    /// <summary>
    /// At a price of 0 the tag decides: buying an item and refreshing an activity go through, while
    /// the tags for caps and money refuse, so that a missing price can't give things away.
    /// </summary>
    [Theory]
    [InlineData(MessageBox.TAG_BUY_ITEM, 1)]
    [InlineData(MessageBox.TAG_REFRESH_ACTIVITY, 1)]
    [InlineData(MessageBox.TAG_BUY_IN_CAP, 0)]
    [InlineData(MessageBox.TAG_REFRESH_MONEY, 0)]
    [InlineData(MessageBox.TAG_REFRESH_CAPMENU, 0)]
    public void Some_things_are_free_and_others_are_never_had_for_nothing(int tag, int grenades)
    {
        using var run = Start();
        MessageBox.Show(tag, GrenadeFor(0));
        run.Play(0.3f);
        Click(run, "okButton");
        Assert.Equal(grenades, ProfileItemConfigs.GetItemData("grenade")!.countSafe);
    }

    [Fact]
    public void Money_that_has_gone_before_the_answer_is_told()
    {
        using var run = Start();
        Profile.Gold = 100;
        MessageBox.Show(MessageBox.TAG_BUY_ITEM, GrenadeFor(30));
        run.Play(0.3f);
        // The money was enough when the box opened and isn't when it is answered. The price has to
        // be checked again at the click, or the gems would go to -20.
        Profile.Gold = 10;
        Click(run, "okButton");
        Assert.Equal((10, 0), (Profile.Gold, ProfileItemConfigs.GetItemData("grenade")!.countSafe));
        string gems = WordResources.GetWord("money_Gold");
        Assert.Equal(WordResources.Format("dialog_short", "", "", gems), Assert.Single(Boxes.Open).Title);
    }

    /// <summary>
    /// Without a menu the gold is booked and no box opens. Loading the menu shows the box with the
    /// whole reward text and leaves the gold at 20, so telling doesn't pay a second time.
    /// </summary>
    [Fact]
    public void A_reward_is_granted_at_once_and_told_when_there_is_a_menu()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        GrantedRewards.Give("gold,20;unicorn,1");
        Assert.Equal((20, 0), (Profile.Gold, Boxes.Open.Count));
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        Assert.Equal((20, "gold,20;unicorn,1"), (Profile.Gold, Assert.Single(Boxes.Open).PanelDetail));
    }

    /// <summary>
    /// The slots start as M629 and M21. AK47 replaces the weapon in the clicked slot; M21, which
    /// already sits in the second, changes places with M629 instead of being carried twice. Escape,
    /// the case without a slot, changes nothing.
    /// </summary>
    [Theory]
    [InlineData("AK47", "slot1", "AK47", "M21")]
    [InlineData("AK47", "slot2", "M629", "AK47")]
    [InlineData("M21", "slot1", "M21", "M629")]
    [InlineData("M629", "", "M629", "M21")]
    public void A_weapon_goes_into_the_slot_that_is_clicked(string weapon, string slot, string first, string second)
    {
        using var run = Start(() => Profile.Gun2Name = "M21");
        MessageBox.Show(MessageBox.TAG_EQUIP_WEAPON, message: weapon);
        run.Play(0.5f);
        if (slot == "") Press(run, Key.Escape);
        else Click(run, slot);
        Assert.Equal((first, second, 0), (Profile.Gun1Name, Profile.Gun2Name, Boxes.Open.Count));
    }

    /// <summary>
    /// M629 starts in the first slot. If the second is empty, AK47 goes there and nothing is lost;
    /// if both are full, it replaces the first.
    /// </summary>
    [Theory]
    [InlineData("", "M629", "AK47")]
    [InlineData("M21", "AK47", "M21")]
    public void The_enter_key_fills_an_empty_slot_first(string gun2, string first, string second)
    {
        using var run = Start(() => Profile.Gun2Name = gun2);
        MessageBox.Show(MessageBox.TAG_EQUIP_WEAPON, message: "AK47");
        run.Play(0.5f);
        Press(run, Key.Enter);
        Assert.Equal((first, second), (Profile.Gun1Name, Profile.Gun2Name));
    }

    /// <summary>
    /// Needs no dialog: an empty slot is filled, whichever it is, and with two weapons the first
    /// one gives way.
    /// </summary>
    [Theory]
    [InlineData("", "M21", "AK47", "M21")]
    [InlineData("M629", "", "M629", "AK47")]
    [InlineData("M629", "M21", "AK47", "M21")]
    public void A_weapon_from_a_package_goes_along(string gun1, string gun2, string first, string second)
    {
        using var run = Start(() => (Profile.Gun1Name, Profile.Gun2Name) = (gun1, gun2));
        Profile.TakeAlong("AK47");
        Assert.Equal((first, second), (Profile.Gun1Name, Profile.Gun2Name));
    }

    [Fact]
    public void Eating_ends_with_full_energy_and_takes_nothing_for_nothing()
    {
        using var run = Start(() => Profile.Energy = Profile.EnergyMax - 2);
        Profile.Grant("energypackS,3");
        MessageBox.Show(MessageBox.TAG_EAT_FOOD);
        run.Play(0.5f);
        // Two packs fill the missing two points and the panel closes by itself, so the third round
        // finds no item1Label and one of the three packs is left.
        for (int i = 0; i < 3; i++)
            if (Scene.Find("item1Label") != null) Click(run, "item1");
        Assert.Equal((8, 1, 0), (Profile.Energy, ProfileItemConfigs.GetItemData("energypackS")!.countSafe, Boxes.Open.Count));
        Profile.Energy = 1;
        MessageBox.Show(MessageBox.TAG_EAT_FOOD);
        run.Play(0.5f);
        // There is none of this food in stock. The click gives no energy, doesn't push the count
        // below 0, and leads away from the main page.
        Click(run, "item2");
        Assert.Equal((1, 0, 0), (Profile.Energy, ProfileItemConfigs.GetItemData("energypackB")!.countSafe, Boxes.Open.Count));
        Assert.IsNotType<MenuMain>(Menu.INSTANCE!.Top);
    }

    /// <summary>
    /// Each panel is clicked in the moment it opens, with no time played before. The weapon stays
    /// the first one, the energy stays 1 and the second panel is still open.
    /// </summary>
    [Fact]
    public void A_panel_refuses_clicks_until_its_dialog_has_faded_in()
    {
        using var run = Start(() => Profile.Energy = 1);
        Profile.Grant("energypackS,1");
        MessageBox.Show(MessageBox.TAG_EQUIP_WEAPON, message: "AK47");
        run.Click("slot1");
        run.Play(0.5f);
        Press(run, Key.Escape);
        MessageBox.Show(MessageBox.TAG_EAT_FOOD);
        run.Click("item1");
        run.Play(0.5f);
        Assert.Equal((Profile.FirstGun, 1, 1), (Profile.Gun1Name, Profile.Energy, Boxes.Open.Count));
    }

    /// <summary>
    /// A stored date one year back starts a new day and clears the count of 5. One year ahead keeps
    /// the count but brings the date back to the present, so that the days go on counting.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(1, 5)]
    public void The_same_date_of_an_earlier_year_is_a_new_day_and_that_of_a_later_one_was_a_wrong_clock(int years, int count)
    {
        using var run = Start(() => (Profile.lastGameDate, Profile.dailyEnergyCount) = (Clock.Utc.AddYears(years), 5));
        Assert.Equal((count, Clock.Utc.Year), (Profile.dailyEnergyCount, Profile.lastGameDate.Year));
    }

    [Fact]
    public void What_an_answer_opens_comes_before_what_was_waiting()
    {
        using var run = Start();
        // The second box is shown from within the answer to the first, when the third is already
        // waiting, and still goes in front of it.
        new Box { Title = "first", Ok = "OK", Accepted = () => new Box { Title = "second", Ok = "OK" }.Show() }.Show();
        new Box { Title = "third", Ok = "OK" }.Show();
        run.Play(0.3f);
        Press(run, Key.Enter);
        Assert.Equal(["second", "third"], Boxes.Open.Select(box => box.Title));
    }

    [Fact]
    public void A_lesser_message_never_replaces_an_urgent_one()
    {
        using var run = Start();
        var first = AdvanceMessage.Show("5:00 left", priority: 0)!;
        run.Play(0.3f);
        // A caller may change the text while the message is open; one step is enough to show it.
        first.Text = "4:59 left";
        run.Step();
        Assert.Equal("4:59 left", Scene.Find("textLabel")!.Get<Label>()!.Shown);
        var urgent = AdvanceMessage.Show("Not verified", priority: 1);
        // Null tells the caller that the message was dropped, not put in a queue: only the urgent
        // one is open afterwards.
        Assert.Null(AdvanceMessage.Show("4:00 left", priority: 0));
        run.Play(0.5f);
        Assert.Same(urgent, Assert.Single(Boxes.Open));
        Press(run, Key.Enter);
        Assert.NotNull(AdvanceMessage.Show("3:00 left", priority: 0));
    }

    /// <summary>
    /// The offer needs a festival, enough gold, some time since the last offer and a player who
    /// doesn't own the weapon yet. The steps add or remove these conditions one at a time.
    /// </summary>
    [Fact]
    public void In_a_festival_missions_are_followed_now_and_then_by_the_offer_of_its_weapon()
    {
        using var run = Start();
        Assert.Equal(0, OffersAfterMission());
        OpenStore.Festivals(hours: 24);
        Assert.Equal(0, OffersAfterMission());
        Profile.UpdateGold(1000);
        Assert.Equal(1, OffersAfterMission());
        Assert.Equal(0, OffersAfterMission());
        run.Play(300);
        Assert.Equal(1, OffersAfterMission());
        // The waiting time passes once more, so the missing offer that follows comes from owning
        // the weapon, not from the pause.
        run.Play(300);
        Profile.Grant("ghost,1");
        Assert.Equal(0, OffersAfterMission());

        // Pretends to return from a mission. The flag has to be set before the scene loads, and
        // Escape clears an offer so that the next call counts from none.
        int OffersAfterMission()
        {
            MissionReturn.isFromGame = true;
            run.LoadScene(MenuLoader.SceneName);
            run.Play(0.5f);
            int offers = Boxes.Open.Count;
            Press(run, Key.Escape);
            return offers;
        }
    }

    [Fact]
    public void A_failed_download_can_be_tried_again_or_left()
    {
        using var run = Start();
        // Weapons that are present need no download, and the empty name between the commas is
        // passed over.
        Assert.False(MessageBoxDownloadAssets.IsNeedDownload("AK47,,M629"));
        MessageBox.Show(MessageBox.TAG_DOWNLOAD_ASSETS, message: "AK47,_Scene99");
        run.Play(0.5f);
        // The bundle can't be had, so each click ends in the error again. The second round shows
        // that the button still works after a failure.
        for (int i = 0; i < 2; i++)
        {
            Click(run, "okButton");
            run.Until(() => Scene.Find("errorObject") != null);
        }
        Press(run, Key.Escape);
        Assert.Empty(Boxes.Open);
    }

    [Fact]
    public void Settings_act_at_once_and_survive_a_restart()
    {
        using var save = new TempFolder();
        var options = Bot.HeadlessGame.Options() with { SaveFolder = save.Path, WebHandler = new TakenReward() };
        // The block ends the first run before the second one opens the same save folder, so the
        // later values come from the disk.
        using (var run = new HeadlessRun(options))
        {
            run.LoadScene(MenuLoader.SceneName);
            run.Play(0.5f);
            Click(run, "settings");
            Click(run, "musicCheck");
            Click(run, "changeLanguage");
            Click(run, "language001");
            // The title is read without a restart or a new scene, which shows that the language
            // changes in the open page.
            string title = Menu.INSTANCE!.Top!.Owner.Find("title")!.Get<Label>()!.Shown;
            Assert.Equal(WordResources.GetWord("box_language", "Chinese"), title);
            Press(run, Key.Escape);
            Click(run, "editName");
            run.Send(InputEvent.Typed("Hitler"));
            run.Tap(Key.Enter);
            run.Play(0.5f);
            Assert.DoesNotContain("Hitler", Profile.userName);
        }
        using var again =
            new HeadlessRun(Bot.HeadlessGame.Options() with { SaveFolder = save.Path, WebHandler = new TakenReward() });
        Profile.LoadAll();
        // Music was switched off, and sound, which nobody touched, must have stayed on.
        Assert.Equal((false, true, "Chinese"), (Profile.musicEnable, Profile.soundEnable, Profile.Language));
    }

    /// <summary>
    /// A point takes 600 seconds. 1250 seconds give two points and leave 50; 5000 give eight and
    /// leave 200, though the energy stops at 8. A time 9000 seconds ahead gives nothing and is set
    /// to now, or recovery would stand still until then.
    /// </summary>
    [Theory]
    [InlineData(3, 1250, 5, 50)]
    [InlineData(7, 5000, 8, 200)]
    [InlineData(3, -9000, 3, 0)]
    public void Energy_comes_back_every_ten_minutes(int energy, int secondsAgo, int expected, int remainder)
    {
        using var run = new GameRun();
        Profile.LoadAll();
        Profile.Energy = energy;
        Profile.lastUpdateEnergyTime = Clock.Utc.AddSeconds(-secondsAgo);
        EnergyRecovery.Update();
        Assert.Equal(expected, Profile.Energy);
        Assert.Equal(remainder, (Clock.Utc - Profile.lastUpdateEnergyTime).TotalSeconds, 1.0);
    }
}
