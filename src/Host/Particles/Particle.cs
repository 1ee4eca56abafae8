namespace Linxi.Host;

/// <summary>One particle, in its object's space if its emitter is local, otherwise in world space.</summary>
struct Particle
{
    public Vector3 Position, Velocity;
    public float Age, Life, Size, Angle, Spin, Shade;

    /// <summary>A random number from 0 to 1 that varies the particle's frames and turbulence.</summary>
    public float Random;
}
