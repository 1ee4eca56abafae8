namespace Linxi.Bot;

/// <summary>
/// Watches what the player owns. Goods and their price have to change in the same step, and the save has to say the same as
/// the running game, for it might be killed now.
/// </summary>
sealed class Ledger(MonkeyReport report)
{
    static readonly MoneyType[] currencies = [MoneyType.Cash, MoneyType.Gold, MoneyType.Silver, MoneyType.Cap];

    Belongings before = Belongings.Now();

    /// <summary>Compares with the step before.</summary>
    /// <param name="isRewarded">A mission, a new level or a gift has just paid.</param>
    /// <returns>What is wrong; null if all is well.</returns>
    public string? Check(bool isRewarded)
    {
        foreach (string gun in new[] { Profile.Gun1Name, Profile.Gun2Name })
            if (gun != "" && !ProfileGunData.GetGunData(gun).isOwned) return $"{gun} is equipped without being owned";
        var (old, now) = (before, Belongings.Now());
        if (now.Equals(old)) return null;
        before = now;
        foreach (var money in currencies)
            if (now[money] < 0) return $"{now[money]} {money}";
        return SaveError(now) ?? (isRewarded ? null : DealError(old, now));
    }

    static string? SaveError(Belongings now)
    {
        Profile.isLoaded = false;
        Profile.LoadAll();
        var saved = Belongings.Now();
        return saved.Equals(now) ? null : $"the save differs from the game: {now.Changes(saved)}";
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

    static bool HasGains(Belongings old, Belongings now) =>
        now.Items.Zip(old.Items).Any(item => item.First > item.Second)
        || now.Guns.Zip(old.Guns).Any(gun => gun.First.IsOwned && !gun.Second.IsOwned);

    /// <summary>All prices for which the new goods could have been bought.</summary>
    static IEnumerable<Price> PricesOf(Belongings old, Belongings now)
    {
        for (int price = 100; now.Resets != old.Resets && price < 5000; price += 50) yield return new(MoneyType.Gold, price);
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
                for (int gems = 0; was.Timers[part] && gems <= CommonTools.GetTimeCostGold((int)next.upgradeTime); gems++)
                    yield return new(MoneyType.Gold, gems);
            }
        }
    }
}
