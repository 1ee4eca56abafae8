namespace Linxi.Game;

/// <summary>Scales the light probe lighting of a dynamic object.</summary>
public sealed class TweenMatLightProbe() : MaterialTween("_SHLightingScale", isOptional: true)
{
    public static TweenMatLightProbe Begin(SceneObject go, float duration, float alpha) =>
        Begin<TweenMatLightProbe>(go, duration, alpha);
}
