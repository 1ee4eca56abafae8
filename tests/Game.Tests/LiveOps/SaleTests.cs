namespace Linxi.Game.Tests;

/// <summary>The sales of the first four maps, and what is offered unasked.</summary>
public sealed class SaleTests : IDisposable
{
    static readonly MissionResult Story = new() { IsWon = true, HeroHealth = 50 };

    readonly SavedGame game = new SavedGame().Start();

    public void Dispose() => game.Dispose();

    static void PassDays(double days) =>
        NoticeDatas.ApplicationLaunchTime = NoticeDatas.ApplicationLaunchTime.AddDays(days);

    static void Win(int map, int mission)
    {
        ProfileStgData.currentBlock = map;
        var progress = ProfileStgData.GetStgData(map);
        progress.mainMissionIndex = mission;
        progress.SetSelectedIndex(CMissionName.MainLine, mission);
        Settlement.Settle(Story with { Map = map });
    }

    static void Buy(StoreEntry entry)
    {
        IabController.Store = (_, _, answered) => answered(TillAnswer.Done);
        Assert.Equal(OrderState.Done, IabController.Purchase(entry).Status);
    }

    [Theory]
    [InlineData(0, 5, 1)]
    [InlineData(1, 1, 2)]
    [InlineData(2, 1, 2)]
    [InlineData(3, 1, 2)]
    public void One_mission_of_each_map_begins_its_weapon_sale_which_the_gems_follow(int map, int mission, int days)
    {
        Win(map, mission - 1);
        Assert.Equal((null, false), (SaleControl.Offer, MissionReturn.showPack));
        Win(map, mission);
        Assert.True(MissionReturn.showPack);
        game.Start();
        Assert.Equal(StoreEntry.Package(SaleControl.salePackageIndex[map]), SaleControl.Offer);
        Assert.InRange(SaleControl.SecondsLeft, days * 24 * 3600 - 5, days * 24 * 3600);

        PassDays(days);
        Assert.Null(SaleControl.Offer);
        SaleControl.Refresh();
        Assert.Equal(StoreEntry.GemSale(map), SaleControl.Offer);
        int gems = CurrencyDatas.gemist[SaleControl.saleGemIndex[map]].amount * 2;
        Buy(StoreEntry.GemSale(map));
        SaleControl.Refresh();
        Assert.Equal((gems, null), (Profile.Gold, SaleControl.Offer));
    }

    [Fact]
    public void Who_owns_the_weapon_gets_the_gems_at_once_and_getting_it_ends_its_sale()
    {
        Profile.Grant("AK47,1");
        Win(0, 5);
        Assert.Equal(StoreEntry.GemSale(0), SaleControl.Offer);
        Win(1, 1);
        Assert.Equal(StoreEntry.Package(3), SaleControl.Offer);
        Win(0, 5);
        Assert.Equal(StoreEntry.Package(3), SaleControl.Offer);
        ProfileStgData.currentBlock = 1;
        Profile.Grant("M4,1");
        Assert.Null(SaleControl.Offer);
    }

    [Fact]
    public void A_festival_package_ends_the_sale_and_a_clock_set_back_doesnt_lengthen_it()
    {
        SaleControl.DebugWeapon(0);
        PassDays(-20);
        SaleControl.Refresh();
        Assert.Equal(24 * 3600, SaleControl.SecondsLeft);
        game.Start();
        PassDays(1);
        Assert.Null(SaleControl.Offer);
        SaleControl.DebugWeapon(1);
        OpenStore.Festivals(hours: 1);
        Buy(StoreEntry.Package(11));
        Assert.Null(SaleControl.current);
    }

    [Fact]
    public void The_main_page_offers_something_to_adults_every_five_minutes()
    {
        Constants.isTutorial = false;
        Assert.Null(NewPromotion.LauchMainMenuSales());
        (Profile.isUserLogin, Profile.bornYear) = (true, 2010);
        Assert.Null(NewPromotion.LauchMainMenuSales());
        Profile.bornYear = 2008;
        Assert.Equal(StoreEntry.MonthCard, NewPromotion.LauchMainMenuSales());
        Assert.Null(NewPromotion.LauchMainMenuSales());
        game.Run.Play(301);
        Assert.InRange(NewPromotion.LauchMainMenuSales()!.Index, 21, 24);
    }

    [Fact]
    public void The_arsenal_offers_a_themed_weapon_or_else_two_rifles()
    {
        Assert.Null(NewPromotion.LaunchWeaponMenuSales());
        Constants.isTutorial = false;
        Assert.Equal(StoreEntry.Package(18), NewPromotion.ShowM60PackageSales());
        var offered = new HashSet<int>();
        for (int i = 0; i < 60; i++)
        {
            offered.Add(NewPromotion.LaunchWeaponMenuSales()!.Index);
            game.Run.Play(1.1f);
        }
        Assert.Equal([21, 22, 23, 24], offered.Order());
        Profile.Grant("Dragon,1;Cakra,1;Death,1;Elune,1");
        Assert.Equal(StoreEntry.Package(15), NewPromotion.LaunchWeaponMenuSales());
        Assert.Null(NewPromotion.LaunchWeaponMenuSales());
        Profile.Grant("Ghost,1");
        game.Run.Play(2);
        Assert.Null(NewPromotion.LaunchWeaponMenuSales());
    }
}
