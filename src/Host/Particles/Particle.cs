namespace Linxi.Host;

/// <summary>One speck: in its object's space when its emitter is local, otherwise in the world.</summary>
struct Particle
{
    public Vector3 Position, Velocity;
    public float Age, Life, Size, Angle, Spin, Shade;

    /// <summary>From 0 to 1: whatever else should differ from particle to particle.</summary>
    public float Luck;
}
