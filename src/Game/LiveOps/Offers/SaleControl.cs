namespace Linxi.Game;

/// <summary>
/// The limited-time sales of the first four maps, one at a time. The first win of a certain mission starts the sale of a weapon
/// package. After it, or for players who own the weapon, a pack of gems is sold with double the amount.
/// </summary>
public static class SaleControl
{
    public const int SALE_NUM = SaleData.Maps;

    const int Weapon = 0, Gems = 1;
    const int Day = 24 * 3600;

    /// <summary>For each map, the weapon on sale, its row in the offer table, and the pack of gems.</summary>
    public static readonly string[] weapons = ["AK47", "M4", "AUG", "M249"];
    public static readonly int[] salePackageIndex = [0, 3, 4, 5];
    public static readonly int[] saleGemIndex = [0, 2, 3, 6];

    static readonly int[] lastTime = [Day, 2 * Day, 2 * Day, 2 * Day];

    /// <summary>For each map, the story mission whose first win starts the sale.</summary>
    static readonly int[] ShowPackageSaleIndex = [5, 1, 1, 1];

    /// <summary>Whether the sales pause, as they do on the fifth map. Those of the fourth go on afterwards.</summary>
    public static bool IsPaused => ProfileStgData.currentBlock == SALE_NUM;

    public static int[] saleShowStatus => Profile.saleShowStatus;
    public static ref DateTime packageStartTime => ref Profile.saleStartTime;

    /// <summary>The running sale; null without one. The sale of a weapon ends once the player owns it.</summary>
    public static SaleData? current
    {
        get => Profile.sale is { } sale && !SellsOwned(sale) ? sale : null;
        set => Profile.sale = value;
    }

    /// <summary>The goods of the running sale; null without one.</summary>
    public static StoreEntry? Offer => SecondsLeft > 0 ? EntryOf(current!) : null;

    /// <summary>The seconds until the running sale ends; 0 without one.</summary>
    public static int SecondsLeft
    {
        get
        {
            int past = (int)(TimeData.ApplicationNowTime - packageStartTime).TotalSeconds;
            return current == null ? 0 : Math.Max(current.duration - Math.Max(past, 0), 0);
        }
    }

    /// <summary>Starts the sale that the first win of a story mission triggers.</summary>
    /// <returns>Whether the mission triggers a sale.</returns>
    public static bool WinMission(int map, int mission)
    {
        bool isDue = map < SALE_NUM && map == ProfileStgData.currentBlock && mission == ShowPackageSaleIndex[map];
        return isDue && Begin(GenerateSale(map, haveWeapon: true));
    }

    /// <summary>Ends an expired sale and starts the one that follows it. The menu calls it every second.</summary>
    public static void Refresh()
    {
        // A clock that was set back would lengthen the sale.
        if (current != null && packageStartTime > TimeData.ApplicationNowTime) Start(current);
        if (Profile.sale != null && SecondsLeft == 0) SetSale(null);
        if (!IsPaused) Begin(GenerateSale(Math.Min(ProfileStgData.currentBlock, SALE_NUM - 1), haveWeapon: false));
    }

    /// <summary>Creates the next sale of a map; null when it has none.</summary>
    /// <param name="haveWeapon">Whether the sale of the weapon may begin. Otherwise only that of the gems may follow it.</param>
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

    /// <summary>Sets the running sale; null ends it.</summary>
    public static void SetSale(SaleData? data)
    {
        current = data;
        if (data != null) saleShowStatus[data.saleIndex] = data.saleType == Gems ? 2 : 1;
        Profile.SetSaleData();
    }

    /// <summary>For developers: starts the sale of a map whatever the player has done.</summary>
    public static void DebugWeapon(int index) => Debug(index, status: 0);

    /// <inheritdoc cref="DebugWeapon"/>
    public static void DebugGem(int index) => Debug(index, status: 1);

    static void Debug(int index, int status)
    {
        saleShowStatus[index] = status;
        if (GenerateSale(index, haveWeapon: true) is { } sale) Start(sale);
    }

    /// <summary>Starts a sale, unless one of the same or a later map is running.</summary>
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
