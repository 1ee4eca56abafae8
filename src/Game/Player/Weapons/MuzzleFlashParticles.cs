namespace Linxi.Game;

/// <summary>A flame at the muzzle made of particles, which last as long in slow motion as at normal speed.</summary>
public sealed class MuzzleFlashParticles : MuzzleFlash
{
    public ParticleSystem[] particles = [];

    public override void SetFire()
    {
        // Behind a scope the weapon is hidden, and its flame would wait until it shows again.
        if (!IsRunning) return;
        foreach (var system in particles)
        {
            system.LifetimeFactor = Time.Speed;
            system.Emit(Rng.Looks.Range(1, 3));
        }
    }

    public override void Hide() { }
}
