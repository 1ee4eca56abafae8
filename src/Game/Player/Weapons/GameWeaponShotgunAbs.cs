namespace Linxi.Game;

/// <summary>Base of the shotguns: no aiming, and a volley of pellets with half damage, denser towards the centre.</summary>
public abstract class GameWeaponShotgunAbs : GameWeaponGun
{
    protected const string Pellet = "Weapon/Bullet/BulletNormalShotgun";
    protected const float PelletDamage = 0.5f;
    const int PelletCount = 10;
    const float MaxSpread = 0.1f;

    public override bool canBeAimed => false;

    protected override float ShotVolume => 1;
    protected override bool ShowsFreeAmmo => false;
    protected override bool ReloadsAtOnce => false;

    protected static Vector3 PelletDirection(Vector2 draw) => Deflected(draw * Vector2.Abs(draw) * MaxSpread);

    protected abstract void FirePellet(bool isFirst);

    protected override void Discharge()
    {
        for (int i = 0; i < PelletCount; i++)
            FirePellet(isFirst: i == 0);
        EffectPools.Show("Effect/FireSmoke", Muzzle.Position, lightProj.Rotation);
    }
}
