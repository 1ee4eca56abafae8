namespace Linxi.Game;

/// <summary>Sells items, and opens those that hold rewards.</summary>
public static class ItemDeals
{
    const float LeastDiscount = 0.01f;

    public static Price PriceOf(ProfileItemData item)
    {
        float discount = DiscountData.Current.GetPropsDiscount(item.name);
        int amount = discount > LeastDiscount ? (int)(item.cost / (1 + (decimal)discount)) : item.cost;
        return new Price(MoneyType.Gold, Math.Max(amount, 1));
    }

    /// <summary>The number that the player may still buy today; null without a limit.</summary>
    public static int? BuysLeft(ProfileItemData item) =>
        Profile.isRiverCrab && item.dailyBuyCount > 0 ? Profile.BoxBuysLeft(item.name) : null;

    /// <summary>The number that the player may still open today; null without a limit.</summary>
    public static int? UsesLeft(ProfileItemData item) =>
        Profile.isRiverCrab && item.dailyUseCount > 0 ? Profile.BoxUsesLeft(item.name) : null;

    public static bool CanBuy(ProfileItemData item) => item.isSold && BuysLeft(item) is null or > 0;

    public static bool CanUse(ProfileItemData item) => item.countSafe > 0 && UsesLeft(item) is null or > 0;

    /// <returns>Null if the item isn't for sale.</returns>
    public static Deal? Buy(ProfileItemData item)
    {
        return CanBuy(item) ? new Deal(PriceOf(item), () => CanBuy(item), Deliver) : null;

        void Deliver()
        {
            item.countSafe = CommonTools.Add(item.countSafe, 1);
            Profile.UpdateItem(item.name);
            Profile.CountBoxBought(item.name);
        }
    }

    /// <summary>Opens a box or a festival gift, and grants what it holds.</summary>
    /// <returns>The reward; empty if nothing was opened.</returns>
    public static string Open(ProfileItemData item)
    {
        if (item.use is not (ItemUse.Open or ItemUse.Draw) || !CanUse(item)) return "";
        string reward = item.use == ItemUse.Open ? ProfileBoxRecord.Draw(item.name) : FestivalReward.Draw();
        if (reward == "") return "";
        item.countSafe--;
        Profile.UpdateItem(item.name);
        Profile.CountBoxOpened(item.name);
        Profile.Grant(reward);
        return reward;
    }
}
