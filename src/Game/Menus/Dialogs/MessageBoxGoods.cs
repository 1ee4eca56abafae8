namespace Linxi.Game;

/// <summary>The weapon or item that a dialog is about, with its picture and price.</summary>
public sealed class MessageBoxGoods : BoxPanel
{
    public Image gunTexture;
    public Sprite itemSprite;
    public Label nameLabel, introLabel, priceLabel;

    public override bool ShowsAmount => true;

    /// <param name="detail">A weapon, an item, or goods such as "grenade,3".</param>
    public override void Show(string detail)
    {
        var good = RewardItem.Parse(detail).FirstOrDefault(new RewardItem("", ""));
        var item = ProfileItemConfigs.GetItemData(good.Kind);
        string? icon = MenuMissionActRewardItem.IconOf(good.Kind);
        gunTexture.Owner.Active = icon == null;
        itemSprite.Owner.Active = icon != null;
        if (icon == null) gunTexture.Texture = MenuWeaponLoader.Picture(detail);
        else itemSprite.Image = icon;
        string amount = good.Amount > 1 ? $" × {good.Amount:N0}" : "";
        nameLabel.Text = MenuMissionActRewardItem.NameOf(good) + amount;
        introLabel.Text = item != null ? WordResources.GetWord(item.intro)
            : icon == null ? WordResources.GetWord($"gun_class_{ProfileGunConfigs.GetGunType(detail)}")
            : "";
        priceLabel.Text = Box.Amount;
    }
}
