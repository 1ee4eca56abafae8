namespace Linxi.Game.Tests;

/// <summary>Checks that everything in the arsenal is worth its price.</summary>
public sealed class PriceTests
{
    [Fact]
    public void Every_price_of_a_weapon_is_whole()
    {
        using var run = new GameRun();
        foreach (string gun in Enumerable.Range(0, 5).SelectMany(ProfileGunConfigs.GetGunArray))
        {
            var sheet = GunDataResources.GetGun(gun)!;
            for (int level = 0; level <= GunLevels.MaxLevel; level++)
                foreach (var goods in Enum.GetValues<GunAccessType>().Select(part => sheet.Get(level, part)!))
                    Assert.True(float.IsInteger(goods.upgradeCash) && float.IsInteger(goods.upgradeGold), gun);
        }
    }

    [Fact]
    public void The_weapons_of_a_class_are_listed_by_price_and_those_of_packages_last()
    {
        using var run = new GameRun();
        foreach (string[] guns in Enumerable.Range(0, 5).Select(ProfileGunConfigs.GetGunArray))
            Assert.Equal(guns.OrderBy(Price), guns);

        static int Price(string gun) =>
            gun == Profile.FirstGun ? 0 : GunDeals.PriceOf(gun, GunDeals.Coins(gun))?.Amount ?? int.MaxValue;
    }

    /// <summary>
    /// A weapon is worth buying if it is strong enough for its boss, and not much dearer than twice what the story before it
    /// pays.
    /// </summary>
    [Fact]
    public void Each_area_has_two_weapons_or_more_that_are_worth_buying()
    {
        using var run = new GameRun();
        for (int area = 0; area < Constants.MAP_NUMBER; area++)
        {
            int pay = Missions(Math.Max(0, area - 1)).Sum(mission => mission.baseReward);
            var guns = ProfileGunConfigs.allArray.Where(MissionRules.Of(area, CMissionName.MainLine).Allows)
                .Where(gun => GunDeals.PriceOf(gun, MoneyType.Cash) is { } price && price.Amount < 2.2f * pay)
                .Where(gun => ProfileGunData.GetScore(gun, GunLevels.Full) >= Missions(area)[^1].GetRecommandWeaponScore());
            Assert.True(guns.Count() >= 2, $"Area {area}: {string.Join(", ", guns)}");
        }

        static List<StgDataConfigure> Missions(int area) =>
            [.. StgDataMapResource.INSTANCE.dataMap[area].mainLine.datas,
                .. StgDataMapResource.INSTANCE.dataMap[area].boss.datas];
    }

    [Fact]
    public void No_weapon_costs_more_than_a_clearly_better_one()
    {
        const int Clearly = 50;
        using var run = new GameRun();
        var guns = ProfileGunConfigs.allArray
            .Select(gun => (Gun: gun, Price: GunDeals.PriceOf(gun, MoneyType.Cash)?.Amount, Score: ProfileGunData.GetScore(gun)))
            .Where(gun => gun.Price != null).ToList();
        Assert.All(guns,
            gun => Assert.DoesNotContain(guns, other => other.Price <= gun.Price && other.Score > gun.Score + Clearly));
    }

    [Theory]
    [InlineData("boxcopper")]
    [InlineData("boxsilver")]
    [InlineData("boxgold")]
    public void A_box_holds_four_fifths_of_its_price_or_more_and_few_gems(string box)
    {
        using var run = new GameRun();
        var bag = PrefabResources.Get($"UI/{box}_record")!.Get<ProfileBoxRecord>()!;
        Assert.Equal(bag.rewardStrs.Count, bag.startTimes.Count);
        Assert.InRange(bag.rewardStrs.Count, 8, 12);
        Assert.InRange(bag.startTimes.Sum(), 20, 40);
        var draws = bag.rewardStrs.Select(reward => RewardItem.Parse(reward).ToList())
            .Zip(bag.startTimes, (goods, times) => (Goods: goods, times)).ToList();
        double value = draws.Sum(draw => draw.times * draw.Goods.Sum(KnownReward.Worth));
        double gems = draws.Sum(draw => draw.times * draw.Goods.Where(item => item.Kind == "gold").Sum(KnownReward.Worth));
        Assert.InRange(value / bag.startTimes.Sum() / ProfileItemConfigs.GetItemData(box)!.cost, 0.8, 1);
        Assert.InRange(gems / value, 0, 1 / 3.0);
    }

    [Fact]
    public void Gold_boxes_hold_the_special_skin_of_every_weapon()
    {
        using var run = new GameRun();
        var skins = PrefabResources.Get("UI/boxgold_record")!.Get<ProfileBoxRecord>()!.skins;
        Assert.Equal(ProfileGunConfigs.allArray.Where(ProfileGunConfigs.IsAvailable).Order(), skins.Order());
    }

    [Fact]
    public void Every_festival_gift_can_be_granted()
    {
        using var run = new GameRun();
        Assert.Equal(100, FestivalReward.festivalPackageReward.totalWeight);
        for (int i = 0; i < 300; i++) Profile.Grant(FestivalReward.Draw());
        Assert.Empty(run.Warnings);
    }
}
