namespace Linxi.Game;

/// <summary>The packs of coins and gems that the shop sells, and what a purchase of one grants.</summary>
public static class CurrencyDatas
{
    public static readonly IReadOnlyList<CurrencyData> goldList =
    [
        new(CurrencyType.Gold, 0, price: 2, amount: 2000, firstPurchaseAdd: 0),
        new(CurrencyType.Gold, 1, price: 6, amount: 6500, firstPurchaseAdd: 0),
        new(CurrencyType.Gold, 2, price: 15, amount: 17000, firstPurchaseAdd: 0),
        new(CurrencyType.Gold, 3, price: 30, amount: 36000, firstPurchaseAdd: 50),
        new(CurrencyType.Gold, 4, price: 50, amount: 65000, firstPurchaseAdd: 50),
        new(CurrencyType.Gold, 5, price: 99, amount: 140000, firstPurchaseAdd: 100),
    ];

    public static readonly IReadOnlyList<CurrencyData> gemist =
    [
        new(CurrencyType.Gem, 0, price: 6, amount: 60, firstPurchaseAdd: 0),
        new(CurrencyType.Gem, 1, price: 15, amount: 170, firstPurchaseAdd: 0),
        new(CurrencyType.Gem, 2, price: 30, amount: 360, firstPurchaseAdd: 50),
        new(CurrencyType.Gem, 3, price: 50, amount: 650, firstPurchaseAdd: 50),
        new(CurrencyType.Gem, 4, price: 99, amount: 1400, firstPurchaseAdd: 50),
        new(CurrencyType.Gem, 5, price: 199, amount: 3000, firstPurchaseAdd: 100),
        new(CurrencyType.Gem, 6, price: 288, amount: 4800, firstPurchaseAdd: 100),
    ];

    public static IReadOnlyList<CurrencyData> Packs(CurrencyType type) => type == CurrencyType.Gold ? goldList : gemist;

    public static int GetCurrencyPrice(CurrencyType type, int index) => Packs(type)[index].price;

    /// <summary>The bonus on the first purchase of a pack, in percent; 0 once it was bought.</summary>
    public static int GetFirstPurchaseDiscount(CurrencyType type, int index)
    {
        var bought = PurchaseTimesData.INSTANCE;
        int times = type == CurrencyType.Gold ? bought.GetCashPurchaseTimes(index) : bought.GetGoldPurchaseTimes(index);
        return times == 0 ? Packs(type)[index].firstPurchaseAdd : 0;
    }

    /// <summary>The bonus that a purchase earns now, in percent: that of the first purchase, or else that of a sale.</summary>
    public static int GetPurchaseDiscount(CurrencyType type, int index)
    {
        if (GetFirstPurchaseDiscount(type, index) is > 0 and var first) return first;
        var sale = DiscountData.Current;
        return (int)MathF.Round(100 * (type == CurrencyType.Gold ? sale.GetCashDiscount(index) : sale.GetGoldDiscount(index)));
    }

    /// <summary>The amount that a purchase grants with a bonus, given as a fraction; without one, with the pack's own.</summary>
    public static int GetCurrencyAmount(CurrencyType type, int index, float add)
    {
        if (add <= 0.001f) add = GetPurchaseDiscount(type, index) / 100f;
        return (int)MathF.Round((1 + add) * Packs(type)[index].amount);
    }

    /// <summary>The smallest pack on offer that covers what the player lacks, or else the largest.</summary>
    public static CurrencyData GetCurrencyForSomeMoney(CurrencyType type, int buyAmount)
    {
        var offered = Packs(type).Where(pack => ChinaConfigure.CanCharge(pack.price));
        return offered.FirstOrDefault(pack => pack.amount >= buyAmount) ?? offered.Last();
    }
}

/// <summary>Careful: here Gold means coins, while everywhere else "gold" means gems and coins are "cash".</summary>
public enum CurrencyType
{
    Gold,
    Gem,
}

/// <summary>One pack: its price in yuan, and the extra percent that its first purchase grants.</summary>
public sealed record CurrencyData(CurrencyType type, int index, int price, int amount, int firstPurchaseAdd);
