namespace Linxi.Game;

/// <summary>The weapon that is too weak for a mission, and a button to its upgrades.</summary>
public sealed class MessageBoxSuggestion : BoxPanel
{
    public Image gunTexture;
    public Label powerLabel;
    public Button upgradeButton;

    string gun = "";

    /// <param name="detail">The name of the weapon.</param>
    public override void Show(string detail)
    {
        gun = detail;
        gunTexture.Texture = MenuWeaponLoader.Picture(gun);
        powerLabel.Text = $"{WordResources.GetWord("26001")} {StyleSheet.Tag("danger")}{ProfileGunData.GetScore(gun)}";
        upgradeButton.Owner.Active = MenuScreens.Find("upgrade") != null;
    }

    public void UpgradeClick()
    {
        if (!TakesClicks) return;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button1");
        Box.Refuse();
        Menu.INSTANCE?.Go($"upgrade:{gun}");
    }
}
