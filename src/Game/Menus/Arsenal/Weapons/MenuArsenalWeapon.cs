namespace Linxi.Game;

/// <summary>The weapons of one class, to look at and to buy. "gun:AK47" opens it on a weapon, "gun:Sniper" on a class.</summary>
[MenuScreen(100, "gun", Parent = "arsenal", View = "Workbench")]
public sealed class MenuArsenalWeapon : StagePage
{
    public MenuBottomWeaponTypeBar typeBar;
    public TabStrip strip;
    public MenuArsenalWeaponInfos weaponInfos;
    public MenuArsenalWeaponProps weaponProps;

    string[] weaponArray = [];
    string weaponName = "";

    public override void Show()
    {
        if (ProfileGunConfigs.IsAvailable(Detail)) Choose(Detail);
        else if (Enum.TryParse(Detail, out GunType type) && ProfileGunConfigs.GetGunArray((int)type).Length > 0) ShowType(type);
        else if (weaponName == "") ShowType(GunType.Pistol);
        base.Show();
        strip.TakeFocus();
    }

    public override void Refresh()
    {
        typeBar.SetCheck(ProfileGunConfigs.GetGunType(weaponName));
        typeBar.ResetOwn();
        int chosen = Array.IndexOf(weaponArray, weaponName);
        strip.Show<MenuArsenalWeaponTab, string>(weaponArray, chosen, static (tab, name) => tab.SetText(name));
        ShowChosen();
    }

    public void TypeChange(int type)
    {
        Choose(ProfileGunConfigs.GetGunArray(type)[0]);
        Refresh();
    }

    public void WeaponChange(int index)
    {
        weaponName = weaponArray[index];
        ShowChosen();
    }

    public void EnterClick() => weaponInfos.mainButton.Click();

    protected override void Settled()
    {
        if (Stage?.loader?.weaponName == weaponName) ShowChosen();
    }

    protected override void Step()
    {
        if (!TakesKeys) return;
        int by = (Input.WentDown(Key.E) ? 1 : 0) - (Input.WentDown(Key.Q) ? 1 : 0);
        if (by == 0) return;
        AudioManager.INSTANCE.Play("UI/tab");
        TypeChange((int)typeBar.Next(by));
        strip.TakeFocus();
    }

    void ShowChosen()
    {
        ShowWeapon(weaponName);
        weaponInfos.SetGunName(weaponName);
        var sheet = AssetBundleLoader.IsCached(weaponName) ? GunDataResources.GetGun(weaponName) : null;
        weaponProps.Owner.Active = sheet != null;
        if (sheet == null) return;
        weaponInfos.SetPrice();
        weaponProps.SetProps(weaponName, sheet);
    }

    void ShowType(GunType type)
    {
        string[] guns = ProfileGunConfigs.GetGunArray((int)type);
        string first = type switch
        {
            GunType.Rifle => ProfileStgData.currentBlock < 2 ? "M60" : "M249",
            GunType.Shotgun => "Xmas1300",
            _ => "",
        };
        Choose(guns.Contains(first) ? first : guns[0]);
    }

    void Choose(string name)
    {
        weaponArray = ProfileGunConfigs.GetGunArray((int)ProfileGunConfigs.GetGunType(name));
        weaponName = name;
    }
}
