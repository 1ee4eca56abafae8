namespace Linxi.Game;

/// <summary>The weapon and the part of it that has been upgraded.</summary>
public sealed class MessageBoxUpgradeEnd : BoxPanel
{
    public Image gunTexture;
    public Sprite iconSprite;

    /// <param name="detail">Such as "AK47,Scope".</param>
    public override void Show(string detail)
    {
        var part = RewardItem.Parse(detail).First();
        gunTexture.Texture = MenuWeaponLoader.Picture(part.Kind);
        iconSprite.Image = $"part_{part.Info}";
    }
}
