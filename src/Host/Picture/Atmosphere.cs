namespace Linxi.Host;

/// <summary>
/// The light around a thing. Lean points to where it is brighter, and is the longer the greater the difference.
/// </summary>
public readonly record struct Surroundings(Vector3 Light, Vector3 Lean);

/// <summary>The light and air of a scene. Colours are amounts of linear light, so they may exceed 1.</summary>
public sealed class Atmosphere : Component
{
    /// <summary>A panorama whose middle column lies towards +x, with the zenith in its top row.</summary>
    public Texture? Sky;
    public float SkyTurn;

    /// <summary>Degrees above the horizon of the panorama's bottom row.</summary>
    public float SkyLowest = -90;

    /// <summary>Towards the sun.</summary>
    public Vector3 SunDirection = new(-0.5f, 0.8f, -0.75f);
    public Vector3 Sun = new(1.15f, 1.08f, 0.98f);
    public Vector3 SkyLight = new(0.5f, 0.54f, 0.6f);
    public Vector3 GroundLight = new(0.26f, 0.25f, 0.24f);

    /// <summary>Things get less light where they come near this height, which makes them stand on the ground.</summary>
    public float GroundHeight;

    public Vector3 Fog;
    public float FogDensity;

    /// <summary>The light on the scenery, stored as the root of a quarter of it.</summary>
    public Texture? LightMap;

    /// <summary>
    /// The house fronts that glossy scenery mirrors, stored like the light map: +z in the upper half, clear for sky.
    /// </summary>
    public Texture? Fronts;

    /// <summary>The light at chest height seen from above, stored like the light map. It lights whatever moves.</summary>
    public Texture? Probes;

    /// <summary>x and z of the probe picture's top left corner, then of its bottom right one.</summary>
    public Vector4 ProbeArea;

    /// <summary>The light that white stands for in the light map and the probes.</summary>
    public float BakedRange = 6.8f;

    static Atmosphere? current;
    static Atmosphere? daylight;

    /// <summary>The one switched on last; plain daylight in a scene that has none.</summary>
    public static Atmosphere Current => current ?? (daylight ??= new());

    /// <summary>The light, averaged over all directions, on a thing that stands there.</summary>
    public Vector3 LightAt(Vector3 place)
    {
        if (Probes == null) return (SkyLight + GroundLight) / 2 + Sun / 3;
        var corner = new Vector2(ProbeArea.X, ProbeArea.Y);
        var uv = (new Vector2(place.X, place.Z) - corner) / (new Vector2(ProbeArea.Z, ProbeArea.W) - corner);
        var stored = Probes.Sample(uv).AsVector3();
        return stored * stored * BakedRange;
    }

    /// <summary>The probes know no directions, but a lamp must be on the side towards which they get brighter.</summary>
    public Surroundings SurroundingsOf(Vector3 place)
    {
        const float Reach = 2.5f;
        float Slope(Vector3 axis)
        {
            float ahead = LightAt(place + axis * Reach).Length(), behind = LightAt(place - axis * Reach).Length();
            return (ahead - behind) / (ahead + behind + 1e-4f);
        }
        return new(LightAt(place), new(Slope(Vector3.UnitX), 0, Slope(Vector3.UnitZ)));
    }

    protected override void Created()
    {
        // Both are only ever read at full size.
        Sky?.Mipmaps = false;
        LightMap?.Mipmaps = false;

        // Packing would show as coloured blocks in their soft shades.
        Sky?.Role = TextureRole.Exact;
        LightMap?.Role = TextureRole.Exact;
    }

    protected override void Enabled() => current = this;

    protected override void Disabled()
    {
        if (current == this) current = null;
    }
}
