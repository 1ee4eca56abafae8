namespace Linxi.Game;

/// <summary>
/// The package of a festival, until it ends. Without a row in its route it is the one that the player hasn't bought yet.
/// </summary>
[MenuScreen(2104, "festival-offer")]
public sealed class NormalPackSales : SalePopup, IConditionalScreen
{
    protected override bool ClosesFirst => !Entry.Offer!.multiBuy;

    public static bool Answers(string detail) => Find(detail) is { CanBuy: true };

    protected override StoreEntry? Choose(string detail) => Find(detail);

    static StoreEntry? Find(string detail) => Package(detail, PackageDatas.festivalPackage);
}
