namespace Linxi.Game;

/// <summary>The kinds of goods sold for real money: coins, gems, a row of the offer table, or the month card.</summary>
public enum StoreGoods { Cash, Gold, Package, MonthCard }

/// <summary>One thing that is sold for real money, with its name, price and goods.</summary>
/// <param name="Index">The index of the pack of coins or gems, or of the row in the offer table.</param>
public sealed record StoreEntry(StoreGoods Goods, int Index)
{
    const string Product = "qhvd_buy_";
    const decimal MonthCardPrice = 30;

    public static readonly StoreEntry MonthCard = new(StoreGoods.MonthCard, 0);

    // Careful: the store's "gold" means coins, while the game's means gems.
    static readonly string[] storeNames = ["gold", "gems", "package", "monthcard"];

    public static IEnumerable<StoreEntry> All =>
    [
        .. CurrencyDatas.goldList.Select(pack => Cash(pack.index)),
        .. CurrencyDatas.gemist.Select(pack => Gold(pack.index)),
        .. PackageDatas.alllist.Select(row => Package(row.packageIndex)),
        MonthCard,
    ];

    /// <summary>The bonus of a sale as a fraction: 1 doubles the goods. Without a sale a pack has its own bonus.</summary>
    public float saleAmount { get; private init; }

    /// <summary>The product ID in the store.</summary>
    public string Sku => Product + storeNames[(int)Goods] + (Goods == StoreGoods.MonthCard ? "" : $"_{Index}");

    public decimal Price => Goods switch
    {
        StoreGoods.Cash => CurrencyDatas.GetCurrencyPrice(CurrencyType.Gold, Index),
        StoreGoods.Gold => CurrencyDatas.GetCurrencyPrice(CurrencyType.Gem, Index),
        StoreGoods.Package => Offer?.price ?? 0,
        _ => MonthCardPrice,
    };

    /// <summary>The goods that a purchase grants now, as a reward string.</summary>
    public string Reward => Goods switch
    {
        StoreGoods.Cash => $"cash,{CurrencyDatas.GetCurrencyAmount(CurrencyType.Gold, Index, saleAmount)}",
        StoreGoods.Gold => $"gold,{CurrencyDatas.GetCurrencyAmount(CurrencyType.Gem, Index, saleAmount)}",
        StoreGoods.Package => Offer?.rewardString ?? "",
        _ => MonthCardController.Bonus,
    };

    /// <summary>The name in the player's language.</summary>
    public string Title => WordResources.GetWord(Goods switch
    {
        StoreGoods.Package => Offer?.name,
        StoreGoods.MonthCard => "store_monthcard",
        _ => $"store_{Goods}_{Index}".ToLowerInvariant(),
    });

    public string Picture => Goods switch
    {
        StoreGoods.Package => $"UI/Shop/package_{Index}",
        StoreGoods.MonthCard => "UI/Shop/ration_card",
        _ => $"UI/Shop/{Goods}_{Index + 1}",
    };

    /// <summary>The row in the offer table; null for anything but a package.</summary>
    public PackageData? Offer => Goods == StoreGoods.Package ? PackageDatas.alllist.ElementAtOrDefault(Index) : null;

    /// <summary>Whether this edition sells the entry at all.</summary>
    public bool IsListed => IabController.IsOpen && ChinaConfigure.CanCharge(Price);

    /// <summary>The word key of the reason why the entry can't be bought now; null when it can.</summary>
    public string? Refusal =>
        !IsListed || Goods == StoreGoods.Package && Offer == null ? "store_over"
        : Offer?.Refusal is { } reason ? reason
        : IsOnlyForSales && SaleControl.Offer != this ? "store_over"
        : null;

    public bool CanBuy => Refusal == null;

    /// <summary>The seconds until the entry's sale or festival ends; null when it has no end.</summary>
    public int? SecondsLeft => !IsOnlyForSales ? Offer?.SecondsLeft : SaleControl.Offer == this ? SaleControl.SecondsLeft : 0;

    bool IsOnlyForSales =>
        saleAmount > 0 || Goods == StoreGoods.Package && SaleControl.salePackageIndex.Contains(Index);

    public static StoreEntry Cash(int index) => new(StoreGoods.Cash, index);

    public static StoreEntry Gold(int index) => new(StoreGoods.Gold, index);

    public static StoreEntry Package(int row) => new(StoreGoods.Package, row);

    /// <summary>The pack of gems that a map's sale doubles.</summary>
    public static StoreEntry GemSale(int block) => Gold(SaleControl.saleGemIndex[block]) with { saleAmount = 1 };

    /// <returns>Null for an unknown product ID.</returns>
    public static StoreEntry? Find(string sku) => All.FirstOrDefault(entry => entry.Sku == sku);
}
