namespace Linxi.Bot;

/// <summary>
/// Watches what the player owns. Goods and their price have to change in the same step, and the save has to say the same as
/// the running game, for it might be killed now.
/// </summary>
sealed class Ledger
{
    static readonly MoneyType[] currencies = [MoneyType.Cash, MoneyType.Gold, MoneyType.Silver, MoneyType.Cap];

    readonly MonkeyReport report;

    /// <summary>The rewards that orders have brought since the last check.</summary>
    readonly List<string> ordered = [];

    /// <summary>The rewards that spins, codes, tasks and claims have brought since the last check.</summary>
    readonly List<string> given = [];

    Belongings before = Belongings.Now();

    public Ledger(MonkeyReport report)
    {
        this.report = report;
        IabController.Ended += order =>
        {
            if (order.Status == OrderState.Done) ordered.Add(order.Reward);
        };
        GrantedRewards.Given += given.Add;
    }

    /// <summary>Compares the belongings with those in the previous step.</summary>
    /// <param name="isRewarded">Whether a mission, a new level or a gift has just paid.</param>
    /// <returns>The mistake, or null if all is well.</returns>
    public string? Check(bool isRewarded)
    {
        foreach (string gun in new[] { Profile.Gun1Name, Profile.Gun2Name })
            if (gun != "" && !ProfileGunData.GetGunData(gun).isOwned) return $"{gun} is equipped without being owned";
        var (old, now) = (before, Belongings.Now());
        string orders = string.Join(';', ordered), gifts = string.Join(';', given);
        ordered.Clear();
        given.Clear();
        if (now.Equals(old)) return orders == "" ? null : $"paid for nothing: {orders}";
        before = now;
        foreach (var money in currencies)
            if (now[money] < 0) return $"{now[money]} {money}";
        return SaveError(now)
            ?? (orders != "" ? OrderError(old, now, $"{orders};{gifts}")
            : gifts != "" ? GiftError(old, now, gifts)
            : isRewarded ? null
            : DealError(old, now));
    }

    static string? SaveError(Belongings now)
    {
        ReloadProfile();
        var saved = Belongings.Now();
        return saved.Equals(now) ? null : $"the save differs from the game: {now.Changes(saved)}";
    }

    /// <summary>Loads the profile from the save. The selection in the menus isn't saved, so it is put back.</summary>
    static void ReloadProfile()
    {
        var (isDlc, block, dlc) = (ProfileStgData.isDlc, ProfileStgData.selectedCurrentBlock, ProfileStgData.selectedCurrentDlc);
        ProfileStgData[] before = [.. Enumerable.Range(0, ProfileStgData.totalMap).Select(ProfileStgData.GetStgData)];
        Profile.isLoaded = false;
        Profile.LoadAll();
        (ProfileStgData.isDlc, ProfileStgData.selectedCurrentBlock, ProfileStgData.selectedCurrentDlc) = (isDlc, block, dlc);
        foreach (var old in before)
        {
            var map = ProfileStgData.GetStgData(old.map);
            map.selectedMissionType = old.selectedMissionType;
            foreach (var kind in Enum.GetValues<CMissionName>()) map.SetSelectedIndex(kind, old.GetSelectedIndex(kind));
        }
    }

    string? OrderError(Belongings old, Belongings now, string orders)
    {
        report.Orders++;
        // The first order fills the energy up.
        bool isRight = now.Equals(old.With(orders) with { Energy = now.Energy });
        return isRight ? null : $"no order: {old.Changes(now)} instead of {orders}";
    }

    /// <summary>Checks what a gift has changed. Some are free, some cost gems or caps.</summary>
    string? GiftError(Belongings old, Belongings now, string gifts)
    {
        report.Gifts++;
        string[] prices =
            ["", $"gold,-{SlotMachine.Price.Amount}", .. CapExchange.Slots.Select(slot => $"cap,-{slot.itemdata?.price}")];
        bool isRight = Array.Exists(prices, price => now.Equals(old.With($"{gifts};{price}")));
        return isRight ? null : $"no gift: {old.Changes(now)} instead of {gifts}";
    }

    string? DealError(Belongings old, Belongings now)
    {
        var changes = currencies.Select(money => new Price(money, old[money] - now[money]));
        List<Price> paid = [.. changes.Where(price => price.Amount != 0)];
        bool isOpened = ProfileItemConfigs.itemDataList
            .Exists(item => item.use is ItemUse.Open or ItemUse.Draw && now.Items[item.index] < old.Items[item.index]);
        if (isOpened || paid is [] && !HasGains(old, now)) return null;
        report.Deals++;
        return paid is [var price] && PricesOf(old, now).Contains(price) ? null : $"no deal: {old.Changes(now)}";
    }

    /// <summary>The highest price of a wait up to this length, as ten minutes cost more than eleven.</summary>
    static int MostForWait(int seconds) => Enumerable.Range(0, seconds + 1).Max(CommonTools.GetTimeCostGold);

    static bool HasGains(Belongings old, Belongings now) =>
        now.Items.Zip(old.Items).Any(item => item.First > item.Second)
        || now.Guns.Zip(old.Guns).Any(gun => gun.First.IsOwned && !gun.Second.IsOwned);

    /// <summary>All prices for which the new goods could have been bought.</summary>
    static IEnumerable<Price> PricesOf(Belongings old, Belongings now)
    {
        if (CapExchange.Slots.All(slot => slot.currentBuyCount == 0)) yield return CapExchange.Renew().Price;
        for (int price = 100; now.Resets != old.Resets && price < 5000; price += 50) yield return new(MoneyType.Gold, price);
        for (int gems = 1; now.Skips > old.Skips && gems <= MostForWait(3600); gems++) yield return new(MoneyType.Gold, gems);
        foreach (var item in ProfileItemConfigs.itemDataList)
            if (now.Items[item.index] == old.Items[item.index] + 1) yield return ItemDeals.PriceOf(item);
        foreach (var (gun, was) in now.Guns.Zip(old.Guns))
        {
            if (gun.IsOwned && !was.IsOwned)
            {
                decimal featured = FeatureWeaponDatas.GetFeatureWeaponData()?.Cut ?? 0;
                foreach (decimal cut in new[] { 0, featured, MenuDailyWeaponOffer.Cut })
                    foreach (var money in currencies)
                        if (GunDeals.PriceOf(gun.Name, money, cut) is { } price) yield return price;
            }
            for (int part = 0; part < GunLevels.LEVEL_NUM; part++)
            {
                if (gun.Levels[part] == was.Levels[part] && gun.Timers[part] == was.Timers[part]) continue;
                var next = GunDataResources.GetGun(gun.Name)!.Get(was.Levels[part] + 1, (GunAccessType)part)!;
                yield return new(MoneyType.Gold, (int)next.upgradeGold);
                yield return new(GunDeals.Coins(gun.Name), (int)next.upgradeCash);
                for (int gems = 0; was.Timers[part] && gems <= MostForWait((int)next.upgradeTime); gems++)
                    yield return new(MoneyType.Gold, gems);
            }
        }
    }
}
