namespace Linxi.Host;

/// <summary>The default materials and the lighting of particles, ribbons and decals.</summary>
static class EffectMaterials
{
    static Material? alpha, additive, blob, slab;

    public static Material Blob => blob ??= new(Shader.Find("effects/blob"));
    public static Material Slab => slab ??= new(Shader.Find("effects/slab"));

    public static Material For(bool isAdditive) =>
        isAdditive ? additive ??= new(Shader.Find("effects/additive")) : alpha ??= new(Shader.Find("effects/alpha"));

    /// <summary>The light at a position as a colour to multiply with; an amount of 0 is unlit.</summary>
    public static Color LightAt(Vector3 position, float amount)
    {
        if (amount == 0) return Color.White;
        var light = Vector3.Min(Vector3.SquareRoot(Atmosphere.Current.LightAt(position) * 1.4f), new(1.2f));
        return Color.Lerp(Color.White, Color.From(new(light, 1)), amount);
    }
}
