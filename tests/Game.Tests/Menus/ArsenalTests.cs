/*
 * Plays the weapon, upgrade, item and offer pages of the menu with simulated clicks and keys, then
 * compares the profile, the topmost page and the shown labels with exact values. Open builds the
 * run: it loads the profile, fills the purse with 10,000 cash, 500 gold and 100 silver, loads the
 * menu scene and goes to a route. Profile, Menu.INSTANCE, Scene and Boxes are static, so a run has
 * to exist before a test reads them, and it is disposed when the test ends. Sums such as 8,200 or
 * 9,960 follow from that purse and from the prices in FixedBalance.Files.
 */
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>The arsenal by clicks and keys.</summary>
public sealed class ArsenalTests
{
    /// <summary>
    /// Read anew at each use, because the topmost page changes while a test walks through the menu.
    /// It fails if no menu has been loaded.
    /// </summary>
    static MenuAbs Top => Menu.INSTANCE!.Top!;

    /// <summary>
    /// Looked up at each use, so an assertion after a purchase sees the present state and not that
    /// of the start.
    /// </summary>
    static ProfileGunData Rifle => ProfileGunData.GetGunData("AK47");

    /// <summary>
    /// The order matters: LoadAll comes before the purse, which it could otherwise overwrite, and
    /// prepare runs after the defaults but before the scene, so a test can replace the purse or
    /// grant weapons before the menu is built. With an empty route the menu stays on the page that
    /// it chose by itself.
    /// </summary>
    static GameRun Open(string route, Action? prepare = null, params (string, string)[] files)
    {
        var run = new GameRun([.. FixedBalance.Files, .. files]);
        Profile.LoadAll();
        (Profile.Cash, Profile.Gold, Profile.Silver) = (10_000, 500, 100);
        Constants.isTutorial = false;
        prepare?.Invoke();
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        if (route != "") Menu.INSTANCE!.Go(route);
        run.Play(1);
        return run;
    }

    /// <summary>
    /// The order of the rifles on the strip. After counts places in it, and an index in it gives
    /// the name of a tab, so index 3 is "tab003".
    /// </summary>
    static string[] Rifles => ProfileGunConfigs.GetGunArray((int)GunType.Rifle);

    /// <summary>The rifle that lies so many places after another on the strip, or the one at its end.</summary>
    static string After(string gun, int places) =>
        Rifles[Math.Clamp(Array.IndexOf(Rifles, gun) + places, 0, Rifles.Length - 1)];

    /// <summary>
    /// Fails if no object has this name. Titles are shown in capitals, which is why weapon names
    /// are compared after ToUpperInvariant.
    /// </summary>
    static string Text(string name) => Scene.Find(name)!.Get<Label>()!.Shown;

    /// <summary>
    /// The price of a step is read at the level it leads to, so two levels cost the gold of level 1
    /// plus that of level 2.
    /// </summary>
    static int GemsForClip(int levels) => Enumerable.Range(1, levels)
        .Sum(level => (int)GunDataResources.GetGun("AK47")!.Get(level, GunAccessType.Clip)!.upgradeGold);

    [Fact]
    public void A_weapon_is_bought_equipped_upgraded_and_collected_by_clicks()
    {
        // Buying takes 1,800 of the 10,000 cash and leaves 8,200. The first clip level takes
        // another 40 and leaves 8,160.
        using var run = Open("loadout");
        Menu.INSTANCE!.Go("gun:AK47");
        run.Play(1);
        Click(run, "mainButton");
        Click(run, "okButton");
        Assert.Equal((true, 8200), (Rifle.isOwned, Profile.Cash));
        Click(run, "slot1");
        Assert.Equal("AK47", Profile.Gun1Name);

        Click(run, "mainButton");
        Assert.IsType<MenuUpgrade>(Top);
        Click(run, "clip");
        Click(run, "mainButton");
        // The upgrade is paid at its start, while the level stays at 0 and the button is gone. The
        // level rises to 1 after the wait and one more click.
        Assert.Equal((8160, 0), (Profile.Cash, Rifle.levels[(int)GunAccessType.Clip]));
        Assert.Null(Scene.Find("mainButton"));
        Assert.Contains(Scene.All<GoldBoomEffectItemTrace>(), coin => coin.IsRunning);
        run.Play(60);
        Click(run, "mainButton");
        Assert.Equal(1, Rifle.levels[(int)GunAccessType.Clip]);

        // Escape goes back one page at a time, from the upgrade to the weapon and from there to
        // the first page.
        Press(run, Key.Escape);
        Assert.IsType<MenuArsenalWeapon>(Top);
        Press(run, Key.Escape);
        Assert.IsType<MenuFirstpage>(Top);
    }

    [Fact]
    public void A_skin_that_was_tried_on_can_be_worn_as_soon_as_the_body_brings_it()
    {
        // The barrel starts one level below the second skin, so trying on skin2 leaves
        // textureLevel at 1. The upgrade then reaches that level, and the skin that was tried on
        // is worn without another click on skin2.
        using var run = Open("upgrade:AK47", () =>
        {
            Profile.Grant("AK47,1");
            Rifle.levels[(int)GunAccessType.Barrel] = GunPart.LevelOfSecondSkin - 1;
        });
        Click(run, "skin2");
        Assert.Equal(1, Rifle.textureLevel);
        Click(run, "barrel");
        Click(run, "sideButton");
        Click(run, "okButton");
        Assert.Equal(2, Rifle.textureLevel);
    }

    /// <summary>
    /// The columns are the clicks, the seconds played after each of them and the levels bought. Two
    /// or six clicks without a pause buy one level, while two clicks 0.4 seconds apart buy two.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 1)]
    [InlineData(6, 0, 1)]
    [InlineData(2, 0.4f, 2)]
    public void A_double_click_buys_one_level(int clicks, float pause, int levels)
    {
        using var run = Open("upgrade:AK47", () => Profile.Grant("AK47,1"));
        Click(run, "clip");
        for (int i = 0; i < clicks; i++)
        {
            // The click goes straight to the run, so that the pause of the row is the time that
            // the test puts between two clicks.
            run.Click("sideButton");
            run.Play(pause);
        }
        Assert.Equal((levels, 500 - GemsForClip(levels)), (Rifle.levels[(int)GunAccessType.Clip], Profile.Gold));
    }

    [Fact]
    public void Keys_move_the_strip_the_class_and_the_parts_but_ask_before_they_spend_gems()
    {
        using var run = Open("gun:AK47", () => Profile.Grant("AK47,1"));
        // No time is played between the two presses of Right, so the second must count although
        // the strip has not come to rest. From two places on, Left goes back to one and the wheel
        // back to the AK47 itself.
        run.Tap(Key.Right);
        Press(run, Key.Right);
        Assert.Equal(After("AK47", 2).ToUpperInvariant(), Text("titleLabel"));
        Press(run, Key.Left);
        // The pointer is put in the middle of the window before the wheel turns, so the place
        // where the wheel acts is known.
        run.Send(InputEvent.MouseAt(Screen.Size / 2));
        run.Send(new InputEvent(InputKind.Wheel, Value: new(0, 1)));
        run.Play(0.5f);
        Assert.Equal("AK47", Text("titleLabel"));
        Press(run, Key.E);
        Assert.Equal(2, Scene.Find("classes")!.Get<Tabs>()!.Chosen);
        // Q undoes the E before it. Right then leads to a weapon that was not granted, so Enter
        // opens one box, and Escape closes it before the route changes.
        Press(run, Key.Q);
        Press(run, Key.Right);
        Press(run, Key.Enter);
        Assert.Single(Boxes.Open);
        Press(run, Key.Escape);

        Menu.INSTANCE!.Go("upgrade:AK47");
        run.Play(0.5f);
        Press(run, Key.Digit6);
        Assert.Equal(WordResources.GetWord("part_Clip"), Text("partLabel"));
        // The focus is set by hand on the button that costs gems. The first Enter leaves the gold
        // at 500, and the second one spends it.
        Focus.Current = Scene.Find("sideButton")!.Get<Control>();
        Press(run, Key.Enter);
        Assert.Equal(500, Profile.Gold);
        Press(run, Key.Enter);
        Assert.Equal((500 - GemsForClip(levels: 1), 1), (Profile.Gold, Rifle.levels[(int)GunAccessType.Clip]));
    }

    [Theory]
    [InlineData("gun:AK47")]
    [InlineData("item:grenade")]
    public void Enter_is_about_what_is_shown_however_it_was_chosen(string route)
    {
        // The purse is far larger than usual, so that a lack of money doesn't decide what Enter
        // does.
        using var run = Open(route, () => (Profile.Cash, Profile.Gold) = (10_000_000, 10_000));
        string first = Text("titleLabel");
        // Clicks the tab after the chosen one: if place 0 is chosen, the name becomes "tab001".
        run.Click($"tab{Scene.Find("strip")!.Get<TabStrip>()!.Chosen + 1:000}");
        run.Play(0.5f);
        AskByEnter();
        for (int i = 0; i < 3; i++)
        {
            run.Send(new InputEvent(InputKind.Wheel, Value: new(0, -1)));
            run.Play(0.5f);
        }
        AskByEnter();

        // The title must differ from the first one, or the test would prove nothing about a new
        // choice. Enter must open one box and leave the title as it is; Escape closes the box, so
        // that the next call counts from zero again.
        void AskByEnter()
        {
            string shown = Text("titleLabel");
            Assert.NotEqual(first, shown);
            Press(run, Key.Enter);
            Assert.Equal((1, shown), (Boxes.Open.Count, Text("titleLabel")));
            Press(run, Key.Escape);
        }
    }

    [Theory]
    [InlineData("shotguns")]
    [InlineData("snipers")]
    public void Enter_asks_to_buy_also_after_a_click_on_a_class_with_fewer_weapons(string type)
    {
        // The last rifle is chosen first, so its place on the strip lies beyond the end of a class
        // with fewer weapons when the click changes the class.
        using var run = Open($"gun:{Rifles[^1]}", () => Profile.Cash = 10_000_000);
        Click(run, type);
        Press(run, Key.Enter);
        Assert.Single(Boxes.Open);
    }

    [Fact]
    public void A_part_chosen_by_its_number_is_upgraded_by_one_press_of_Enter()
    {
        using var run = Open("gun:AK47", () => Profile.Grant("AK47,1"));
        Click(run, "sideButton");
        Press(run, Key.Digit6);
        // Choosing the part by its number must cost nothing yet.
        Assert.Equal(10_000, Profile.Cash);
        run.Press(Key.Enter);
        run.Play(0.5f);
        // The key is pressed twenty more times without a release, as when it is held down. Only
        // the first press may count: 10,000 less 40 is 9,960, with the gold untouched and no box
        // open.
        for (int repeat = 0; repeat < 20; repeat++) run.Press(Key.Enter);
        Assert.Equal((9960, 500, 0), (Profile.Cash, Profile.Gold, Boxes.Open.Count));
    }

    [Fact]
    public void The_bar_for_damage_tells_all_weapons_apart()
    {
        // No scene is loaded, because the bars are computed from the weapon data alone.
        using var run = new GameRun();
        Profile.LoadAll();
        var damage = GunStat.AllOf("AK47")[0];
        float Fill(string gun, int[] levels) => damage.Fill(damage.Of(GunDataResources.GetGun(gun)!.GetTotalAccessory(levels)!));
        // From bare to full, the bar of each weapon must grow by 3 to 50 percent of its length,
        // enough to be seen. The strongest weapon fills it to exactly 1, so no bar runs over its
        // end.
        Assert.All(ProfileGunConfigs.allArray, gun => Assert.InRange(Fill(gun, GunLevels.Full) - Fill(gun, GunLevels.Bare), 0.03f, 0.5f));
        Assert.Equal(1, ProfileGunConfigs.allArray.Max(gun => Fill(gun, GunLevels.Full)));
    }

    [Fact]
    public void A_sale_that_begins_changes_the_price_on_the_open_page()
    {
        // The discounts start out empty and change while the page is open. A single step must be
        // enough for the page to notice, without being opened again.
        using var run = Open("item:grenade", () => DiscountData.Current = new());
        Assert.Null(Scene.Find("cutOffObj"));
        DiscountData.Current = new() { GRENADE = "0.25" };
        run.Step();
        Assert.NotNull(Scene.Find("cutOffObj"));
    }

    [Fact]
    public void The_dialog_sells_what_it_names_while_the_strip_moves_on()
    {
        using var run = Open("gun:AK47");
        string next = After("AK47", 1);
        run.Click($"tab{Array.IndexOf(Rifles, next):000}");
        // The button is clicked before any time is played after the click on the tab, so the strip
        // is still on its way from the AK47 to the next rifle. The dialog must sell and equip the
        // AK47, although the title shows the next rifle afterwards.
        run.Click("mainButton");
        run.Play(1);
        Click(run, "okButton");
        Click(run, "slot1");
        Assert.Equal(next.ToUpperInvariant(), Text("titleLabel"));
        Assert.Equal((true, false, "AK47"), (Rifle.isOwned, ProfileGunData.GetGunData(next).isOwned, Profile.Gun1Name));
    }

    /// <summary>
    /// A drag of 80 units falls back to the same weapon, and 180 to the left move on by one. A drag
    /// of 3,000 to the right runs past the beginning, where After limits the place -99 to the first
    /// rifle.
    /// </summary>
    [Theory]
    [InlineData(80, 0)]
    [InlineData(-180, 1)]
    [InlineData(3000, -99)]
    public void A_dragged_strip_snaps_to_the_nearest_weapon(float distance, int places)
    {
        using var run = Open("gun:M4");
        // The start is given in units of the interface and the distance is multiplied by
        // PixelsPerUnit, so the drag covers the same part of the strip in a window of another
        // size.
        var start = UICamera.ToPixels(new(250, -266));
        run.Send(InputEvent.MouseAt(start));
        run.Press(Key.MouseLeft);
        run.Send(InputEvent.MouseAt(start + new Vector2(distance, 0) * UICamera.PixelsPerUnit));
        run.Play(0.3f);
        run.Release(Key.MouseLeft);
        run.Play(0.5f);
        Assert.Equal(After("M4", places).ToUpperInvariant(), Text("titleLabel"));
    }

    [Fact]
    public void A_weapon_that_cannot_be_loaded_says_so_and_can_be_tried_again()
    {
        // The file's content is replaced by a word that can't be loaded. Loading must end with a
        // button to try again, and another try fails in the same way. Changing the class with Q
        // takes the button away.
        using var run = Open("gun:AK47", files: ("bundles/AK47/AK47_Acc.txt", "none"));
        Assert.False(MenuTurntable.Current!.IsLoading);
        Assert.NotNull(Scene.Find("retryButton"));
        run.Click("retryButton");
        run.Play(0.5f);
        Assert.NotNull(Scene.Find("retryButton"));
        Press(run, Key.Q);
        Assert.Null(Scene.Find("retryButton"));
    }

    [Fact]
    public void The_next_weapon_is_the_other_one_that_is_taken_along()
    {
        // The AK47 is granted and shown, but the button walks between the two weapons taken along:
        // the M4 set here and the M629 that the profile brings. After three clicks the M629 is
        // shown, first on its strip.
        using var run = Open("upgrade:AK47", () =>
        {
            Profile.Grant("AK47,1;M4,1");
            Profile.Gun2Name = "M4";
        });
        List<string> shown = [];
        for (int i = 0; i < 3; i++)
        {
            Click(run, "nextButtonObj");
            shown.Add(Text("titleLabel"));
        }
        Assert.Equal(["M629", "M4", "M629"], shown);
        Assert.Equal(0, Scene.Find("strip")!.Get<TabStrip>()!.Chosen);
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.Escape)]
    public void A_chest_pays_at_the_click_and_tells_later(Key answer)
    {
        // The record is replaced by one that pays 600 cash, so the sums are known: 10,000 becomes
        // 10,600 with one chest left, and the second chest makes 11,200.
        using var run = Open("item:boxcopper", () => Profile.Grant("boxcopper,2"),
            ("Prefabs/UI/boxcopper_record.xml", "<Object><ProfileBoxRecord rewardStrs=\"cash,600\" startTimes=\"1\"/></Object>"));
        string Coins() => Menu.INSTANCE!.mTopbar.Counter(MoneyType.Cash)!.label.Text;
        run.Click("mainButton");
        Assert.Equal((10_600, 1), (Profile.Cash, ProfileItemConfigs.GetItemData("boxcopper")!.countSafe));
        // The counter still shows the old sum while the profile has the new one. The box follows
        // within three seconds, and either key closes it.
        Assert.Equal("10000", Coins());
        Assert.InRange(run.Until(() => Boxes.Open.Count > 0), 0, 3);
        run.Play(1);
        Press(run, answer);
        Assert.Empty(Boxes.Open);
        Click(run, "mainButton");
        Assert.Equal(11_200, Profile.Cash);
    }

    [Fact]
    public void After_the_challenge_its_weapon_is_offered_once_and_never_to_its_owner()
    {
        // Sets what a finished challenge leaves behind, so the menu that is loaded next believes
        // that the player returns from it.
        void Challenge()
        {
            MissionReturn.isFromGame = true;
            GameStgLoader.missionName = CMissionName.WeaponLearn;
        }
        using (var run = Open("", Challenge))
        {
            Assert.IsType<MenuDailyWeaponOffer>(Top);
            Click(run, "buyButton");
            Click(run, "okButton");
            // The offer costs 14 of the 500 gold.
            Assert.Equal((true, 486), (Rifle.isOwned, Profile.Gold));
            Assert.IsType<MenuArsenalWeapon>(Top);
        }
        // The first run is disposed before this one starts. Here the weapon is granted beforehand,
        // so the menu goes to the missions instead of the offer.
        using (Open("", () =>
        {
            Challenge();
            Profile.Grant("AK47,1");
        }))
            Assert.IsType<MenuMission>(Top);
    }

    [Fact]
    public void Back_leads_home_also_from_where_the_menu_began()
    {
        // The menu begins at the missions, so Escape must first lead back there and then on to
        // pages that were not opened in this run.
        using var run = Open("", () => MissionReturn.isFromGame = true);
        Assert.IsType<MenuMission>(Top);
        Menu.INSTANCE!.Go("gun:AK47");
        run.Play(0.5f);
        List<Type> pages = [];
        for (int i = 0; i < 3; i++)
        {
            Press(run, Key.Escape);
            pages.Add(Top.GetType());
        }
        Assert.Equal([typeof(MenuMission), typeof(MenuFirstpage), typeof(MenuMain)], pages);
    }

    [Fact]
    public void An_energy_pack_is_bought_and_eaten_at_once()
    {
        using var run = Open("energy-offer", () => Profile.Energy = 2);
        Click(run, "bigButton");
        Click(run, "okButton");
        // The price is taken from ItemDeals, so the test holds also if the price of the pack
        // changes.
        Assert.Equal(500 - ItemDeals.PriceOf(ProfileItemConfigs.GetItemData("energypackB")!).Amount, Profile.Gold);
        Click(run, "item2");
        Assert.Equal(Profile.EnergyMax, Profile.Energy);
    }
}
