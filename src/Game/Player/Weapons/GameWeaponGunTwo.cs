namespace Linxi.Game;

/// <summary>A gun in each hand. They fire in turn, also across reloads, and cannot aim.</summary>
public sealed class GameWeaponGunTwo : GameWeaponGun
{
    const string RightShot = "SHOOT_RIGHT", LeftShot = "SHOOT_LEFT";
    const float ShotFadeTime = 0.1f;

    /// <summary>The barrel of the right gun, then that of the left.</summary>
    GunBarrel[] barrels = [];

    public override bool canBeAimed => false;

    protected override string ShotClip => RightShot;
    protected override float ReadyFadeTime => 1;
    protected override bool IsSpent => base.IsSpent && !GameWeaponController.isAmmoBoxOn;

    // The clip of a shot has a minimum speed, and the guns fire as fast as it plays.
    protected override float ShotInterval => Math.Min(base.ShotInterval, anim[RightShot].Length / MinShotClipSpeed);

    // The lights on the walls are those of the right gun, whichever fires.
    protected override GunBarrel MakeBarrel() => new(Owner, Parts.muzzleFlash, "RightGun");

    protected override void Assembled()
    {
        base.Assembled();
        anim[LeftShot].Speed = anim[RightShot].Speed;
        barrels = [Barrel, new(Owner, Parts.muzzleFlash?.Owner.Copy().Get<MuzzleFlash>(), "LeftGun")];
    }

    protected override void PlayShotClip() =>
        anim.CrossFade(Barrel == barrels[1] ? LeftShot : RightShot, ShotFadeTime * Time.Speed);

    protected override void Fire()
    {
        base.Fire();
        Barrel = Barrel == barrels[1] ? barrels[0] : barrels[1];
    }
}
