namespace Linxi.Game;

/// <summary>An equipped weapon whose bar shows how far it is from the power that the mission asks for.</summary>
public sealed class MissionGunRow : Component
{
    /// <summary>The part of the bar that the recommended power fills.</summary>
    const float FullAt = 0.75f;

    public Image gunTexture;
    public Label titleLabel, powerLabel;
    public Bar power;
    public SceneObject upgradeButtonObj, levelMaxObj, warningObj;
    public Color strongColor, weakColor;

    string weapon = "";

    /// <param name="isLent">Whether the mission lends the weapon, which can't be upgraded then.</param>
    public void Show(GunFit gun, float need, bool isLent)
    {
        weapon = gun.Name;
        Owner.Active = gun.Fits;
        if (!gun.Fits) return;
        gunTexture.Texture = MenuWeaponLoader.Picture(weapon);
        titleLabel.Text = weapon.ToUpperInvariant();
        powerLabel.Text = $"{gun.Score}";
        power.Value = need > 0 ? FullAt * gun.Score / need : 1;
        powerLabel.Color = power.Fill!.Color = gun.IsWeak ? weakColor : strongColor;
        warningObj.Active = gun.IsWeak;
        bool isMax = ProfileGunData.GetGunData(weapon).IsAllMax();
        upgradeButtonObj.Active = !isMax && !isLent && MenuScreens.Find("upgrade") != null;
        levelMaxObj.Active = isMax && !isLent;
    }

    public void UpgradeClick()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        Menu.INSTANCE!.Go($"upgrade:{weapon}");
    }
}
