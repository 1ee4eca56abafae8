/*
 * Explodes a thrown grenade on arrival, with full damage, or when shot down, with damage that
 * depends on how near it is to the end of its flight.
 */
namespace Linxi.Game;

/// <summary>A grenade that still hurts when it is shot down close to its target.</summary>
public sealed class GameItemZombieGrenade : GameItemZombieThrow
{
    public float rangeToHero = 5;

    protected override float CameraImpulse => 320;

    protected override void BoomOnTarget()
    {
        Explode();
        HurtTarget();
    }

    protected override void BoomOnAir()
    {
        Explode();
        float distance = Vector3.Distance(targetPos, Owner.Position);
        // Falls off linearly: 2 units away with a range of 5 leaves 60%. Damage, unlike
        // HurtTarget, adds no flash or camera jolt.
        if (distance < rangeToHero) Damage((1 - distance / rangeToHero) * dmgToHero);
    }

    void Explode()
    {
        PrefabResources.Spawn("Effect/ZombieGrenadeBoom", Owner.Position);
        AudioManager.INSTANCE.PlayBlast("Effect/grenade_boom", Owner.Position);
        Owner.Destroy();
    }
}
