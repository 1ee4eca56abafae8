namespace Linxi.Game;

/// <summary>
/// The offer of a festival's package, until it ends. Without a row in the route, it is one that the player hasn't bought yet.
/// </summary>
[MenuScreen(2104, "festival-offer")]
public sealed class NormalPackSales : SalePopup, IConditionalScreen
{
    protected override bool ClosesFirst => !Entry.Offer!.multiBuy;

    public static bool Answers(string detail) => Find(detail) is { CanBuy: true };

    protected override StoreEntry? Choose(string detail) => Find(detail);

    static StoreEntry? Find(string detail) => Package(detail, PackageDatas.festivalPackage);
}
