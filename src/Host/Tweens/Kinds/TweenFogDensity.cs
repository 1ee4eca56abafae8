namespace Linxi.Host;

/// <summary>Thickens or clears the scene's fog, on an object of its own that is destroyed afterwards.</summary>
public sealed class TweenFogDensity : FloatTween
{
    public override float Value { get => Atmosphere.Current.FogDensity; set => Atmosphere.Current.FogDensity = value; }

    public static TweenFogDensity Begin(float duration, float alpha) =>
        Begin<TweenFogDensity>(new SceneObject("FogDensityTweener"), duration, alpha);

    protected override void OnUpdate(float factor, bool isFinished)
    {
        base.OnUpdate(factor, isFinished);
        if (isFinished) Owner.Destroy();
    }
}
