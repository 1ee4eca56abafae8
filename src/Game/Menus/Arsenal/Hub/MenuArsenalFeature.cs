namespace Linxi.Game;

/// <summary>The discounted weapon, which can be bought right in the hub.</summary>
public sealed class MenuArsenalFeature : Component
{
    public Image featureTex;
    public Label nameLabel, cutoffLabel, fullPriceLabel;
    public ActionButton buyButton;
    public SceneObject cutoffObj, ownedObj;

    FeatureWeaponData? weaponData;

    /// <summary>Chooses the weapon once for each visit, so that a buyer still sees what was bought.</summary>
    public void Choose()
    {
        var before = weaponData;
        weaponData = FeatureWeaponDatas.GetFeatureWeaponData();
        if (weaponData != null && weaponData != before) ShowPicture(weaponData);
    }

    public void Refresh()
    {
        Owner.Active = weaponData != null;
        if (weaponData is not { } data) return;
        nameLabel.Text = data.WEAPON_ID.ToUpperInvariant();
        bool isOwned = ProfileGunData.GetGunData(data.WEAPON_ID).isOwned;
        ownedObj.Active = isOwned;
        cutoffObj.Active = !isOwned && data.Cut > 0;
        cutoffLabel.Text = Discount.Text(1 - data.Cut);
        var fullPrice = isOwned ? null : GunDeals.PriceOf(data.WEAPON_ID, MoneyType.Gold);
        fullPriceLabel.Text = fullPrice == null ? "" : WordResources.Format("arsenal_instead", fullPrice.Value.Text);
        if (isOwned) buyButton.Clear();
        else buyButton.ShowPrice(data.Price!.Value, () => Buy(data), "arsenal_buy");
    }

    public void FeatureClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        Menu.INSTANCE!.Go($"gun:{weaponData!.WEAPON_ID}");
    }

    /// <summary>Shows the weapon's own picture until the server's has loaded.</summary>
    void ShowPicture(FeatureWeaponData data)
    {
        featureTex.Texture = MenuWeaponLoader.Picture(data.WEAPON_ID);
        if (data.IMG_NAME == "") return;
        WebImgRequest.Request(data.IMG_NAME, reply =>
        {
            if (this.Alive()?.weaponData == data) featureTex.Texture = reply.texture;
        }, null);
    }

    static void Buy(FeatureWeaponData data)
    {
        if (GunDeals.Buy(data.WEAPON_ID, MoneyType.Gold, data.Cut) is { } deal)
            MessageBox.Show(MessageBox.TAG_BUY_FEATURE_WEAPON, deal, data.WEAPON_ID);
    }
}
