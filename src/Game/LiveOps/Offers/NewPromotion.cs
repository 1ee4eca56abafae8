namespace Linxi.Game;

/// <summary>What to offer unasked, and how often. The menus show it; null means nothing.</summary>
public static class NewPromotion
{
    const float mainMenu_AdInterval = 300, weaponMenu_AdInterval = 1;
    const int Adult = 18;

    static double mainMenu_lastCheckTime = double.NegativeInfinity, weaponMenu_lastCheckTime = double.NegativeInfinity;
    static bool firstLauch = true;

    /// <summary>For the main page. Only who has proved to be an adult gets such an offer.</summary>
    public static StoreEntry? LauchMainMenuSales()
    {
        bool isAdult = Profile.isUserLogin && TimeData.ApplicationNowTime.Year - Profile.bornYear >= Adult;
        if (!isAdult || !IsDue(ref mainMenu_lastCheckTime, mainMenu_AdInterval)) return null;
        bool isFirst = firstLauch;
        firstLauch = false;
        return isFirst ? MonthCard ?? Package(PackageDatas.PK_MeiRiXianGou) ?? TopPackage : TopPackage;
    }

    /// <summary>For the way into the arsenal.</summary>
    public static StoreEntry? LaunchWeaponMenuSales() =>
        IsDue(ref weaponMenu_lastCheckTime, weaponMenu_AdInterval) ? TopPackage ?? ShowWeaponMasterSales() : null;

    /// <summary>For the offer button without a sale, before it leads to the shop.</summary>
    public static StoreEntry? ShowWeaponMasterSales() => Package(PackageDatas.PK_WuQiDaShi);

    /// <summary>The same on the last map.</summary>
    public static StoreEntry? ShowM60PackageSales() => Package(PackageDatas.PK_ChaoShen);

    static StoreEntry? MonthCard =>
        StoreEntry.MonthCard.CanBuy && MonthCardController.CanBuyMonthCard() ? StoreEntry.MonthCard : null;

    static StoreEntry? TopPackage => Package(PackageDatas.RandomTopPackage());

    static StoreEntry? Package(int row) => StoreEntry.Package(row) is { CanBuy: true } entry ? entry : null;

    static bool IsDue(ref double lastCheckTime, float interval)
    {
        if (Constants.isTutorial || Clock.Uptime - lastCheckTime <= interval) return false;
        lastCheckTime = Clock.Uptime;
        return true;
    }
}
