namespace Linxi.Game;

/// <summary>Tints a material: the renderer's own copy, unless it is given another.</summary>
public sealed class TweenMatMainColor : ColorTween
{
    public const string Property = "_MainColor";

    Material? material;

    public override Color Value { get => Material.GetColor(Property); set => Material.SetColor(Property, value); }

    Material Material => material ??= Owner.Require<Renderer>().Material;

    public void SetMaterial(Material chosen) => material = chosen;
}
