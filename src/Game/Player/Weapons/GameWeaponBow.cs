namespace Linxi.Game;

/// <summary>A bow or crossbow. It has no muzzle flash, and in slow motion no sound.</summary>
public sealed class GameWeaponBow : GameWeaponGun
{
    protected override string BulletTemplate => "Weapon/Bullet/BulletArrow";
    protected override float lightTime => 0.2f;
    protected override bool HasMuzzleFlash => false;
    protected override string? SlowMotionSound => null;
    protected override bool IsSpent => base.IsSpent && !GameWeaponController.isAmmoBoxOn;

    protected override void Assembled()
    {
        base.Assembled();
        PrefabResources.Load(GunBulletBow.Glow);
    }
}
