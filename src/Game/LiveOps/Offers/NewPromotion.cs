namespace Linxi.Game;

/// <summary>Chooses the offers that the menus show unasked, and limits how often. Null means no offer.</summary>
public static class NewPromotion
{
    const float MainMenu_AdInterval = 300, WeaponMenu_AdInterval = 1;
    const int Adult = 18;

    static double mainMenu_lastCheckTime = double.NegativeInfinity, weaponMenu_lastCheckTime = double.NegativeInfinity;
    static bool firstLauch = true;

    /// <summary>The offer for the main page, shown only to proven adults.</summary>
    public static StoreEntry? LauchMainMenuSales()
    {
        bool isAdult = Profile.isUserLogin && TimeData.ApplicationNowTime.Year - Profile.bornYear >= Adult;
        if (!isAdult || !IsDue(ref mainMenu_lastCheckTime, MainMenu_AdInterval)) return null;
        bool isFirst = firstLauch;
        firstLauch = false;
        return isFirst ? MonthCard ?? Package(PackageDatas.PK_MeiRiXianGou) ?? TopPackage : TopPackage;
    }

    /// <summary>The offer for entering the arsenal.</summary>
    public static StoreEntry? LaunchWeaponMenuSales() =>
        IsDue(ref weaponMenu_lastCheckTime, WeaponMenu_AdInterval) ? TopPackage ?? ShowWeaponMasterSales() : null;

    /// <summary>The offer for the offer button while no sale runs.</summary>
    public static StoreEntry? ShowWeaponMasterSales() => Package(PackageDatas.PK_WuQiDaShi);

    /// <summary>The offer for the offer button on the last map.</summary>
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
