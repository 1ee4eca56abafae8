namespace Linxi.Game;

/// <summary>The sniper rifle's invisible bullet in slow motion, where a tracer would take seconds to arrive.</summary>
public sealed class SniperBulletInjection : GunBulletBase
{
    protected override float bulletSpeed => 4000;
}
