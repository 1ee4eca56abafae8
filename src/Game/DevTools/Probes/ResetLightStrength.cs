namespace Linxi.Game;

/// <summary>Dims all lights of its object by a tenth with each call.</summary>
public sealed class ResetLightStrength : Component
{
    const float Factor = 0.9f;

    public void Reset()
    {
        foreach (var light in Owner.GetAllBelow<Light>())
            light.Intensity *= Factor;
    }
}
