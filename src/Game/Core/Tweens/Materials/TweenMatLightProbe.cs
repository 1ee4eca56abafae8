namespace Linxi.Game;

/// <summary>Changes how brightly a moving thing is lit.</summary>
public sealed class TweenMatLightProbe() : MaterialTween("_SHLightingScale", isOptional: true)
{
    public static TweenMatLightProbe Begin(SceneObject go, float duration, float alpha) =>
        Begin<TweenMatLightProbe>(go, duration, alpha);
}
