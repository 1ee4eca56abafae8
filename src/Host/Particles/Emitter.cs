namespace Linxi.Host;

public enum EmitterShape { Sphere, Box }

/// <summary>Camera is a billboard, Velocity points along the flight, Ground lies flat, Object follows its rotation.</summary>
public enum ParticleFacing { Camera, Velocity, Ground, Object }

/// <summary>Life plays the flipbook once over a particle's life, Random shows one frame, Loop plays at FrameRate.</summary>
public enum FramePlay { Life, Random, Loop }

/// <summary>The settings of one particle emitter. Positions and directions are in its object's space.</summary>
public sealed class Emitter
{
    // Emission

    public float Delay;
    public FloatRange Burst;

    /// <summary>Particles a second, for Duration seconds.</summary>
    public float Rate;
    public float Duration = 1;

    /// <summary>Restarts after each Duration, burst included.</summary>
    public bool Loop;

    /// <summary>Starts as if it had already been running for a while.</summary>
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

    /// <summary>Particles move with the object instead of staying behind in the world.</summary>
    public bool Local;

    /// <summary>Units a second squared, downwards; less than 0 rises.</summary>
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

    /// <summary>Overrides Additive.</summary>
    public Material? Material;

    /// <summary>How much the scene's light counts: 0 for what glows, 1 for dust and smoke.</summary>
    public float Lit;

    /// <summary>Columns and rows of the flipbook texture, from the top left.</summary>
    public Vector2 Frames = Vector2.One;
    public FramePlay FramePlay;
    public float FrameRate = 24;

    public FloatRange Size = 1;
    public Curve? SizeOverLife;

    /// <summary>Height over width.</summary>
    public float Aspect = 1;

    /// <summary>With Velocity facing: the seconds of flight that are added to the height.</summary>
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
