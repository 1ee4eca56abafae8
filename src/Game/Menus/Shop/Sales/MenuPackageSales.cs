namespace Linxi.Game;

/// <summary>The offer of the weapon package in the running sale.</summary>
[MenuScreen(1010, "weapon-sale")]
public sealed class MenuPackageSales : SalePopup, IConditionalScreen
{
    protected override string Note => WordResources.Format("sale_power", Gun, ProfileGunData.GetScore(Gun, GunLevels.Full));

    protected override bool ClosesFirst => false;

    string Gun => Entry.Offer!.Guns[0];

    /// <param name="detail">A row of the offer table, or empty for the package that is on sale.</param>
    public static bool Answers(string detail) =>
        SaleControl.Offer is { Goods: StoreGoods.Package } offer && (detail == "" || detail == $"{offer.Index}");

    protected override StoreEntry? Choose(string detail) => SaleControl.Offer;
}
