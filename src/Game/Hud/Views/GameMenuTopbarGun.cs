namespace Linxi.Game;

/// <summary>Shows the weapon in hand and its ammunition.</summary>
public sealed class GameMenuTopbarGun : Component
{
    const int UnlimitedAmmo = 999;
    const float LowAmmoFraction = 0.25f;

    public Image gunTexture;
    public Label bulletCountLabel;
    public Vector2 maxImageSize;
    public Color plentyColor, lowColor;

    GameWeapon? current;
    (int Clip, int Spare)? shown;

    public void SetBullet()
    {
        var weapon = GameWeapon.Current;
        (int Clip, int Spare)? bullets = weapon == null ? null
            : GameWeaponController.isAmmoBoxOn ? (UnlimitedAmmo, UnlimitedAmmo)
            : (weapon.currentClipBullet, weapon.currentBullet - weapon.currentClipBullet);
        bulletCountLabel.Color = bullets?.Clip <= weapon?.clipCapacity * LowAmmoFraction ? lowColor : plentyColor;
        if (bullets == shown) return;
        shown = bullets;
        bulletCountLabel.Text = bullets is var (clip, spare) ? $"{clip}/{spare}" : "";
    }

    protected override void LateStep()
    {
        SetBullet();
        if (GameWeapon.Current is not { } weapon || weapon == current) return;
        current = weapon;
        gunTexture.Texture = weapon.uiGunTexture;
        gunTexture.SizeToPixels();
        gunTexture.Size *= Math.Min(maxImageSize.X / gunTexture.Size.X, maxImageSize.Y / gunTexture.Size.Y);
        gunTexture.Owner.Active = true;
    }
}
