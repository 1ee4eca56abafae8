namespace Linxi.Game;

/// <summary>A shotgun with a detachable magazine.</summary>
public sealed class GameWeaponShotGun2 : GameWeaponShotgunAbs
{
    const float Range = 50;

    protected override float GlowTime => 0.3f;
    protected override float ReloadVolume => 1;
    protected override string? ShellTemplate => null;

    protected override void FirePellet(bool isFirst)
    {
        var hit = Raycast(PelletDirection(RandomOffset()), Range);
        Launch(PrefabResources.Get(Pellet), Muzzle.Position, hit, Muzzle.Position + Eye.Forward * Range, PelletDamage);
    }

    protected override void Recoil() => Rig.ApplyFire(Force);
}
