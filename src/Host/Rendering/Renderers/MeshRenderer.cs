namespace Linxi.Host;

/// <summary>Draws a rigid mesh with its object's transform.</summary>
public sealed class MeshRenderer : ModelRenderer
{
    /// <summary>
    /// The thickness of a mesh of small details, which is culled where that is less than a pixel. 0 never culls.
    /// </summary>
    public float DetailSize;

    /// <summary>
    /// The camera height below which the mesh isn't drawn; for roofs and the like, which can't be seen from there.
    /// </summary>
    public float MinCameraHeight = float.NegativeInfinity;

    /// <summary>Where a camera above that height can't see the mesh either, such as on a tower.</summary>
    public Bounds HiddenFrom = Bounds.Empty;

    public override Bounds Bounds => (Mesh?.Bounds ?? default).Transformed(Owner.WorldMatrix);

    internal override void Submit(DrawList list)
    {
        if (Mesh != null && IsOpenTo(list.View.Position) && (DetailSize == 0 || IsDetailVisible(list)))
            list.AddRigid(this, Mesh);
    }

    bool IsOpenTo(Vector3 camera) => camera.Y >= MinCameraHeight && HiddenFrom.DistanceTo(camera) > 0;

    bool IsDetailVisible(DrawList list)
    {
        var bounds = Bounds;
        return list.PixelHeight(Vector3.Clamp(list.View.Position, bounds.Min, bounds.Max), DetailSize) >= 1;
    }
}
