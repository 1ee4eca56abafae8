namespace Linxi.Host;

/// <summary>The materials and the light that particles, lines and marks have unless they bring their own.</summary>
static class EffectLook
{
    static Material? alpha, additive, blob, slab;

    public static Material Blob => blob ??= new(Shader.Find("effects/blob"));
    public static Material Slab => slab ??= new(Shader.Find("effects/slab"));

    public static Material For(bool isAdditive) =>
        isAdditive ? additive ??= new(Shader.Find("effects/additive")) : alpha ??= new(Shader.Find("effects/alpha"));

    /// <summary>What a picture's colour is multiplied by at that place, when the light counts by the given share.</summary>
    public static Color LightAt(Vector3 place, float share)
    {
        if (share == 0) return Color.White;
        var light = Vector3.Min(Vector3.SquareRoot(Atmosphere.Current.LightAt(place) * 1.4f), new(1.2f));
        return Color.Lerp(Color.White, Color.From(new(light, 1)), share);
    }
}
