/*
 * Gives a released cleaver one of two fates, chosen by the Butcher right after he adds this
 * component. Throw sets damage, spin and trail and leaves the flight to the base class, until
 * BoomOnTarget hurts the target and removes the cleaver. Drop makes it a physical body that fades
 * and is destroyed.
 */
namespace Linxi.Game;

/// <summary>A cleaver that has left the Butcher's hand. It flies at the hero's face, too fast to be shot, or falls.</summary>
public sealed class ZombieBossButcherBlade : GameItemZombieThrow
{
    const float HitDamage = 3, MinSpeed = 100, MaxSpeed = 150, DestroyTime = 5, DissolveSeconds = 1;
    const float Scatter = 0.2f;
    static readonly Vector3 Spin = new(1080, 0, 0);
    static readonly Gradient Gleam = new((0, Color.White with { A = 0.5f }), (1, Color.White with { A = 0 }));
    static readonly Vector3 Center = new(0, -0.1f, 0.7f), Size = new(0.1f, 0.5f, 1.6f);

    protected override bool CanBeHit => false;

    public void Throw(SceneObject victim)
    {
        var random = Rng.Gameplay;
        var face = victim.Position + Vector3.UnitY * ZombieAbs.FaceHeight;
        dmgToHero = HitDamage;
        tumble = Spin;
        Owner.Add(new TrailRenderer { Seconds = 0.15f, StartWidth = 0.5f, Color = Gleam });
        // The aim strays up to 0.2 sideways and in depth, but from 0.2 below the face to only 0.1
        // above it.
        Throw(victim, Owner.Position,
            face + Scatter * new Vector3(random.Range(-1f, 1f), random.Range(-1f, 0.5f), random.Range(-1f, 1f)),
            arc: 0, random.Range(MinSpeed, MaxSpeed));
    }

    public void Drop()
    {
        var random = Rng.Cosmetic;
        // Detached in place, so that it falls from where the hand held it.
        Owner.SetParent(null, keepWorldPose: true);
        Owner.Add(new BoxCollider { Center = Center, Size = Size });
        Owner.Add(new RigidBody
        {
            Velocity = new(random.Range(-3f, 3f), random.Range(4f, 8f), random.Range(-3f, 3f)),
            AngularVelocity = new(random.Range(-8f, 8f), random.Range(-4f, 4f), random.Range(-8f, 8f)),
        });
        Dissolve();
        Owner.Destroy(DestroyTime);
    }

    protected override void BoomOnTarget()
    {
        HurtTarget();
        Owner.Destroy();
    }

    protected override void BoomOnAir() { }

    void Dissolve()
    {
        if (Owner.GetBelow<MeshRenderer>() is not { } renderer) return;
        ShaderData.MakeDissolving(renderer.Material, ShaderData.Prop);
        // The fade waits 5 - 1 = 4 seconds and lasts 1, so it ends just as Drop's timer destroys
        // the cleaver.
        var dissolve = TweenMatDissolve.Begin(renderer.Owner, DissolveSeconds, 1);
        (dissolve.delay, dissolve.ignoreTimeScale) = (DestroyTime - DissolveSeconds, false);
    }
}
