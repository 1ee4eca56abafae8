namespace Linxi.Host;

/// <summary>Draws a rigid mesh where its object stands.</summary>
public sealed class MeshRenderer : PosedRenderer
{
    public override Box Bounds => (Mesh?.Bounds ?? default).Transformed(Owner.WorldMatrix);

    internal override void Submit(DrawList list)
    {
        if (Mesh != null) list.AddRigid(this, Mesh);
    }
}
