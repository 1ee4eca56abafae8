namespace Linxi.Host;

/// <summary>Ambient light at a point. The gradient points to where it is brighter; its length is the contrast.</summary>
public readonly record struct AmbientLight(Vector3 Color, Vector3 Gradient);

/// <summary>A scene's sky, sun, fog, light map and light probes. Colours are linear and may exceed 1 (HDR).</summary>
public sealed class Atmosphere : Component, IPreloadsGraphics
{
    /// <summary>A panorama whose middle column lies towards +x, with the zenith in its top row.</summary>
    public Texture? Sky;

    /// <summary>The rotation of the sky about the vertical axis, in degrees.</summary>
    public float SkyRotation;

    /// <summary>The elevation of the panorama's bottom row, in degrees.</summary>
    public float SkyBottom = -90;

    /// <summary>The direction towards the sun.</summary>
    public Vector3 SunDirection = new(-0.5f, 0.8f, -0.75f);
    public Vector3 Sun = new(1.15f, 1.08f, 0.98f);
    public Vector3 SkyLight = new(0.5f, 0.54f, 0.6f);
    public Vector3 GroundLight = new(0.26f, 0.25f, 0.24f);

    /// <summary>Ambient occlusion by the ground: dynamic objects darken as they come near this height.</summary>
    public float GroundHeight;

    public Vector3 Fog;
    public float FogDensity;

    /// <summary>Baked light on static geometry, stored as the square root of light / <see cref="BakedRange"/>.</summary>
    public Texture? LightMap;

    /// <summary>
    /// The reflections on glossy surfaces, encoded like the light map: for each room of the level its walls at +z, -z, +x and -x,
    /// one below the other. Alpha 0 is sky.
    /// </summary>
    public Texture? ReflectionMap;

    /// <summary>
    /// Grids of light probes at chest height, encoded like the light map, one below the other for each storey. They light
    /// dynamic objects.
    /// </summary>
    public Texture? Probes;

    /// <summary>World x and z of each grid's top left corner, then of its bottom right one.</summary>
    public Vector4 ProbeArea;

    /// <summary>The heights of the storeys' floors, ascending.</summary>
    public float[] ProbeHeights = [0];

    /// <summary>The light that white decodes to in the light map and the probes.</summary>
    public float BakedRange = 6.8f;

    /// <summary>The centre of a pool of light, and in w how much of the normal light there is elsewhere.</summary>
    public Vector4 FocusLocation;

    /// <summary>
    /// The radius where the pool ends, the one up to which it is fully lit, the light beyond, and 1 in w; 0 is the normal look.
    /// </summary>
    public Vector4 FocusRange;

    // Kerbs, steps and platforms belong to the storey that they stand on.
    const float StoreyTolerance = 1;

    static Atmosphere? current;
    static Atmosphere? daylight;

    /// <summary>The atmosphere that was enabled last; plain daylight in a scene that has none.</summary>
    public static Atmosphere Current => current ?? (daylight ??= new());

    /// <summary>Ambient light at a position, averaged over all directions.</summary>
    public Vector3 LightAt(Vector3 position)
    {
        if (Probes == null) return (SkyLight + GroundLight) / 2 + Sun / 3;
        int above = 0;
        while (above < ProbeHeights.Length && ProbeHeights[above] < position.Y)
            above++;
        if (above == 0) return LightOnStorey(0, position);
        if (above == ProbeHeights.Length) return LightOnStorey(above - 1, position);

        // Between two storeys, as on a stair, their light is blended.
        float low = ProbeHeights[above - 1] + StoreyTolerance;
        float blend = (position.Y - low) / (ProbeHeights[above] - low);
        var below = LightOnStorey(above - 1, position);
        return blend <= 0 ? below : Vector3.Lerp(below, LightOnStorey(above, position), blend);
    }

    Vector3 LightOnStorey(int storey, Vector3 position)
    {
        var topLeft = new Vector2(ProbeArea.X, ProbeArea.Y);
        var uv = (new Vector2(position.X, position.Z) - topLeft) / (new Vector2(ProbeArea.Z, ProbeArea.W) - topLeft);
        // The stand-in of a damaged image has one pixel for all storeys.
        float halfTexel = Math.Min(0.5f, 0.5f * ProbeHeights.Length / Probes!.Height);
        uv.Y = (storey + Math.Clamp(uv.Y, halfTexel, 1 - halfTexel)) / ProbeHeights.Length;
        var encoded = Probes.Sample(uv).AsVector3();
        return encoded * encoded * BakedRange;
    }

    /// <summary>The ambient light at a position, with an estimated gradient: the probes store no direction.</summary>
    public AmbientLight AmbientAt(Vector3 position)
    {
        const float SampleDistance = 2.5f;
        float GradientAlong(Vector3 axis)
        {
            float ahead = LightAt(position + axis * SampleDistance).Length();
            float behind = LightAt(position - axis * SampleDistance).Length();
            return (ahead - behind) / (ahead + behind + 1e-4f);
        }
        return new(LightAt(position), new(GradientAlong(Vector3.UnitX), 0, GradientAlong(Vector3.UnitZ)));
    }

    // Sets how the textures are uploaded, also for an atmosphere that a mission places later.
    void IPreloadsGraphics.PreloadGraphics()
    {
        // They are only sampled at full resolution.
        Sky?.Mipmaps = false;
        foreach (var baked in new[] { LightMap, ReflectionMap })
        {
            baked?.Mipmaps = false;

            // Much of the screen shows them, and in software it takes as long to decode blocks as to filter them.
            baked?.Role = TextureRole.Uncompressed;
        }
    }

    protected override void Enabled() => current = this;

    protected override void Disabled()
    {
        if (current == this) current = null;
    }
}
