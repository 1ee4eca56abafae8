namespace Linxi.Game;

/// <summary>A row of the offer table: a package that is sold for money, and the conditions under which it is.</summary>
public sealed class PackageData
{
    public const string DEPEND_Festival = "Festival", DEPEND_Package = "Package", DEPEND_Block = "Block",
        DEPEND_Weapon_BUY = "Weapon_BUY", DEPEND_Weapon_NO_BUY = "Weapon_NO_BUY";

    /// <summary>Word keys of the title and the description.</summary>
    public string name = "", descript = "";

    /// <summary>The index of the row in the table.</summary>
    public int packageIndex;

    /// <summary>The prices in yuan. The original price is shown struck through; 0 for none.</summary>
    public decimal price, originPrice;

    /// <summary>The discount badge: the share that is paid, in tenths. "4_5" is 45 %. Empty without a badge.</summary>
    public string discount = "";

    /// <summary>Whether the package can be bought again.</summary>
    public bool multiBuy;
    public string rewardString = "";

    /// <summary>The number of purchases allowed per day; 0 without a limit.</summary>
    public int DayBuyCount;

    /// <summary>Whether the daily limit applies only in the toned-down mode.</summary>
    public bool isTonedDownLimit;

    /// <summary>Whether the package is never on offer.</summary>
    public bool isForceHide;

    /// <summary>The weapons in the package, separated by commas. Players who own one of them don't get the offer.</summary>
    public string gunType = "";

    /// <summary>Weapons, separated by commas, of which the player must own one to get the offer.</summary>
    public string buyGunType = "";

    /// <summary>The festival during which the package is on offer.</summary>
    public string festivalName = "";

    /// <summary>The first map from which on the package is on offer.</summary>
    public int dependedBlockIndex = -1;

    /// <summary>The row that the player must have bought to get the offer.</summary>
    public int dependedPackageIndex = -1;

    /// <summary>
    /// Combines the conditions, such as "Festival OR (Block AND Weapon_NO_BUY)". If it is empty, all of them must hold.
    /// </summary>
    public string LogicString = "";

    public bool dependOnFestival => festivalName != "";

    /// <summary>The weapons in the package; the first one is equipped.</summary>
    public string[] Guns => Names(gunType);

    /// <summary>
    /// The seconds until the package's festival ends, 0 when it isn't running; null for a package without a festival.
    /// </summary>
    public int? SecondsLeft => dependOnFestival ? NoticeDatas.FestivalSecondsLeft(festivalName) : null;

    /// <summary>The number of purchases allowed per day in the current mode; 0 without a limit.</summary>
    public int DayLimit => isTonedDownLimit && !Profile.isRiverCrab ? 0 : DayBuyCount;

    /// <summary>The word key of the reason why the package is not on offer; null when it is.</summary>
    public string? Refusal =>
        !multiBuy && TimesBought(packageIndex) != 0 ? "store_bought"
        : DayLimit > 0 && DayPurchases.DayBuyCount(packageIndex) >= DayLimit ? "store_today"
        : !isForceHide && IsMet() ? null
        : OwnsOneOf(gunType) ? "store_owned"
        : "store_over";

    /// <summary>The conditions that the row sets, by their names in <see cref="LogicString"/>.</summary>
    public Dictionary<string, Func<bool>> Conditions()
    {
        var set = new Dictionary<string, Func<bool>>();
        if (dependOnFestival) set[DEPEND_Festival] = () => SecondsLeft > 0;
        if (dependedPackageIndex >= 0) set[DEPEND_Package] = () => TimesBought(dependedPackageIndex) != 0;
        if (dependedBlockIndex >= 0) set[DEPEND_Block] = () => ProfileStgData.currentBlock >= dependedBlockIndex;
        if (buyGunType != "") set[DEPEND_Weapon_BUY] = () => OwnsOneOf(buyGunType);
        if (gunType != "") set[DEPEND_Weapon_NO_BUY] = () => !OwnsOneOf(gunType);
        return set;
    }

    static string[] Names(string guns) => guns.Split(',', StringSplitOptions.RemoveEmptyEntries);

    static bool OwnsOneOf(string guns) => Names(guns).Any(gun => ProfileGunData.GetGunData(gun).isOwned);

    static int TimesBought(int row) => PurchaseTimesData.INSTANCE.GetPackagePurchaseTimes(row);

    bool IsMet()
    {
        var conditions = Conditions();
        return LogicString == "" ? conditions.Values.All(isMet => isMet()) : SimpleLogic.ParseLogic(LogicString, conditions);
    }
}
