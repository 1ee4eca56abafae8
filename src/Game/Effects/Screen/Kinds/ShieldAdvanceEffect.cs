namespace Linxi.Game;

/// <summary>The border of free ammunition. Its first wave rolls out as it opens.</summary>
public sealed class ShieldAdvanceEffect(Material material) : HoneycombEffect(CEffect.ShieldAdvance, material, openingTime: 0.5f)
{
    const float FirstWave = 10, FirstDistortion = 0.8f;

    protected override void Open(float t) => SetWave(FirstWave * t, FirstDistortion * t);

    protected override void Settle(float t)
    {
        base.Settle(t);
        SetWave(float.Lerp(FirstWave, MaxWave, t), float.Lerp(FirstDistortion, MaxDistortion, t));
    }
}
