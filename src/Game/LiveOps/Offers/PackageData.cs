namespace Linxi.Game;

/// <summary>A row of the offer table: a package that is sold for money, and the conditions under which it is.</summary>
public sealed class PackageData
{
    public const string DEPEND_Festival = "Festival", DEPEND_Package = "Package", DEPEND_Block = "Block",
        DEPEND_Weapon_BUY = "Weapon_BUY", DEPEND_Weapon_NO_BUY = "Weapon_NO_BUY";

    /// <summary>Word keys of the title and the description.</summary>
    public string name = "", descript = "";

    /// <summary>Its place in the table.</summary>
    public int packageIndex;

    /// <summary>In yuan. The origin price is struck through; it is 0 where there is none.</summary>
    public decimal price, originPrice;

    /// <summary>The share that is paid, in tenths: "4_5" is 45 %. Empty without a badge.</summary>
    public string discount = "";

    /// <summary>May be bought again.</summary>
    public bool multiBuy;
    public string rewardString = "";

    /// <summary>How often it may be bought in a day; 0 without a limit.</summary>
    public int DayBuyCount;

    /// <summary>That limit holds only in the toned-down mode.</summary>
    public bool isTonedDownLimit;

    /// <summary>Never on offer.</summary>
    public bool isForceHide;

    /// <summary>The weapons in it, separated by commas. It is on offer to players who own none of them.</summary>
    public string gunType = "";

    /// <summary>It is on offer to players who own one of these.</summary>
    public string buyGunType = "";

    /// <summary>It is on offer while this festival runs.</summary>
    public string festivalName = "";

    /// <summary>It is on offer from this map on.</summary>
    public int dependedBlockIndex = -1;

    /// <summary>It is on offer to players who have bought that row.</summary>
    public int dependedPackageIndex = -1;

    /// <summary>
    /// How the conditions go together, such as "Festival OR (Block AND Weapon_NO_BUY)". Without it all have to hold.
    /// </summary>
    public string LogicString = "";

    public bool dependOnFestival => festivalName != "";

    /// <summary>The weapons in it; the first is equipped.</summary>
    public string[] Guns => Names(gunType);

    /// <summary>The seconds until its festival ends, 0 when none runs; null for a package without a festival.</summary>
    public int? SecondsLeft => dependOnFestival ? NoticeDatas.FestivalSecondsLeft(festivalName) : null;

    /// <summary>How often it may be bought in a day as things are; 0 without a limit.</summary>
    public int DayLimit => isTonedDownLimit && !Profile.isRiverCrab ? 0 : DayBuyCount;

    /// <summary>Why it is not on offer, as a word key; null when it is.</summary>
    public string? Refusal =>
        !multiBuy && TimesBought(packageIndex) != 0 ? "store_bought"
        : DayLimit > 0 && DayPurchases.DayBuyCount(packageIndex) >= DayLimit ? "store_today"
        : !isForceHide && IsMet() ? null
        : OwnsOneOf(gunType) ? "store_owned"
        : "store_over";

    /// <summary>The conditions that the row sets, by their words in <see cref="LogicString"/>.</summary>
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
