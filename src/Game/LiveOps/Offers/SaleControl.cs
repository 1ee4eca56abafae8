namespace Linxi.Game;

/// <summary>
/// The limited-time sales of the first four maps, one at a time. The first win of a certain mission begins the sale of a weapon
/// package. Once that is over, or for those who own the weapon, a pack of gems is sold at double amount.
/// </summary>
public static class SaleControl
{
    public const int SALE_NUM = SaleData.Maps;

    const int Weapon = 0, Gems = 1;
    const int Day = 24 * 3600;

    /// <summary>By map: the weapon, its row in the offer table, and the pack of gems.</summary>
    public static readonly string[] weapons = ["AK47", "M4", "AUG", "M249"];
    public static readonly int[] salePackageIndex = [0, 3, 4, 5];
    public static readonly int[] saleGemIndex = [0, 2, 3, 6];

    static readonly int[] lastTime = [Day, 2 * Day, 2 * Day, 2 * Day];

    /// <summary>By map: the story mission whose first win begins the sale.</summary>
    static readonly int[] ShowPackageSaleIndex = [5, 1, 1, 1];

    public static int[] saleShowStatus => Profile.saleShowStatus;
    public static ref DateTime packageStartTime => ref Profile.saleStartTime;

    /// <summary>The running sale; null without one. That of a weapon ends once the player owns it.</summary>
    public static SaleData? current
    {
        get => Profile.sale is { } sale && !SellsOwned(sale) ? sale : null;
        set => Profile.sale = value;
    }

    /// <summary>What the running sale sells; null without one.</summary>
    public static StoreEntry? Offer => SecondsLeft > 0 ? EntryOf(current!) : null;

    /// <summary>Of the running sale; 0 without one.</summary>
    public static int SecondsLeft
    {
        get
        {
            if (current == null) return 0;
            // A clock that was set back would lengthen the sale.
            if (packageStartTime > TimeData.ApplicationNowTime) Start(current);
            return Math.Max(current.duration - (int)(TimeData.ApplicationNowTime - packageStartTime).TotalSeconds, 0);
        }
    }

    /// <summary>Begins the sale that the first win of a story mission brings.</summary>
    /// <returns>Whether it brings one.</returns>
    public static bool WinMission(int map, int mission)
    {
        bool isDue = map < SALE_NUM && map == ProfileStgData.currentBlock && mission == ShowPackageSaleIndex[map];
        return isDue && Begin(GenerateSale(map, haveWeapon: true));
    }

    /// <summary>Ends a sale whose time is over, and begins the one that follows it. The menu calls it every second.</summary>
    public static void Refresh()
    {
        if (Profile.sale != null && SecondsLeft == 0) SetSale(null);
        if (ProfileStgData.currentBlock < SALE_NUM) Begin(GenerateSale(ProfileStgData.currentBlock, haveWeapon: false));
    }

    /// <summary>The next sale of a map; null when it has none.</summary>
    /// <param name="haveWeapon">Whether it may be the first one. Otherwise it only follows that of the weapon.</param>
    public static SaleData? GenerateSale(int blockIndex, bool haveWeapon)
    {
        int? type = saleShowStatus[blockIndex] switch
        {
            0 when !haveWeapon => null,
            0 when !ProfileGunData.GetGunData(weapons[blockIndex]).isOwned => Weapon,
            0 or 1 when PurchaseTimesData.INSTANCE.GetGoldPurchaseTimes(saleGemIndex[blockIndex]) == 0 => Gems,
            _ => null,
        };
        if (type == null) return null;
        var sale = new SaleData { saleIndex = blockIndex, saleType = type.Value, duration = lastTime[blockIndex] };
        return EntryOf(sale).IsListed ? sale : null;
    }

    /// <summary>Makes a sale the running one; null ends it.</summary>
    public static void SetSale(SaleData? data)
    {
        current = data;
        if (data != null) saleShowStatus[data.saleIndex] = data.saleType == Gems ? 2 : 1;
        Profile.SetSaleData();
    }

    /// <summary>For developers: runs a map's sale whatever the player has done.</summary>
    public static void DebugWeapon(int index) => Debug(index, status: 0);

    /// <inheritdoc cref="DebugWeapon"/>
    public static void DebugGem(int index) => Debug(index, status: 1);

    static void Debug(int index, int status)
    {
        saleShowStatus[index] = status;
        if (GenerateSale(index, haveWeapon: true) is { } sale) Start(sale);
    }

    /// <summary>A running sale gives way only to that of a later map.</summary>
    static bool Begin(SaleData? sale)
    {
        if (sale != null && (current == null || current.saleIndex < sale.saleIndex)) Start(sale);
        return sale != null;
    }

    static void Start(SaleData sale)
    {
        packageStartTime = TimeData.ApplicationNowTime;
        sale.startTime = Clock.ToText(packageStartTime);
        SetSale(sale);
    }

    static bool SellsOwned(SaleData sale) =>
        sale.saleType == Weapon && ProfileGunData.GetGunData(weapons[sale.saleIndex]).isOwned;

    static StoreEntry EntryOf(SaleData sale) =>
        sale.saleType == Gems ? StoreEntry.GemSale(sale.saleIndex) : StoreEntry.Package(salePackageIndex[sale.saleIndex]);
}
