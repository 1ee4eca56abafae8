namespace Linxi.Game;

/// <summary>The weapon with its new power, and the parts of it that have been upgraded.</summary>
public sealed class MessageBoxUpgradeEnd : BoxPanel
{
    public Image gunTexture;
    public Label powerLabel, iconsLabel, partLabel;

    public override void Show(string detail)
    {
        string gun = Box.Parts[0].Gun;
        gunTexture.Texture = MenuWeaponLoader.Picture(gun);
        powerLabel.Text = $"{WordResources.GetWord("26001")} {StyleSheet.Tag("good")}{ProfileGunData.GetScore(gun)}";
        iconsLabel.Text = string.Join(" ", Box.Parts.Select(part => $"[@part_{part.Type}]"));
        partLabel.Text = Box.Parts.Count == 1 ? WordResources.GetWord($"part_{Box.Parts[0].Type}") : "";
    }
}
