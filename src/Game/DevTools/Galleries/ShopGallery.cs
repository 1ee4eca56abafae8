using System.Collections;

namespace Linxi.Game;

/// <summary>The shop on days with more to offer, the sale of gems, and each row of the offer table: "offer-15".</summary>
sealed class ShopGallery : StateGallery
{
    const int LastHour = 3600;

    public override Dictionary<string, Action> States { get; } = new(
        PackageDatas.alllist.Select(row =>
            KeyValuePair.Create<string, Action>($"offer-{row.packageIndex}", () => ShowOffer(row.packageIndex))))
    {
        ["shop-coins"] = () => Menu.INSTANCE!.Go("shop:cash"),
        ["shop-gems"] = () => Menu.INSTANCE!.Go("shop:gold"),
        ["shop-reduced"] = () =>
        {
            Profile.isUserBuyGold = true;
            DiscountData.Current.CASH0 = DiscountData.Current.CASH1 = DiscountData.Current.CASH2 = "0.2";
            Menu.INSTANCE!.Go("shop:cash");
        },
        ["shop-clock"] = () => Menu.INSTANCE!.StartCoroutine(ShowClock()),
        ["sale-gems"] = () =>
        {
            SaleControl.DebugGem(SaleControl.SALE_NUM - 1);
            Menu.INSTANCE!.Go("gem-sale");
        },
        ["sale-ends"] = () =>
        {
            ShowOffer(3);
            SaleControl.current?.duration = LastHour;
        },
    };

    /// <summary>Opens an offer, and first makes it available to the player.</summary>
    static void ShowOffer(int row)
    {
        var entry = StoreEntry.Package(row);
        foreach (string gun in entry.Offer!.Guns)
            ProfileGunData.GetGunData(gun).isOwned = false;
        ProfileStgData.currentBlock = Math.Max(ProfileStgData.currentBlock, entry.Offer.dependedBlockIndex);
        if (Array.IndexOf(SaleControl.salePackageIndex, row) is >= 0 and var map) SaleControl.DebugWeapon(map);

        if (entry.Offer.isForceHide) Menu.INSTANCE!.Go("first-package");
        else if (entry.Offer.dependOnFestival) Menu.INSTANCE!.StartCoroutine(ShowFestival(entry));
        else SaleDesk.Open(entry);
    }

    static IEnumerator ShowClock()
    {
        yield return Wait.Until(() => NoticeController.isWebTextLoaded);
        Menu.INSTANCE!.Go("shop:gold");
        var card = Menu.INSTANCE.Top!.Owner.GetAllBelow<MenuShopItemCommon>().First(card => card.Owner.Active);
        card.isOnSale = true;
        Profile.gem_start_time = Clock.Utc.AddDays(-2).AddSeconds(LastHour);
    }

    // Notices that come from the server would replace this one.
    static IEnumerator ShowFestival(StoreEntry entry)
    {
        const int Id = 9000;
        yield return Wait.Until(() => NoticeDatas.isLoaded);
        long now = NoticeDatas.GetApplicationMilliSecond(TimeData.ApplicationNowTime);
        NoticeDatas.dataList.Add(new NoticeData { id = Id, type = (int)NoticeType.FESTIVAL });
        NoticeDatas.msgObjectDict[Id] =
            new NoticeData_Festival { festvalName = entry.Offer!.festivalName, time = $"{now - 1000}_{now + 90_000_000}" };
        SaleDesk.Open(entry);
    }
}
