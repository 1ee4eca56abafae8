namespace Linxi.Game;

/// <summary>The offer of the package that is sold once a day.</summary>
[MenuScreen(2102, "daily-package")]
public sealed class DayOnceSales : SalePopup, IConditionalScreen
{
    protected override string Badge => "sale_daily";

    public static bool Answers(string detail) => IabController.IsOpen;

    protected override StoreEntry Choose(string detail) => StoreEntry.Package(PackageDatas.PK_MeiRiXianGou);
}
