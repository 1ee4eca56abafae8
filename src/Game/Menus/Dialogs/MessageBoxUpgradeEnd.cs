namespace Linxi.Game;

/// <summary>The weapon with its new power, and the part of it that has been upgraded.</summary>
public sealed class MessageBoxUpgradeEnd : BoxPanel
{
    public Image gunTexture;
    public Sprite iconSprite;
    public Label powerLabel, partLabel;

    /// <param name="detail">Such as "AK47,Scope".</param>
    public override void Show(string detail)
    {
        var part = RewardItem.Parse(detail).First();
        gunTexture.Texture = MenuWeaponLoader.Picture(part.Kind);
        iconSprite.Image = $"part_{part.Info}";
        powerLabel.Text = $"{WordResources.GetWord("26001")} {StyleSheet.Tag("good")}{ProfileGunData.GetScore(part.Kind)}";
        partLabel.Text = WordResources.GetWord($"part_{part.Info}");
    }
}
