using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>The shop and its offers by clicks and keys.</summary>
public sealed class ShopTests
{
    const int GemsOfThirdPack = 360;

    static MenuAbs Top => Menu.INSTANCE!.Top!;

    static ProfileGunData Gun(string name) => ProfileGunData.GetGunData(name);

    static GameRun Open(string route, Action? prepare = null, params (string, string)[] files)
    {
        var run = new GameRun([.. FixedBalance.Files, .. files]);
        Profile.LoadAll();
        (Profile.Cash, Profile.Gold) = (100, 5);
        Constants.isTutorial = false;
        prepare?.Invoke();
        run.LoadScene(MenuLoader.SceneName);
        run.Play(1);
        if (route != "") Menu.INSTANCE!.Go(route);
        run.Play(1);
        return run;
    }

    static MenuShopItem? Card(string name) =>
        Scene.All<MenuShopItem>().Find(card => card.Owner.ActiveInScene && card.nameLabel.Shown == name);

    /// <summary>Answers the till, and waits three seconds, within which the store takes no second order.</summary>
    static void Pay(GameRun run, string answer = "okButton")
    {
        Click(run, answer);
        if (Boxes.TakeKeys) Click(run, "okButton");
        run.Play(3);
    }

    [Fact]
    public void A_pack_is_cancelled_and_bought_with_its_first_bonus_and_then_without()
    {
        using var run = Open("gun:AK47");
        DiscountData.Current = new();
        Click(run, "moreGold");
        Assert.IsType<MenuShop>(Top);
        for (int i = 0; i < 3; i++)
        {
            run.Click(Card($"{GemsOfThirdPack}")!.Owner);
            run.Play(0.5f);
            Assert.Equal(i < 2, Boxes.Open[0].Text.Contains(WordResources.GetWord("till_first")));
            Pay(run, i == 0 ? "cancelButton" : "okButton");
            int bonus = i == 0 ? 0 : GemsOfThirdPack / 2;
            Assert.Equal(5 + i * GemsOfThirdPack + bonus, Profile.Gold);
        }
        Assert.Equal(10, Profile.EnergyMax);
        Assert.Null(Scene.Find("energyTipObj"));
        Press(run, Key.Escape);
        Assert.IsType<MenuArsenalWeapon>(Top);
    }

    [Theory]
    [InlineData("", StoreGoods.Cash)]
    [InlineData("0.2", StoreGoods.Cash)]
    [InlineData("0.2", StoreGoods.Gold)]
    public void A_card_tells_what_a_purchase_grants(string sale, StoreGoods goods)
    {
        using var run = Open($"shop:{goods}", () => PurchaseTimesData.INSTANCE.AddCashPurchaseTimes(4));
        DiscountData.Current = new() { CASH1 = sale, CASH4 = sale, GOLD0 = sale };
        run.Play(1.1f);
        static int Number(Label label) => label.Text == "" ? 0 : int.Parse(label.Text.Trim('+').Replace(",", ""));
        foreach (var entry in StoreEntry.All.Where(entry => entry.Goods == goods))
        {
            var card = (MenuShopItemCommon)Scene.Find($"card{entry.Index:000}")!.Get<MenuShopItem>()!;
            Assert.Equal(entry.Reward, $"{goods},{Number(card.nameLabel) + Number(card.addLabel)}".ToLowerInvariant());
        }
    }

    [Theory]
    [InlineData("shop:gold")]
    [InlineData("shop:package")]
    public void Cards_that_are_pulled_aside_spring_back(string page)
    {
        using var run = Open(page);
        var shelf = Scene.All<CardShelf>().Find(shelf => shelf.Owner.ActiveInScene)!;
        var cards = Scene.All<MenuShopItem>().FindAll(card => card.Owner.ActiveInScene);
        var (first, last) = (cards.Min(Place), cards.Max(Place));
        Assert.True(last > UICamera.Width / 2 || first == -last);
        shelf.scroll.Offset = new(150, 0);
        shelf.scroll.Settle();
        run.Play(3);
        Assert.Equal(first, cards.Min(Place), 0.1f);

        static float Place(MenuShopItem card) => card.Owner.Position.X;
    }

    [Fact]
    public void An_offer_is_bought_equipped_and_gone()
    {
        using var run = Open("shop:package");
        string reward = StoreEntry.Package(2).Reward;
        run.Click(Card(StoreEntry.Package(2).Title)!.Owner);
        run.Play(1);
        Click(run, "buyButton");
        Assert.IsType<MenuShop>(Top);
        Pay(run);
        Assert.Equal((true, "MP5"), (Gun("MP5").isOwned, Profile.Gun2Name));
        Assert.Equal(100 + KnownReward.Amount(reward, "cash"), Profile.Cash);
        Assert.Null(Card(StoreEntry.Package(2).Title));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Chests_tell_of_their_days_limit_while_there_is_one(bool isTonedDown)
    {
        using var run = Open("");
        Profile.isRiverCrab = isTonedDown;
        Menu.INSTANCE!.Go("package:7");
        Assert.Equal(isTonedDown ? WordResources.Format("sale_limit", 2) : "", Top.Owner.Find("noteLabel")!.Get<Label>()!.Shown);
    }

    [Fact]
    public void The_top_bar_sells_the_running_sale_and_the_next_one_follows()
    {
        using var run = Open("", () => SaleControl.DebugWeapon(0));
        Click(run, "pack");
        Assert.IsType<MenuPackageSales>(Top);
        Click(run, "buyButton");
        Pay(run, "cancelButton");
        Assert.IsType<MenuPackageSales>(Top);
        Press(run, Key.Escape);
        Profile.Grant("AK47,1");
        run.Play(1);
        Click(run, "pack");
        Assert.IsType<MenuGemSales>(Top);
        Click(run, "buyButton");
        Pay(run);
        Assert.Equal((125, null), (Profile.Gold, SaleControl.Offer));
        Assert.IsType<MenuMain>(Top);
    }

    [Theory]
    [InlineData(-25)]
    [InlineData(25)]
    public void A_sale_goes_on_though_the_servers_clock_is_a_day_off(int hours)
    {
        long time = new DateTimeOffset(GameSetup.Options().StartDate.AddHours(hours)).ToUnixTimeMilliseconds();
        using var run = new ScriptedServer(url => url.Contains("k=time") ? $"{time}" : "500").StartGame();
        Profile.LoadAll();
        Constants.isTutorial = false;
        SaleControl.DebugWeapon(0);
        SaleControl.packageStartTime += TimeSpan.FromHours(hours - 1);
        run.LoadScene(MenuLoader.SceneName);
        run.Play(3);
        Assert.Equal(StoreEntry.Package(0), SaleControl.Offer);
        Assert.InRange(SaleControl.SecondsLeft, 23 * 3600 - 5, 23 * 3600);
    }

    [Fact]
    public void Without_a_sale_the_button_leads_by_one_offer_to_all_of_them()
    {
        using var run = Open("", () => ProfileStgData.currentBlock = SaleControl.SALE_NUM);
        Click(run, "pack");
        Assert.Equal("18", Assert.IsType<WeaponMasterSales>(Top).Detail);
        Press(run, Key.Escape);
        Assert.IsType<MenuShop>(Top);
        Press(run, Key.Escape);
        Profile.Grant("M60,1");
        Click(run, "pack");
        Assert.IsType<MenuShop>(Top);
    }

    [Fact]
    public void After_the_fifth_map_the_sales_of_the_fourth_go_on()
    {
        using var run = Open("", () =>
        {
            ProfileStgData.currentBlock = SaleControl.SALE_NUM + 1;
            SaleControl.DebugWeapon(SaleControl.SALE_NUM - 1);
        });
        Click(run, "pack");
        Assert.IsType<MenuPackageSales>(Top);
        Press(run, Key.Escape);
        Profile.Grant("M249,1");
        run.Play(1.5f);
        Click(run, "pack");
        Assert.IsType<MenuGemSales>(Top);
    }

    [Fact]
    public void Each_visit_to_the_arsenal_brings_one_offer()
    {
        using var run = Open("loadout");
        for (int visit = 0; visit < 2; visit++)
        {
            run.Click(Top.Owner.GetBelow<ArsenalPromotion>()!.Owner);
            run.Play(1.5f);
            Assert.IsType<WeaponMasterSales>(Top);
            Press(run, Key.Escape);
            run.Play(3);
            Assert.IsType<MenuArsenal>(Top);
            Press(run, Key.Escape);
        }
    }

    [Fact]
    public void A_sale_closes_with_its_time_and_without_one_nothing_opens()
    {
        using var run = Open("weapon-sale", () => SaleControl.DebugWeapon(1));
        Assert.IsType<MenuPackageSales>(Top);
        run.Play(0.5f);
        SaleControl.SetSale(null);
        run.Play(1);
        Assert.IsType<MenuMain>(Top);
        foreach (string route in new[] { "weapon-sale", "gem-sale", "festival-offer:9", "package:3", "package:99",
            "package:nothing" })
            Menu.INSTANCE!.Go(route);
        Assert.True(Menu.isTouchable);
        Assert.IsType<MenuMain>(Top);
    }

    [Fact]
    public void Who_lacks_money_buys_the_pack_that_covers_it_and_then_the_weapon()
    {
        using var run = Open("gun:AK47");
        Click(run, "mainButton");
        Click(run, "okButton");
        Pay(run);
        Assert.Equal(2100, Profile.Cash);
        Click(run, "mainButton");
        Click(run, "okButton");
        Assert.Equal((true, 300), (Gun("AK47").isOwned, Profile.Cash));
    }

    [Fact]
    public void With_the_till_closed_nothing_is_for_sale_and_a_shortfall_tells_where_money_is()
    {
        string edition = File.ReadAllText(Path.Combine(GameSetup.Options().ContentFolders[0], "wynconfig.txt"));
        using var run = Open("", null, ("wynconfig.txt", edition.Replace("\"till\": true", "\"till\": false")));
        foreach (string button in new[] { "moreCash", "moreGold", "pack", "monthCard", "6packages" })
            Assert.Null(Scene.Find(button));
        MessageBox.ShowShortfall(new(MoneyType.Cash, 5000));
        run.Play(0.5f);
        Assert.Contains(WordResources.GetWord("dialog_short_Cash"), Assert.Single(Boxes.Open).Text);
        Assert.Null(Scene.Find("cancelButton"));
    }

    [Theory]
    [InlineData("closeButton", "")]
    [InlineData("buyButton", "cancelButton")]
    [InlineData("buyButton", "okButton")]
    public void An_offer_before_a_mission_lets_it_start_once_and_not_under_the_till(string button, string answer)
    {
        using var run = Open("missions", () => ProfileStgData.currentBlock = 1);
        int starts = 0;
        run.Until(() => MissionStart.Interlude!(() => starts++));
        run.Play(1);
        Click(run, button);
        Assert.Equal(answer == "" ? 1 : 0, starts);
        if (answer != "") Pay(run, answer);
        Assert.Equal(1, starts);
        Assert.IsType<MenuMission>(Top);
    }

    [Fact]
    public void Keys_alone_buy_a_pack_and_leave_the_page_behind_as_it_was()
    {
        using var run = Open("gun:AK47");
        Menu.INSTANCE!.Go("shop:gold");
        run.Play(0.5f);
        foreach (var key in new[] { Key.Q, Key.E, Key.Q, Key.Down, Key.Enter, Key.Enter })
            Press(run, key);
        Assert.Equal((5, true), (Profile.Gold, Profile.Cash > 2000));
        Press(run, Key.Enter);
        Press(run, Key.Escape);
        Assert.Equal("AK47", Scene.Find("titleLabel")!.Get<Label>()!.Shown);
    }

    [Fact]
    public void A_key_that_is_hammered_buys_no_offer()
    {
        using var run = Open("package:24");
        for (int i = 0; i < 6; i++) Press(run, Key.Enter);
        Assert.False(Profile.isUserBuy);
    }
}
