namespace Linxi.Game;

/// <summary>
/// The scene "_cloner": copies what hangs on the bone tagged "breakPoint", with bones, bodies and joints of its own, and lets the
/// copy fall.
/// </summary>
public sealed partial class SkinMeshClone : Component
{
    public const string BreakTag = "breakPoint";

    public SkinnedRenderer render;

    /// <summary>The offset of the copy from the original.</summary>
    public Vector3 aside;

    public RigGizmos gizmos;

    SceneObject? copy;

    /// <summary>Makes a copy, which replaces the last one.</summary>
    public void Do()
    {
        copy?.DestroyNow();
        copy = CloneAndSimplyBones(render);
        Log.Info($"center {render.Owner.ToWorld(render.Mesh!.Bounds.Center)}");
        if (copy == null) return;
        copy.Position += aside;
        gizmos.Subject = copy;
        gizmos.Marked = FindLongestBone(copy.Require<SkinnedRenderer>());
    }

    public void Fall()
    {
        if (copy == null) Do();
        if (copy == null) return;
        BuildPartRagDoll(copy.Require<SkinnedRenderer>());
        foreach (var body in copy.GetAllBelow<RigidBody>())
            body.Kinematic = false;
    }

    /// <summary>
    /// Copies the whole mesh with the bones that are left. Vertices of the other bones follow the break bone. Null without bones.
    /// </summary>
    public static SceneObject? CloneAndSimplyBones(SkinnedRenderer render)
    {
        if (render is not { Mesh: { } source, Skin: { } skin }) return null;
        var copies = CloneBones(render.Bones, BreakTag);
        int[] kept = [.. Enumerable.Range(0, copies.Length).Where(i => copies[i] != null)];
        if (kept.Length == 0) return null;

        int breakIndex = Math.Max(0, Array.FindIndex(kept, i => copies[i]!.Tag == BreakTag));
        int[] numbers = [.. Enumerable.Range(0, copies.Length).Select(i => Array.IndexOf(kept, i))];
        var mesh = new Mesh(source.Positions, source.Triangles)
        {
            Normals = source.Normals,
            Uvs = source.Uvs,
            Colors = [.. source.Colors],
            Weights = Array.ConvertAll(source.Weights, weights => Renumber(weights, numbers, breakIndex)),
        };
        Matrix4x4[] poses = [.. kept.Select(i => skin.InverseBind[i])];
        float reach = mesh.Positions.Max(point => Vector3.Transform(point, poses[breakIndex]).Length());

        var result = new SceneObject(render.Owner.Name) { Layer = render.Owner.Layer };
        result.Add(new SkinnedRenderer
        {
            Mesh = mesh,
            Skin = new(poses, reach),
            Bones = [.. kept.Select(i => copies[i]!)],
            SharedMaterial = render.SharedMaterial,
        });
        FindParent(copies)!.SetParent(result, keepWorldPose: true);
        return result;
    }

    /// <param name="numbers">The new number of each bone, negative if it is gone.</param>
    static BoneWeights Renumber(BoneWeights weights, int[] numbers, int breakIndex)
    {
        var bones = Vector4.Zero;
        for (int i = 0; i < 4; i++)
        {
            if (weights.Weights[i] == 0) continue;
            int number = numbers[(int)weights.Bones[i]];
            if (number < 0) return new(new(breakIndex, 0, 0, 0), Vector4.UnitX);
            bones[i] = number;
        }
        return weights with { Bones = bones };
    }
}
