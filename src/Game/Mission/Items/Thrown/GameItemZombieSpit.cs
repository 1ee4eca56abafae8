/*
 * Splashes pus where the ball arrives or is shot down, but hurts its target only on arrival.
 */
namespace Linxi.Game;

/// <summary>A ball of pus, spat at the hero.</summary>
public sealed class GameItemZombieSpit : GameItemZombieThrow
{
    const float PusDistance = 1.5f;

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        // The base method ignores such hits too, but the sound below would still play.
        if (isExploded) return;
        base.Hit(dmg, force, forceDir, postion, isHitByBullet);
        AudioManager.INSTANCE.Play("Effect/boomhead");
    }

    protected override void BoomOnTarget()
    {
        BoomOnAir();
        HurtTarget();
        AudioManager.INSTANCE.Play("Hero/spitted");
    }

    protected override void BoomOnAir()
    {
        PrefabResources.Spawn("Effect/Blood/PusSplatLarge", Owner.Position);
        Owner.Destroy();
    }

    /// <summary>
    /// HurtTarget calls this only when the target is the hero, whereas the sound in BoomOnTarget
    /// plays for any target.
    /// </summary>
    protected override void OnHeroHit() => ZombieAttackedBlood.Show("Effect/ZombieAttackedPus", PusDistance);
}
