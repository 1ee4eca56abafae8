namespace Linxi.Game;

/// <summary>An ally's bullet, whose kills count for the ally.</summary>
public sealed class GunBulletOther : GunBullet
{
    protected override void CountShot(ZombieAbs enemy, float dmg, bool isHead) => Kills.CountForAlly(enemy, dmg, isHead);
}
