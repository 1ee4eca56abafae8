namespace Linxi.Game;

/// <summary>What a purchase is about: a weapon or an item with its picture, and the price.</summary>
public sealed class MessageBoxGoods : BoxPanel
{
    public Image gunTexture;
    public Sprite itemSprite;
    public Label nameLabel, introLabel, priceLabel;

    public override bool ShowsAmount => true;

    /// <param name="detail">The name of a weapon or an item.</param>
    public override void Show(string detail)
    {
        var item = ProfileItemConfigs.GetItemData(detail);
        gunTexture.Owner.Active = item == null;
        itemSprite.Owner.Active = item != null;
        if (item == null) gunTexture.Texture = MenuWeaponLoader.Picture(detail);
        else itemSprite.Image = $"gamemenu_{item.name}";
        nameLabel.Text = item == null ? detail : WordResources.GetWord(item.desc);
        introLabel.Text = item == null
            ? WordResources.GetWord($"gun_class_{ProfileGunConfigs.GetGunType(detail)}")
            : WordResources.GetWord(item.intro);
        priceLabel.Text = Box.Amount;
    }
}
