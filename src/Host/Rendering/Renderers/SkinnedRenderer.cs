namespace Linxi.Host;

/// <summary>Binds a mesh to its skeleton.</summary>
/// <param name="InverseBind">The matrix of each bone from mesh space to bone space in the bind pose.</param>
/// <param name="BoneRadius">The greatest distance of a vertex from the nearest joint that deforms it.</param>
public readonly record struct Skin(Matrix4x4[] InverseBind, float BoneRadius);

/// <summary>Draws a mesh deformed by its bones, at a level of detail (LOD) for its size on the screen.</summary>
public sealed class SkinnedRenderer : ModelRenderer
{
    public Mesh? MidMesh;
    public Mesh? FarMesh;
    public Skin? Skin;
    public List<SceneObject> Bones = [];

    // Geometry on a bone shrunk to less than this can't be seen, wherever the bone is.
    const float HiddenScale = 0.001f;

    // LOD thresholds, as heights in pixels.
    const float MidLodBelow = 440, FarLodBelow = 125;

    public override Bounds Bounds
    {
        get
        {
            var joints = Bounds.Empty;
            foreach (var bone in Bones)
                if (bone.WorldMatrix.X.LengthSquared() > HiddenScale * HiddenScale) joints = joints.With(bone.Position);
            if (joints == Bounds.Empty) joints = new Bounds(Owner.Position, Owner.Position);
            return joints.Grown((Skin?.BoneRadius ?? 0) * WorldScale);
        }
    }

    internal override int PoseLength => Bones.Count;

    float WorldScale => Owner.WorldMatrix.Y.Length();

    public Mesh? SelectLod(float pixelHeight) =>
        (pixelHeight < FarLodBelow ? FarMesh : null) ?? (pixelHeight < MidLodBelow ? MidMesh : null) ?? Mesh;

    internal override void Submit(DrawList list)
    {
        if (Mesh == null || Skin == null) return;
        var bounds = Bounds;
        if (list.View.Sees(bounds))
            list.AddSkinned(this, SelectLod(list.PixelHeight(bounds.Center, Mesh.Bounds.Size.Y * WorldScale))!, bounds);
    }

    private protected override void WritePose(Span<Matrix4x4> pose)
    {
        for (int i = 0; i < pose.Length; i++)
            pose[i] = Skin is { } skin ? skin.InverseBind[i] * Bones[i].WorldMatrix : Matrix4x4.Identity;
    }
}
