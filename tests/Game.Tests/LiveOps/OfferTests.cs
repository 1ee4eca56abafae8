namespace Linxi.Game.Tests;

/// <summary>The rules by which packages are offered to players.</summary>
public sealed class OfferTests : IDisposable
{
    readonly SavedGame game = new SavedGame().Start();

    public void Dispose() => game.Dispose();

    static int[] Rows => [.. PackageDatas.GetAvailablePackages().Select(row => row.packageIndex)];

    static void PassDays(double days) =>
        NoticeDatas.ApplicationLaunchTime = NoticeDatas.ApplicationLaunchTime.AddDays(days);

    [Fact]
    public void A_new_player_sees_all_but_sales_festivals_and_the_weapon_of_the_second_map()
    {
        int[] first = [2, 6, 7, 8, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23, 24, 26];
        Assert.Equal(first, Rows);
        ProfileStgData.currentBlock = 1;
        Profile.Grant("M60,1;M21,1");
        Assert.Equal(first.Except([15, 16, 18]).Append(25).Order(), Rows);

        OpenStore.Festivals(hours: 1);
        Assert.Equal([9, 10, 11, 12, 13], Rows.Intersect(Enumerable.Range(9, 5)));
        Assert.Equal((9, 3600), (PackageDatas.festivalPackage!.packageIndex, PackageDatas.alllist[9].SecondsLeft));
        PurchaseTimesData.INSTANCE.AddPackagePurchaseTimes(9);
        Assert.Equal(10, PackageDatas.festivalPackage!.packageIndex);
        PassDays(1 / 24.0);
        Assert.Null(PackageDatas.festivalPackage);
    }

    [Theory]
    [InlineData("", "", false)]
    [InlineData("", "Festival Package Block AK47", true)]
    [InlineData("", "Festival Package Block AK47 M4", false)]
    [InlineData("Festival OR Package AND Block OR Weapon_BUY AND Weapon_NO_BUY", "Festival", false)]
    [InlineData("Festival OR Package AND Block OR Weapon_BUY AND Weapon_NO_BUY", "AK47", true)]
    [InlineData("Festival OR (Package AND Block OR Weapon_BUY AND Weapon_NO_BUY)", "Festival M4", true)]
    [InlineData("Festival OR Package OR Block AND Weapon_BUY AND Weapon_NO_BUY", "Package AK47", true)]
    public void Conditions_all_count_or_go_together_as_written(string logic, string met, bool isOnOffer)
    {
        string row = $$"""
            "price": 5, "festivalName": "duanwu", "dependedPackageIndex": 21, "dependedBlockIndex": 2,
            "buyGunType": "AUG,AK47", "gunType": "M4"
            """;
        using var run =
            new GameRun(("GameData/Configs/PackageConfigs.json", $$"""[{}, { {{row}}, "LogicString": "{{logic}}"}]"""));
        Profile.LoadAll();
        foreach (string condition in met.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (condition == "Festival") OpenStore.Festivals(hours: 1);
            else if (condition == "Package") PurchaseTimesData.INSTANCE.AddPackagePurchaseTimes(21);
            else if (condition == "Block") ProfileStgData.currentBlock = 2;
            else Profile.Grant($"{condition},1");
        }
        Assert.Equal(isOnOffer, PackageDatas.alllist[1].Refusal == null);
    }

    [Fact]
    public void A_row_that_makes_no_sense_is_named_and_keeps_its_place()
    {
        using var run = new GameRun(("GameData/Configs/PackageConfigs.json",
            """[{"price": "x"}, {"price": 2, "festivalName": "qita", "LogicString": "Festival OR Block"}, {"price": 3}]"""))
            { ExpectsErrors = true };
        Profile.LoadAll();
        Assert.Equal([false, false, true], PackageDatas.alllist.Select(row => row.Refusal == null));
        Assert.Equal(3, StoreEntry.Package(2).Price);
        Assert.Equal(2, run.TakeErrors().Length + run.Warnings.Count);
    }

    [Theory]
    [InlineData("((1 AND 0)OR(1 OR 0))OR 1", true)]
    [InlineData("((1 AND 0)AND(1 OR 0))AND 1", false)]
    [InlineData("((1 OR 0)AND(1 AND 0))AND 0", false)]
    [InlineData("((1 OR 0)AND(1 AND 0))AND 1", false)]
    [InlineData("1 OR 0 AND 0", false)]
    [InlineData("0 AND 1 OR 1", true)]
    [InlineData("1 1 0", true)]
    [InlineData("(1)", true)]
    [InlineData("x OR 1", true)]
    [InlineData("x", false)]
    [InlineData("", false)]
    [InlineData("1)", false)]
    [InlineData("(1", false)]
    [InlineData("1 OR", false)]
    [InlineData("OR 1", false)]
    public void Logic_is_read_from_left_to_right(string message, bool isTrue) =>
        Assert.Equal(isTrue, SimpleLogic.ParseLogic(message));

    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 2)]
    public void Chests_have_a_days_limit_in_the_toned_down_mode(bool isTonedDown, int sold)
    {
        const int Clicks = 5;
        Profile.isRiverCrab = isTonedDown;
        int bought = 0;
        for (int i = 0; i < Clicks && StoreEntry.Package(7).CanBuy; i++, bought++) DayPurchases.BuyDayOnceBuy(7);
        Assert.Equal(sold, bought);
    }

    [Fact]
    public void Only_a_later_day_is_a_new_one()
    {
        DayPurchases.BuyDayOnceBuy(14);
        game.Start();
        Assert.Equal(1, DayPurchases.DayBuyCount(14));
        PassDays(-3);
        Assert.Equal(1, DayPurchases.DayBuyCount(14));
        PassDays(1);
        Assert.Equal(0, DayPurchases.DayBuyCount(14));
    }
}
