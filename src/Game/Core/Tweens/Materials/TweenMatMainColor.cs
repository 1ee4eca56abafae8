namespace Linxi.Game;

/// <summary>Tweens the tint of a material: the renderer's instance, unless it is given another.</summary>
public sealed class TweenMatMainColor : ColorTween
{
    public const string Property = "_MainColor";

    Material? material;

    public override Color Value { get => Material.GetColor(Property); set => Material.SetColor(Property, value); }

    Material Material => material ??= Owner.Require<Renderer>().Material;

    public void SetMaterial(Material chosen) => material = chosen;
}
