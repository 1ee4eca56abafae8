namespace Linxi.Host;

public enum EmitterShape { Sphere, Box }

/// <summary>
/// The orientation of particles: Camera is a billboard, Velocity points along the flight, Ground
/// lies flat, Object follows its rotation.
/// </summary>
public enum ParticleFacing { Camera, Velocity, Ground, Object }

/// <summary>
/// The playback of a flipbook: Life plays it once over a particle's life, Random shows one frame, Loop plays at FrameRate.
/// </summary>
public enum FramePlay { Life, Random, Loop }

/// <summary>The settings of one particle emitter. Positions and directions are in its object's space.</summary>
public sealed class Emitter
{
    // Emission

    public float Delay;
    public FloatRange Burst;

    /// <summary>The number of particles per second, for <see cref="Duration"/> seconds.</summary>
    public float Rate;
    public float Duration = 1;

    /// <summary>Whether the emitter restarts after each <see cref="Duration"/>, burst included.</summary>
    public bool Loop;

    /// <summary>Whether the emitter starts as if it had already been running for a while.</summary>
    public bool Prewarm;
    public int MaxParticles = 200;
    public FloatRange Life = 1;

    // Shape and motion

    public EmitterShape Shape;
    public Vector3 Extent;
    public Vector3 Offset;
    public Vector3 Direction = Vector3.UnitZ;

    /// <summary>The half angle of the cone, in degrees; 180 is all directions.</summary>
    public float Spread;
    public FloatRange Speed;

    /// <summary>The layers of the ground. With any, each particle starts on it, or not at all if there is none below.</summary>
    public LayerMask Ground;

    /// <summary>Whether particles move with the object instead of staying behind in the world.</summary>
    public bool Local;

    /// <summary>The downward acceleration in units per second squared. With a negative one particles rise.</summary>
    public float Gravity;
    public Vector3 Wind;
    public float Turbulence;
    public float Drag;

    /// <summary>The height in the world that particles bounce off, if any.</summary>
    public float? Floor;
    public float Bounce;

    // Appearance

    public Texture? Texture;
    public bool Additive;

    /// <summary>The material, which overrides <see cref="Additive"/>.</summary>
    public Material? Material;

    /// <summary>The influence of the scene's light: 0 for what glows, 1 for dust and smoke.</summary>
    public float Lit;

    /// <summary>Columns and rows of the flipbook texture, from the top left.</summary>
    public Vector2 Frames = Vector2.One;
    public FramePlay FramePlay;
    public float FrameRate = 24;

    public FloatRange Size = 1;
    public Curve? SizeOverLife;

    /// <summary>The height of a particle divided by its width.</summary>
    public float Aspect = 1;

    /// <summary>With Velocity facing, the seconds of flight by which a particle is lengthened.</summary>
    public float Stretch;

    /// <summary>Moves the quad up by this many heights: with 0.5 it stands on the particle.</summary>
    public float Lift;

    /// <summary>Depth offset towards the camera, so that a puff does not cut into the wall behind it.</summary>
    public float Nearer;
    public ParticleFacing Facing;
    public FloatRange Rotation;
    public FloatRange Spin;
    public Gradient Color = new((0, Host.Color.White));

    /// <summary>Multiplies each particle's colour.</summary>
    public FloatRange Shade = 1;

    internal Material EffectiveMaterial => Material ?? EffectMaterials.For(Additive);
}
