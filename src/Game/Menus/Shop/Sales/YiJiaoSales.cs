namespace Linxi.Game;

/// <summary>The offer of the package for next to nothing, which each player can buy once.</summary>
[MenuScreen(2103, "first-package")]
public sealed class YiJiaoSales : SalePopup, IConditionalScreen
{
    const int Row = 1;

    protected override string Badge => "sale_once";

    public static bool Answers(string detail) => IabController.IsOpen;

    protected override StoreEntry Choose(string detail) => StoreEntry.Package(Row);
}
