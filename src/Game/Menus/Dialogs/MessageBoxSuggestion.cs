namespace Linxi.Game;

/// <summary>The weapon that could do what the equipped ones can't yet, and a button to its upgrades or to the arsenal.</summary>
public sealed class MessageBoxSuggestion : BoxPanel
{
    public Image gunTexture;
    public Label powerLabel;
    public Button upgradeButton;

    string route = "";

    /// <param name="detail">The name of the weapon: one that is equipped, to be upgraded, or another to take instead.</param>
    public override void Show(string detail)
    {
        int power = ProfileGunData.GetScore(detail), full = ProfileGunData.GetScore(detail, GunLevels.Full);
        bool isEquipped = Profile.IsEquipped(detail);
        route = isEquipped ? $"upgrade:{detail}" : $"gun:{detail}";
        gunTexture.Texture = MenuWeaponLoader.Picture(detail);
        powerLabel.Text = $"{WordResources.GetWord("26001")} {(isEquipped ? StyleSheet.Tag("danger") : "")}{power}"
            + $"{StyleSheet.Tag("dim")} / {full}";
        upgradeButton.Owner.Active = (!isEquipped || power < full) && MenuScreens.Find(route) != null;
        upgradeButton.Label!.Word = isEquipped ? "dialog_stronger" : "failed_buy";
    }

    public void UpgradeClick()
    {
        if (!TakesClicks) return;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button1");
        Box.Refuse();
        Menu.INSTANCE?.Go(route);
    }
}
