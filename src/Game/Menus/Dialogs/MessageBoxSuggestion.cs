namespace Linxi.Game;

/// <summary>The weapon that is too weak for a mission, and a button to its upgrades.</summary>
public sealed class MessageBoxSuggestion : BoxPanel
{
    public Image gunTexture;
    public Label powerLabel;
    public Button upgradeButton;

    /// <summary>The weapon last used, if it is still equipped, or else an equipped one.</summary>
    static string Weapon
    {
        get
        {
            string played = GameWeaponController.lastPlayedWeaponName;
            if (Profile.IsEquipped(played)) return played;
            return Profile.Gun1Name != "" ? Profile.Gun1Name : Profile.Gun2Name;
        }
    }

    public override void Show(string detail)
    {
        gunTexture.Texture = Weapon == "" ? null : MenuWeaponLoader.Picture(Weapon);
        powerLabel.Text = Weapon == ""
            ? ""
            : $"{WordResources.GetWord("26001")} {StyleSheet.Tag("danger")}{ProfileGunData.GetScore(Weapon)}";
        upgradeButton.Owner.Active = Weapon != "" && MenuScreens.Find("upgrade") != null;
    }

    public void UpgradeClick()
    {
        if (!TakesClicks) return;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button1");
        Box.Refuse();
        Menu.INSTANCE?.Go($"upgrade:{Weapon}");
    }
}
