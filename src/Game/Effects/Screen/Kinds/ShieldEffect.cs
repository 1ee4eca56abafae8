namespace Linxi.Game;

/// <summary>A blue glassy rim with a gleam.</summary>
public sealed class ShieldEffect(Material material) : AbsShieldEffect(CEffect.Shield, material, openingTime: 0.5f)
{
    protected override void Open(float t) => mat.SetFloat(Amp, t);

    protected override void Settle(float t) => mat.SetFloat(ColorB, float.Lerp(1.1f, 0.5f, t));
}
