namespace Linxi.Game;

/// <summary>The body of a <see cref="ZombieTargetPersonWounded"/>, who is scared by shots that hit it.</summary>
public sealed class ZombieTargetPersonWoundedCollider : GameItemInteractive
{
    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet) =>
        Owner.Root.Get<ZombieTargetPersonWounded>()?.HitByHero();
}
