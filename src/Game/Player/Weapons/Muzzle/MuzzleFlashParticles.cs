namespace Linxi.Game;

/// <summary>A muzzle flash made of particles, whose lifetime is unaffected by slow motion.</summary>
public sealed class MuzzleFlashParticles : MuzzleFlash
{
    public ParticleSystem[] particles = [];

    public override void SetFire()
    {
        // Behind a scope the weapon is hidden, and its particles would wait until it is shown again.
        if (!IsRunning) return;
        foreach (var system in particles)
        {
            system.LifetimeFactor = Time.Speed;
            system.Emit(Rng.Cosmetic.Range(1, 3));
        }
    }

    public override void Hide() { }
}
