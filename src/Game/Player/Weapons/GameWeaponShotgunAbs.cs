namespace Linxi.Game;

/// <summary>What the shotguns share: no aim, and a volley of pellets of half damage that crowd towards the middle.</summary>
public abstract class GameWeaponShotgunAbs : GameWeaponGun
{
    protected const string Pellet = "Weapon/Bullet/BulletNormalShotgun";
    protected const float PelletShare = 0.5f;
    const int Pellets = 10;
    const float Scatter = 0.1f;

    public override bool canBeAimed => false;

    protected override float ShotVolume => 1;
    protected override bool ShowsFreeAmmo => false;
    protected override bool ReloadsAtOnce => false;
    protected override bool RestsOnArrival => true;

    protected static Vector3 Scattered(Vector2 draw) => Deviated(draw * Vector2.Abs(draw) * Scatter);

    protected abstract void FirePellet(bool isFirst);

    protected override void Discharge()
    {
        for (int i = 0; i < Pellets; i++)
            FirePellet(isFirst: i == 0);
        EffectPools.Show("Effect/FireSmoke", Muzzle.Position, lightProj.Rotation);
    }
}
