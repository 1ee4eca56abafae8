namespace Linxi.Game;

/// <summary>Drives one number of a material: the renderer's own copy, unless it is given another.</summary>
public abstract class MaterialTween(string property) : FloatTween
{
    Material? material;

    public override float Value { get => Material.GetFloat(property); set => Material.SetFloat(property, value); }

    Material Material => material ??= Owner.Require<Renderer>().Material;

    public void SetMaterial(Material chosen) => material = chosen;

    protected void LeaveIfMaterialLacksIt()
    {
        if (!Material.Has(property)) Destroy();
    }
}
