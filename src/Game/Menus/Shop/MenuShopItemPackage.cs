namespace Linxi.Game;

/// <summary>A package of the offer table. Its pop-up shows what is inside.</summary>
public sealed class MenuShopItemPackage : MenuShopItem
{
    protected override string Ribbon => Entry.Offer!.discount is not "" and var tenths ? Discount.Text(tenths) : "";

    public override void Show(StoreEntry entry)
    {
        base.Show(entry);
        nameLabel.Text = entry.Title;
    }
}
