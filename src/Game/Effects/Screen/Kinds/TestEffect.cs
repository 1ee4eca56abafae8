namespace Linxi.Game;

/// <summary>For developers: the honeycomb in another colour, to try timings on.</summary>
public sealed class TestEffect(Material material) : HoneycombEffect(CEffect.TEST, material, openingTime: 1)
{
    protected override void Open(float t) => SetWave(MaxWave * t, MaxDistortion * t);
}
