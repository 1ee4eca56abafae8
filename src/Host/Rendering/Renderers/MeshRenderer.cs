namespace Linxi.Host;

/// <summary>Draws a rigid mesh with its object's transform.</summary>
public sealed class MeshRenderer : ModelRenderer
{
    public override Bounds Bounds => (Mesh?.Bounds ?? default).Transformed(Owner.WorldMatrix);

    internal override void Submit(DrawList list)
    {
        if (Mesh != null) list.AddRigid(this, Mesh);
    }
}
