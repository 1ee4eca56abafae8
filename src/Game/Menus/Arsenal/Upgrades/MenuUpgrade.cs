namespace Linxi.Game;

/// <summary>The workbench: six parts of a weapon, five levels each, and its skins. "upgrade:AK47" opens it on a weapon.</summary>
[MenuScreen(11, "upgrade", Parent = "loadout", View = "Workbench")]
public sealed class MenuUpgrade : StagePage
{
    public TabStrip strip;
    public MenuBottomBarUpgrade partBar;
    public MenuUpgradeInfos weaponInfos;
    public MenuUpgradeProps weaponProps;
    public List<MenuUpgradeTextureButton> textureButtons = [];
    public Label textureTip;
    public SceneObject nextButtonObj;
    public CameraShakeEffect shakeEffect;

    string weaponName = "";

    /// <summary>The chosen part, or -1.</summary>
    int currentAccIndex = -1;

    int shownSkin;

    static string[] Equipped => [.. new[] { Profile.Gun1Name, Profile.Gun2Name }.Where(name => name != "")];

    GunPart? Part => currentAccIndex < 0 ? null : new GunPart(weaponName, (GunAccessType)currentAccIndex);

    public override void Show()
    {
        string[] owned = ProfileGunConfigs.OwnedArray;
        if (owned.Contains(Detail)) Choose(Detail);
        else Choose(owned.Contains(weaponName) ? weaponName : Equipped.Concat(owned).First());
        base.Show();
        Focus.Current = partBar.tabs[0].Owner.Get<Button>();
    }

    public override void Hide()
    {
        Stage?.Rest();
        base.Hide();
    }

    public override void Refresh()
    {
        string[] names = [.. ProfileGunConfigs.OwnedArray, ""];
        int chosen = Array.IndexOf(names, weaponName);
        strip.Show<MenuBottomUpgradeWeaponTab, string>(names, chosen, static (tab, name) => tab.SetName(name));
        nextButtonObj.Active = Equipped.Length > 1;
        ShowWeapon(weaponName);
        ShowPart();
    }

    /// <summary>Chooses a part, or none if it is chosen already.</summary>
    public void PartClick(int part)
    {
        currentAccIndex = part == currentAccIndex ? -1 : part;
        if (currentAccIndex >= 0) AudioManager.INSTANCE.Play("UI/tab");
        Stage?.SelectPart(currentAccIndex);
        ShowPart();

        // Enter then upgrades the part. Whoever chose it by Enter is on its tab, and may go on to the next.
        if (!ActionButton.IsByKey && weaponInfos.FirstButton is { } button) Focus.Current = button.Owner.Get<Button>();
    }

    public void WeaponChange(int index)
    {
        string[] owned = ProfileGunConfigs.OwnedArray;
        if (index == owned.Length)
        {
            Menu.INSTANCE!.Go("gun:Rifle");
            SaleDesk.Announce(NewPromotion.LaunchWeaponMenuSales());
        }
        else
        {
            Choose(owned[index]);
            Refresh();
        }
    }

    /// <summary>Switches to the player's other equipped weapon.</summary>
    public void NextClick()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        Choose(Equipped.First(name => name != weaponName));
        Refresh();
    }

    /// <summary>Shows a skin, and equips it if it is unlocked.</summary>
    public void TextureClick(int level)
    {
        GunDeals.Wear(weaponName, level);
        if (level == shownSkin) return;
        shownSkin = level;
        Stage?.ShowSkin(level);
        ShowSkins();
    }

    /// <summary>Celebrates a part's new level.</summary>
    public void LevelUp(GunPart part)
    {
        weaponInfos.upgradeStars.AddStar(StarLanded);
        AudioManager.INSTANCE.PlayDelay("UI/upgrade", 0.1f);
        if (part is { Type: GunAccessType.Barrel, Level: GunPart.LevelOfSecondSkin })
            MessageBox.Show(MessageBox.TAG_UNLOCK_TEXTURE, message: part.Gun, onOk: () => TextureClick(2));
    }

    protected override void Settled() => ShowPart();

    protected override void Step()
    {
        if (!TakesKeys) return;
        for (int part = 0; part < GunLevels.LEVEL_NUM; part++)
            if (Input.WentDown(Key.Digit1 + part)) PartClick(part);
    }

    void Choose(string weapon)
    {
        if (weapon != weaponName) currentAccIndex = -1;
        weaponName = weapon;
        shownSkin = ProfileGunData.GetGunData(weapon).textureLevel;
    }

    void ShowPart()
    {
        partBar.Show(weaponName, currentAccIndex);
        weaponInfos.Show(weaponName, Part);
        if (GunDataResources.GetGun(weaponName) is { } sheet) weaponProps.SetProps(weaponName, sheet, Part);
        ShowSkins();
    }

    void ShowSkins()
    {
        foreach (var button in textureButtons)
            button.Show(weaponName, shownSkin);
        bool isLocked = !ProfileGunData.GetGunData(weaponName).HasSkin(shownSkin);
        textureTip.Text = isLocked ? WordResources.GetWord($"upgrade_skin{shownSkin}") : "";
    }

    void StarLanded()
    {
        shakeEffect.StartShake(3, 3, 0, 0.04f, 5, 5);
        Stage?.LandStar();
    }
}
