namespace Linxi.Game;

/// <summary>
/// The offer of any package. "package:15" opens a row of the offer table, "package:MGL-140" the row that sells a weapon.
/// </summary>
[MenuScreen(2105, "package")]
public sealed class WeaponMasterSales : SalePopup, IConditionalScreen
{
    public static bool Answers(string detail) => Find(detail) is { CanBuy: true };

    protected override StoreEntry? Choose(string detail) => Find(detail);

    static StoreEntry? Find(string detail) => Package(detail, PackageDatas.WithGun(detail));
}
