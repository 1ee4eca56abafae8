namespace Linxi.Game;

/// <summary>
/// Any package of the offer table. "package:15" opens it on a row, "package:MGL-140" on the row that sells a weapon.
/// </summary>
[MenuScreen(2105, "package")]
public sealed class WeaponMasterSales : SalePopup, IConditionalScreen
{
    public static bool Answers(string detail) => Find(detail) is { CanBuy: true };

    protected override StoreEntry? Choose(string detail) => Find(detail);

    static StoreEntry? Find(string detail) => Package(detail, PackageDatas.WithGun(detail));
}
