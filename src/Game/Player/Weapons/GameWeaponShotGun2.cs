namespace Linxi.Game;

/// <summary>The shotgun that changes its whole clip.</summary>
public sealed class GameWeaponShotGun2 : GameWeaponShotgunAbs
{
    const float Range = 50;

    protected override float GlowTime => 0.3f;
    protected override float ReloadVolume => 1;
    protected override string? SpentCase => null;

    protected override void FirePellet(bool isFirst)
    {
        var hit = Cast(Scattered(DrawOffset()), Range);
        Launch(PrefabResources.Get(Pellet), Muzzle.Position, hit, Muzzle.Position + Eye.Forward * Range, PelletShare);
    }

    protected override void Recoil() => Rig.ApplyFire(Force);
}
