namespace Linxi.Game;

/// <summary>The sniper rifle's unseen bullet in slow motion, where a tracer would need seconds to arrive.</summary>
public sealed class SniperBulletInjection : GunBulletBase
{
    protected override float bulletSpeed => 4000;
}
