namespace Linxi.Game.Tests;

/// <summary>Purchases, upgrades and boxes below the screens. What the next game finds in the save counts.</summary>
public sealed class DealTests : IDisposable
{
    readonly SavedGame game = new SavedGame(FixedBalance.Files).Start();

    public void Dispose() => game.Dispose();

    static ProfileItemData Item(string name) => ProfileItemConfigs.GetItemData(name)!;

    static void SetPurse(int cash, int gems, int silver) => (Profile.Cash, Profile.Gold, Profile.Silver) = (cash, gems, silver);

    /// <summary>A part of the AK47 at this level, whose upgrade began so many seconds ago, or in the future.</summary>
    static GunPart Part(int level, int? startedAgo = null, GunAccessType type = GunAccessType.Clip)
    {
        Profile.Grant("AK47,1");
        var gun = ProfileGunData.GetGunData("AK47");
        gun.levels[(int)type] = level;
        gun.upgradeStartTimeStrs[(int)type] = startedAgo is { } seconds ? Clock.ToText(Clock.Utc.AddSeconds(-seconds)) : "";
        Profile.UpdateGun("AK47");
        return new GunPart("AK47", type);
    }

    [Theory]
    [InlineData("AK47", MoneyType.Cash, 1800, 0, 0, true)]
    [InlineData("AK47", MoneyType.Cash, 1799, 99, 99, false)]
    [InlineData("AK47", MoneyType.Gold, 0, 18, 0, true)]
    [InlineData("AK47", MoneyType.Silver, 0, 0, 9999, false)]
    [InlineData("M21", MoneyType.Silver, 0, 0, 10, true)]
    [InlineData("M21", MoneyType.Cash, 9999, 0, 0, false)]
    [InlineData("M629", MoneyType.Cash, 9999, 99, 99, false)]
    [InlineData("../x", MoneyType.Gold, 9999, 99, 99, false)]
    public void A_weapon_is_bought_with_all_that_it_costs_or_not_at_all(
        string gun, MoneyType money, int cash, int gems, int silver, bool isBought)
    {
        SetPurse(cash, gems, silver);
        Profile.UpdateAll();
        Assert.Equal(isBought, GunDeals.Buy(gun, money)?.Accept() ?? false);
        game.Start();
        Assert.Equal(isBought ? (0, 0, 0) : (cash, gems, silver), (Profile.Cash, Profile.Gold, Profile.Silver));
        Assert.Equal(isBought || gun == "M629", ProfileGunData.GetGunData(gun).isOwned);
    }

    [Fact]
    public void A_deal_is_made_once_and_checked_when_it_is_accepted()
    {
        SetPurse(5000, 100, 0);
        var (inCoins, inGems) = (GunDeals.Buy("AK47", MoneyType.Cash)!, GunDeals.Buy("AK47", MoneyType.Gold)!);
        var tooLate = GunDeals.Buy("M4", MoneyType.Gold, 0.15m)!;
        Assert.Equal([true, false, false], [inCoins.Accept(), inCoins.Accept(), inGems.Accept()]);
        int tooFew = Profile.Gold = tooLate.Price.Amount - 1;
        Assert.False(tooLate.Accept());
        Assert.Equal((3200, tooFew, 2), (Profile.Cash, Profile.Gold, Profile.gunCount));
    }

    [Theory]
    [InlineData(0, null, PartStatus.Idle)]
    [InlineData(0, 59, PartStatus.Running)]
    [InlineData(0, 60, PartStatus.Ready)]
    [InlineData(4, 3599, PartStatus.Running)]
    [InlineData(5, null, PartStatus.Full)]
    [InlineData(5, 9999, PartStatus.Full)]
    public void A_part_gives_one_level_whatever_is_clicked_twice(int level, int? startedAgo, PartStatus state)
    {
        var part = Part(level, startedAgo);
        SetPurse(1000, 100, 0);
        Assert.Equal(state, part.Status);
        var deals = new[] { part.Buy(MoneyType.Gold), part.Buy(MoneyType.Gold), part.Finish(99), part.Finish(99) };
        Assert.Equal(state is PartStatus.Idle or PartStatus.Running ? 1 : 0, deals.Count(deal => deal?.Accept() == true));
        Assert.Equal(state == PartStatus.Ready, part.Collect());
        Assert.False(part.Collect());
        Assert.Equal(Math.Min(level + 1, 5), part.Level);
    }

    [Fact]
    public void Coins_start_a_timer_that_runs_on_while_the_game_is_closed()
    {
        var part = Part(0);
        SetPurse(100, 0, 0);
        Profile.UpdateAll();
        Assert.Equal([true, false], new[] { part.Buy(MoneyType.Cash)!, part.Buy(MoneyType.Cash)! }.Select(deal => deal.Accept()));
        Assert.Equal((PartStatus.Running, 60, 60), (part.Status, part.SecondsLeft, Profile.Cash));
        Assert.False(part.Collect());

        game.Start();
        Assert.Equal(PartStatus.Running, part.Status);
        ProfileGunData.GetGunData("AK47").upgradeStartTimeStrs[(int)GunAccessType.Clip] = Clock.ToText(Clock.Utc.AddSeconds(-70));
        Assert.True(part.Collect());
        game.Start();
        Assert.Equal((PartStatus.Idle, 1), (part.Status, part.Level));
        int[] levels = ProfileGunData.GetGunData("AK47").levels;
        Assert.Equal(33, GunDataResources.GetGun("AK47")!.GetTotalAccessory(levels)!.clipVolume);
    }

    [Fact]
    public void A_clock_set_back_lengthens_no_wait()
    {
        var part = Part(3, startedAgo: -1_000_000);
        Assert.Equal((1800, 10), (part.SecondsLeft, part.FinishPrice));
        game.Start();
        Assert.InRange(part.SecondsLeft, 1790, 1800);
    }

    [Theory]
    [InlineData(600, 10, 10, 90)]
    [InlineData(600, 6, 6, 94)]
    [InlineData(601, 6, 6, 94)]
    public void Finishing_costs_at_most_what_the_player_saw(int secondsLeft, int shown, int price, int left)
    {
        var part = Part(4, startedAgo: 3600 - secondsLeft);
        SetPurse(0, 100, 0);
        var deal = part.Finish(shown)!;
        Assert.Equal(price, deal.Price.Amount);
        Assert.True(deal.Accept());
        Assert.Equal((left, 5), (Profile.Gold, part.Level));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 3)]
    public void The_third_level_of_the_body_brings_the_second_skin(int level, int skins)
    {
        Assert.True(Part(level, startedAgo: 9999, GunAccessType.Barrel).Collect());
        var gun = ProfileGunData.GetGunData("AK47");
        Assert.Equal((skins, skins == 3, false), (gun.textureState, GunDeals.Wear("AK47", 2), GunDeals.Wear("AK47", 3)));
        Assert.Equal(skins == 3 ? 2 : 1, gun.textureLevel);
    }

    [Theory]
    [InlineData("grenade", 100, "0.25", 80)]
    [InlineData("grenade", 100, "0.01", 100)]
    [InlineData("grenade", 100, "", 100)]
    [InlineData("grenade", 1, "3", 1)]
    [InlineData("energypackB", 30, "0.5", 20)]
    [InlineData("energypackB", 30, "0.2", 25)]
    [InlineData("energypackB", 10, "2", 3)]
    public void Label_and_purchase_know_one_price(string name, int cost, string discount, int price)
    {
        DiscountData.Current.GRENADE = DiscountData.Current.ENERGYPACKB = discount;
        Item(name).cost = cost;
        SetPurse(0, price, 0);
        Assert.Equal(price, ItemDeals.PriceOf(Item(name)).Amount);
        Assert.True(ItemDeals.Buy(Item(name))!.Accept());
        Assert.False(ItemDeals.Buy(Item(name))!.Accept());
        Assert.Equal((0, 1), (Profile.Gold, Item(name).countSafe));
    }

    [Theory]
    [InlineData("boxcopper", true)]
    [InlineData("boxsilver", true)]
    [InlineData("boxgold", true)]
    [InlineData("socks", true)]
    [InlineData("grenade", false)]
    [InlineData("energypackS", false)]
    public void What_a_box_holds_is_in_the_save_before_its_lid_opens(string name, bool opens)
    {
        Profile.Grant($"{name},1");
        string reward = ItemDeals.Open(Item(name));
        Assert.Equal((opens, ""), (reward != "", ItemDeals.Open(Item(name))));
        var granted = RewardItem.Parse(reward).ToLookup(item => item.Kind.ToLowerInvariant(), item => item.Amount ?? 0);

        game.Start();
        Assert.Equal(800 + granted["cash"].Sum(), Profile.Cash);
        Assert.Equal((granted["gold"].Sum(), 10 + granted["silver"].Sum()), (Profile.Gold, Profile.Silver));
        Assert.Equal((opens ? 0 : 1) + granted[name.ToLowerInvariant()].Sum(), Item(name).countSafe);
        Assert.Equal(name.StartsWith("box") ? 1 : 0, Profile.copperOpenTimes + Profile.silverOpenTimes + Profile.goldOpenTimes);
        Assert.Equal(name == "boxgold", ProfileGunData.gunDatas.Values.Any(gun => gun.HasSkin(ProfileGunData.BestSkin)));
    }

    [Fact]
    public void A_box_without_contents_stays_closed()
    {
        using var run = new GameRun(("Prefabs/UI/boxcopper_record.xml", "<Object/>"));
        Item("boxcopper").countSafe = 1;
        Assert.Equal(("", 1), (ItemDeals.Open(Item("boxcopper")), Item("boxcopper").countSafe));
    }

    [Fact]
    public void A_bag_gives_each_reward_as_often_as_it_holds_it()
    {
        using var run = new GameRun(("Prefabs/UI/boxcopper_record.xml",
            "<Object><ProfileBoxRecord rewardStrs=\"cash,1|cash,2|cash,3\" startTimes=\"2 1 0\"/></Object>"));
        for (int round = 0; round < 5; round++)
        {
            var drawn = Enumerable.Range(0, 3).Select(_ => ProfileBoxRecord.Draw("boxcopper"));
            Assert.Equal(["cash,1", "cash,1", "cash,2"], drawn.Order());
        }
    }

    [Fact]
    public void The_toned_down_mode_limits_boxes_for_the_day()
    {
        Profile.isRiverCrab = true;
        Profile.dailyCopperBoxBuyCount = Profile.dailyCopperBoxUseCount = 1;
        SetPurse(0, 1000, 0);
        var box = Item("boxcopper");
        box.countSafe = 5;
        Assert.True(ItemDeals.Buy(box)!.Accept());
        Assert.Null(ItemDeals.Buy(box));
        Assert.NotEqual("", ItemDeals.Open(box));
        Assert.Equal("", ItemDeals.Open(box));
    }

    [Theory]
    [InlineData(0, "", "AK47")]
    [InlineData(2, "", "AUG")]
    [InlineData(2, "AUG", "M92F")]
    [InlineData(9, "P99,M249,UTS15,M60,KSG", "KSG")]
    public void The_featured_weapon_suits_the_progress(int block, string owned, string featured)
    {
        ProfileStgData.currentBlock = block;
        foreach (string gun in owned.Split(',', StringSplitOptions.RemoveEmptyEntries))
            Profile.Grant($"{gun},1");
        Assert.Equal(featured, FeatureWeaponDatas.GetFeatureWeaponData()!.WEAPON_ID);
    }

    [Theory]
    [InlineData("{'WEAPON':[{'WEAPON_ID':'M629','PRIORITY':'1'},{'WEAPON_ID':'M4','CUTOFF_RATE':'0.5'}]}", "M4", 0.5)]
    [InlineData("{'WEAPON':[{'WEAPON_ID':'M4','PRIORITY':'x','CUTOFF_RATE':'1.5'}]}", "M4", 0)]
    [InlineData("{'WEAPON':[]}", null, 0)]
    [InlineData("{'WEAPON':[null,{'WEAPON_ID':'M4'}]}", "M4", 0)]
    [InlineData("{'WEAPON':[{'WEAPON_ID':4}]}", "AK47", 0.15)]
    public void A_server_may_send_a_table_of_its_own_but_give_nothing_away(string table, string? featured, double cut)
    {
        FeatureWeaponDatas.MapJson(table.Replace('\'', '"'));
        var data = FeatureWeaponDatas.GetFeatureWeaponData();
        var price = featured == null ? null : GunDeals.PriceOf(featured, MoneyType.Gold, (decimal)cut);
        Assert.Equal((featured, price), (data?.WEAPON_ID, data?.Price));
    }
}
