namespace Linxi.Host;

public enum EmitterShape { Ball, Box }

/// <summary>Camera faces the eye, Velocity lies along the flight, Ground lies level, Object in its object's x and y.</summary>
public enum ParticleFacing { Camera, Velocity, Ground, Object }

/// <summary>Life plays the frames once over a particle's life, Random shows one of them, Loop plays them at FrameRate.</summary>
public enum FramePlay { Life, Random, Loop }

/// <summary>One kind of particle of an effect. Places and directions are in the space of the object that plays it.</summary>
public sealed class Emitter
{
    // When and how many

    public float Delay;
    public Interval Burst;

    /// <summary>Particles a second, for Duration seconds.</summary>
    public float Rate;
    public float Duration = 1;

    /// <summary>Begins anew after each Duration, burst included.</summary>
    public bool Loop;

    /// <summary>Looks as if it had been running for a while when it starts.</summary>
    public bool Prewarm;
    public int Most = 200;
    public Interval Life = 1;

    // Where and whither

    public EmitterShape Shape;
    public Vector3 Extent;
    public Vector3 Offset;
    public Vector3 Direction = Vector3.UnitZ;

    /// <summary>Degrees off the direction; 180 is all round.</summary>
    public float Spread;
    public Interval Speed;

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

    // What they look like

    public Texture? Texture;
    public bool Additive;

    /// <summary>Takes the place of Additive.</summary>
    public Material? Material;

    /// <summary>How much the light of the place counts: 0 for what glows, 1 for dust and smoke.</summary>
    public float Lit;

    /// <summary>Columns and rows of the texture, read like a page.</summary>
    public Vector2 Frames = Vector2.One;
    public FramePlay FramePlay;
    public float FrameRate = 24;

    public Interval Size = 1;
    public Curve? SizeOverLife;

    /// <summary>Height over width.</summary>
    public float Aspect = 1;

    /// <summary>When facing the velocity: the seconds of flight that are added to the height.</summary>
    public float Stretch;

    /// <summary>Moves the picture up by this many heights: with 0.5 it stands on the particle.</summary>
    public float Lift;

    /// <summary>Drawn this much nearer to the eye, so that a puff does not cut into the wall behind it.</summary>
    public float Nearer;
    public ParticleFacing Facing;
    public Interval Rotation;
    public Interval Spin;
    public Gradient Color = new((0, Host.Color.White));

    /// <summary>Multiplies each particle's colour.</summary>
    public Interval Shade = 1;

    internal Material Look => Material ?? EffectLook.For(Additive);
}
