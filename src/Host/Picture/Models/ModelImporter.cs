/*
 * Flattens the default scene of a glTF file into an array of nodes. List first fills order depth
 * first, leaving out lighter twins, and only then is each node imported, because parents and bones
 * are written as positions in that finished list. Meshes come from a table shared by all
 * importers, materials from one MaterialImporter for this file.
 */
using System.Runtime.CompilerServices;
using Source = SharpGLTF.Schema2;

namespace Linxi.Host;

/// <summary>Turns the scene of a glTF file into model nodes.</summary>
sealed class ModelImporter(Source.ModelRoot file, Func<byte[]> readAgain)
{
    const string Mid = "_mid", Far = "_far";

    // A mesh is imported once for as long as its file is kept, however many nodes and games use it.
    [Lasting] static readonly ConditionalWeakTable<Source.Mesh, Mesh> meshes = [];

    readonly MaterialImporter materials = new(readAgain);
    readonly List<Source.Node> order = [];

    public ModelNode[] Import()
    {
        foreach (var node in file.DefaultScene?.VisualChildren ?? [])
            List(node);
        return [.. order.Select(Import)];
    }

    void List(Source.Node node)
    {
        // Returning here leaves out the twin's children as well.
        if (IsLighterTwin(node)) return;
        order.Add(node);
        foreach (var child in node.VisualChildren)
            List(child);
    }

    /// <summary>
    /// Both endings are four characters long, so one cut serves both: "body_far" gives "body". The
    /// node is a twin only if a skinned node has that name; otherwise it is listed like any other.
    /// </summary>
    bool IsLighterTwin(Source.Node node) =>
        node is { Skin: not null, Name: { } name } && (name.EndsWith(Mid) || name.EndsWith(Far))
        && Skinned(name[..^Mid.Length]) != null;

    Source.Node? Skinned(string name) => file.LogicalNodes.FirstOrDefault(node => node.Name == name && node.Skin != null);

    ModelNode Import(Source.Node source)
    {
        var local = source.LocalTransform.GetDecomposed();
        // A root has no parent, and IndexOf finds no null in order, which gives the -1 that marks
        // a root.
        var node = new ModelNode(source.Name ?? "", order.IndexOf(source.VisualParent),
            Gltf.Position(local.Translation), Gltf.Rotation(local.Rotation), local.Scale)
        {
            ToModel = Gltf.Matrix(source.WorldMatrix),
        };
        if (MeshOf(source) is not { } mesh) return node;
        // One material for each primitive, in order, to match the material index in each MeshPart.
        var looks = source.Mesh.Primitives.Select(part => materials.Import(part.Material, mesh));
        node = node with { Mesh = mesh, Materials = [.. looks] };
        return source.Skin == null ? node : WithSkin(node, source.Skin, mesh);
    }

    ModelNode WithSkin(ModelNode node, Source.Skin skin, Mesh mesh)
    {
        // Bones and inverse bind matrices both follow the order of the joints, which is what a
        // vertex's bone numbers count in.
        var joints = Enumerable.Range(0, skin.JointsCount).Select(skin.GetJoint).ToArray();
        Matrix4x4[] inverseBind = [.. joints.Select(joint => Gltf.Matrix(joint.InverseBindMatrix))];
        return node with
        {
            Skin = new(inverseBind, Reach(mesh, inverseBind)),
            Bones = [.. joints.Select(joint => order.IndexOf(joint.Joint))],
            MidMesh = MeshOf(Skinned(node.Name + Mid)),
            FarMesh = MeshOf(Skinned(node.Name + Far)),
        };
    }

    static Mesh? MeshOf(Source.Node? node) => node?.Mesh is { } source ? meshes.GetValue(source, MeshImporter.Import) : null;

    /// <summary>
    /// The farthest that a vertex lies from the nearest bone that moves it. The inverse bind matrix
    /// puts the vertex in the bone's space, where its length is the distance. Vertices at 0.2 and
    /// 0.5 from their two bones, and at 0.3 from a single one, give max(0.2, 0.3) = 0.3.
    /// </summary>
    static float Reach(Mesh mesh, Matrix4x4[] inverseBind)
    {
        float reach = 0;
        for (int vertex = 0; vertex < mesh.Weights.Length; vertex++)
        {
            var (bones, weights) = mesh.Weights[vertex];
            float nearest = float.MaxValue;
            for (int i = 0; i < 4; i++)
            {
                if (weights[i] > 0)
                    nearest = Math.Min(nearest, Vector3.Transform(mesh.Positions[vertex], inverseBind[(int)bones[i]]).Length());
            }
            reach = Math.Max(reach, nearest == float.MaxValue ? 0 : nearest);
        }
        return reach;
    }
}
