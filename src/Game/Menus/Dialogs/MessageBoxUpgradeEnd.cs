namespace Linxi.Game;

/// <summary>The weapon with its new power, and the parts of it that have been upgraded.</summary>
public sealed class MessageBoxUpgradeEnd : BoxPanel
{
    public Image gunTexture;
    public Label powerLabel, iconsLabel, partLabel;

    /// <param name="detail">The upgraded parts, such as "AK47,Scope;AK47,Clip".</param>
    public override void Show(string detail)
    {
        var parts = RewardItem.Parse(detail).ToList();
        string gun = parts[0].Kind;
        gunTexture.Texture = MenuWeaponLoader.Picture(gun);
        powerLabel.Text = $"{WordResources.GetWord("26001")} {StyleSheet.Tag("good")}{ProfileGunData.GetScore(gun)}";
        iconsLabel.Text = string.Join(" ", parts.Select(part => $"[@part_{part.Info}]"));
        partLabel.Text = parts.Count == 1 ? WordResources.GetWord($"part_{parts[0].Info}") : "";
    }
}
