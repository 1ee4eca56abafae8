namespace Linxi.Game;

/// <summary>Coins, gems, a row of the offer table, or the month card.</summary>
public enum StoreGoods { Cash, Gold, Package, MonthCard }

/// <summary>One of the things that are sold for money: what it is called, what it costs and what it grants.</summary>
/// <param name="Index">Of the pack of coins or gems, or of the offer's row.</param>
public sealed record StoreEntry(StoreGoods Goods, int Index)
{
    const string Product = "qhvd_buy_";
    const decimal MonthCardPrice = 30;

    public static readonly StoreEntry MonthCard = new(StoreGoods.MonthCard, 0);

    // Careful: the store's gold is coins, while the game's is gems.
    static readonly string[] storeNames = ["gold", "gems", "package", "monthcard"];

    public static IEnumerable<StoreEntry> All =>
    [
        .. CurrencyDatas.goldList.Select(pack => Cash(pack.index)),
        .. CurrencyDatas.gemist.Select(pack => Gold(pack.index)),
        .. PackageDatas.alllist.Select(row => Package(row.packageIndex)),
        MonthCard,
    ];

    /// <summary>What a sale adds to the goods, as a share: 1 doubles them. Without one a pack has its own bonus.</summary>
    public float saleAmount { get; private init; }

    /// <summary>The name by which the store knows it.</summary>
    public string Sku => Product + storeNames[(int)Goods] + (Goods == StoreGoods.MonthCard ? "" : $"_{Index}");

    public decimal Price => Goods switch
    {
        StoreGoods.Cash => CurrencyDatas.GetCurrencyPrice(CurrencyType.Gold, Index),
        StoreGoods.Gold => CurrencyDatas.GetCurrencyPrice(CurrencyType.Gem, Index),
        StoreGoods.Package => Offer?.price ?? 0,
        _ => MonthCardPrice,
    };

    /// <summary>What a purchase grants now, as a reward string.</summary>
    public string Reward => Goods switch
    {
        StoreGoods.Cash => $"cash,{CurrencyDatas.GetCurrencyAmount(CurrencyType.Gold, Index, saleAmount)}",
        StoreGoods.Gold => $"gold,{CurrencyDatas.GetCurrencyAmount(CurrencyType.Gem, Index, saleAmount)}",
        StoreGoods.Package => Offer?.rewardString ?? "",
        _ => MonthCardController.Bonus,
    };

    /// <summary>In the player's language.</summary>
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

    /// <summary>Its row in the offer table; null for anything but a package.</summary>
    public PackageData? Offer => Goods == StoreGoods.Package ? PackageDatas.alllist.ElementAtOrDefault(Index) : null;

    /// <summary>Whether this edition sells it at all.</summary>
    public bool IsListed => IabController.IsOpen && ChinaConfigure.CanCharge(Price);

    /// <summary>Why it can't be bought now, as a word key; null when it can.</summary>
    public string? Refusal =>
        !IsListed || Goods == StoreGoods.Package && Offer == null ? "store_over"
        : Offer?.Refusal is { } reason ? reason
        : IsOnlyForSales && SaleControl.Offer != this ? "store_over"
        : null;

    public bool CanBuy => Refusal == null;

    /// <summary>Until its sale or its festival ends; null for what has no end.</summary>
    public int? SecondsLeft => !IsOnlyForSales ? Offer?.SecondsLeft : SaleControl.Offer == this ? SaleControl.SecondsLeft : 0;

    bool IsOnlyForSales =>
        saleAmount > 0 || Goods == StoreGoods.Package && SaleControl.salePackageIndex.Contains(Index);

    public static StoreEntry Cash(int index) => new(StoreGoods.Cash, index);

    public static StoreEntry Gold(int index) => new(StoreGoods.Gold, index);

    public static StoreEntry Package(int row) => new(StoreGoods.Package, row);

    /// <summary>The pack of gems that a map's sale doubles.</summary>
    public static StoreEntry GemSale(int block) => Gold(SaleControl.saleGemIndex[block]) with { saleAmount = 1 };

    /// <returns>Null for a name that the store doesn't know.</returns>
    public static StoreEntry? Find(string sku) => All.FirstOrDefault(entry => entry.Sku == sku);
}
