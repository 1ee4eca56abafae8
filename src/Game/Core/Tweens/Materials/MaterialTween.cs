namespace Linxi.Game;

/// <summary>Tweens a float property of a material: the renderer's instance, unless it is given another.</summary>
/// <param name="isOptional">The tween removes itself if the material lacks the property.</param>
public abstract class MaterialTween(string property, bool isOptional = false) : FloatTween
{
    Material? material;

    public override float Value { get => Material.GetFloat(property); set => Material.SetFloat(property, value); }

    Material Material => material ??= Owner.Require<Renderer>().Material;

    public void SetMaterial(Material chosen) => material = chosen;

    protected override void Enabled()
    {
        base.Enabled();
        if (!isOptional || Material.Has(property)) return;
        On = false;
        Destroy();
    }
}
