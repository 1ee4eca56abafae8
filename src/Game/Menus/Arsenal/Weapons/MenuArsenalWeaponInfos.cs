namespace Linxi.Game;

/// <summary>The weapon's name, and the buttons to buy, equip or upgrade it. Enter presses the main one.</summary>
public sealed class MenuArsenalWeaponInfos : Component
{
    public Label titleLabel, tierLabel, packageLabel;
    public ActionButton mainButton, sideButton;
    public SceneObject equipedLabelObj;

    string weapon = "";

    public void SetGunName(string name)
    {
        weapon = name;
        titleLabel.Text = name.ToUpperInvariant();
        tierLabel.Text = WordResources.Format("arsenal_tier", ProfileGunConfigs.GetTier(name));
        mainButton.Clear();
        sideButton.Clear();
        equipedLabelObj.Active = packageLabel.Owner.Active = false;
    }

    /// <summary>Shows the prices or, for an owned weapon, its actions. The weapon's stat sheet must have loaded.</summary>
    public void SetPrice()
    {
        if (ProfileGunData.GetGunData(weapon).isOwned) ShowOwned();
        else if (GunDeals.IsPackaged(weapon)) ShowPackage();
        else ShowPrices(GunDeals.PriceOf(weapon, GunDeals.Coins(weapon)), GunDeals.PriceOf(weapon, MoneyType.Gold));
    }

    void ShowOwned()
    {
        string gun = weapon;
        bool isEquiped = Profile.IsEquipped(gun);
        equipedLabelObj.Active = isEquiped;
        (isEquiped ? mainButton : sideButton).Lead("arsenal_upgrade", $"upgrade:{gun}");
        if (!isEquiped) mainButton.Show("arsenal_equip", () => Equip(gun));
    }

    void ShowPackage()
    {
        mainButton.Lead("arsenal_get_package", $"package:{weapon}");
        packageLabel.Owner.Active = !mainButton.IsShown;
        packageLabel.Text = PackageDatas.NextMapWith(weapon) is { } map
            ? WordResources.Format("arsenal_package_later", map + 1)
            : WordResources.GetWord("arsenal_package");
    }

    void ShowPrices(Price? coins, Price? gems)
    {
        string gun = weapon;
        if (coins == null) (coins, gems) = (gems, null);
        if (coins is { } first) mainButton.ShowPrice(first, () => Buy(gun, first.Money), "arsenal_buy");
        if (gems is { } second) sideButton.ShowPrice(second, () => Buy(gun, second.Money));
    }

    // The strip may move on while a dialog is open, so the weapon is handed through.
    static void Buy(string gun, MoneyType money)
    {
        if (GunDeals.Buy(gun, money) is { } deal)
            MessageBox.Show(MessageBox.TAG_BUY_WEAPON, deal, gun, onOk: () => BuyWeaponEnd(gun));
    }

    static void BuyWeaponEnd(string gun)
    {
        const int NotRich = 9999;
        if (Profile.Gold <= NotRich)
            RecordUtil.recordEvent("BUY_WEAPON_IN_AREA", $"{ProfileStgData.currentBlock};{gun}-{(Profile.isUserBuy ? 1 : 0)}");
        Equip(gun);
    }

    static void Equip(string gun) =>
        MessageBox.Show(MessageBox.TAG_EQUIP_WEAPON_ARSENAL, message: gun, onOk: () => Menu.INSTANCE?.RefreshAll());
}
