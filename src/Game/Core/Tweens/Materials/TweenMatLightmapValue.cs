namespace Linxi.Game;

/// <summary>Scales the lightmap of static scenery.</summary>
public sealed class TweenMatLightmapValue() : MaterialTween("_LScale", isOptional: true)
{
    public static TweenMatLightmapValue Begin(SceneObject go, float duration, float alpha) =>
        Begin<TweenMatLightmapValue>(go, duration, alpha);
}
