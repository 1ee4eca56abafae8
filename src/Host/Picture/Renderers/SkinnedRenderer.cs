namespace Linxi.Host;

/// <summary>How a mesh hangs on its bones.</summary>
/// <param name="InverseBind">For each bone, from the mesh's space into the bone's.</param>
/// <param name="Reach">How far the flesh stands off the nearest joint that moves it.</param>
public readonly record struct Skin(Matrix4x4[] InverseBind, float Reach);

/// <summary>Draws a mesh that bends with its bones, and a lighter one when it is small in the picture.</summary>
public sealed class SkinnedRenderer : PosedRenderer
{
    public Mesh? MidMesh;
    public Mesh? FarMesh;
    public Skin? Skin;
    public List<SceneObject> Bones = [];

    // Heights in pixels below which the lighter meshes can't be told from the full one.
    const float MidBelow = 340, FarBelow = 125;

    public override Box Bounds
    {
        get
        {
            var joints = Bones.Count == 0 ? new Box(Owner.Position, Owner.Position) : Box.Empty;
            foreach (var bone in Bones)
                joints = joints.With(bone.Position);
            return joints.Grown((Skin?.Reach ?? 0) * WorldScale);
        }
    }

    internal override int PoseLength => Bones.Count;

    float WorldScale => Owner.WorldMatrix.Y.Length();

    /// <summary>The mesh for a body that is so many pixels high.</summary>
    public Mesh? MeshFor(float pixels) => (pixels < FarBelow ? FarMesh : null) ?? (pixels < MidBelow ? MidMesh : null) ?? Mesh;

    internal override void Submit(DrawList list)
    {
        if (Mesh == null || Skin == null) return;
        var bounds = Bounds;
        if (list.View.Sees(bounds))
            list.AddSkinned(this, MeshFor(list.PixelsHigh(bounds.Center, Mesh.Bounds.Size.Y * WorldScale))!, bounds);
    }

    private protected override void WritePose(Span<Matrix4x4> pose)
    {
        for (int i = 0; i < pose.Length; i++)
            pose[i] = Skin is { } skin ? skin.InverseBind[i] * Bones[i].WorldMatrix : Matrix4x4.Identity;
    }
}
