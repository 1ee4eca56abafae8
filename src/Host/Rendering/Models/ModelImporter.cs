/*
 * Flattens the default scene of a parsed glTF file into an array of ModelNode that refer to each
 * other by index. AddNodes first collects the nodes depth first, then each is converted, with its
 * mesh taken from a process-wide table and its materials from a MaterialImporter. OpenWithMeshes
 * can fill that table beforehand on another thread, so that Import finds the meshes ready.
 */
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using Source = SharpGLTF.Schema2;

namespace Linxi.Host;

/// <summary>Converts the scene of a glTF file into model nodes.</summary>
sealed class ModelImporter(Source.ModelRoot file, ContentFile source)
{
    const string MidLod = "_mid", FarLod = "_far";

    // A mesh is imported once for as long as its file is kept, however many nodes and games use it.
    [ProcessWide] static readonly ConditionalWeakTable<Source.Mesh, Mesh> meshes = [];

    readonly MaterialImporter materials = new(source);
    /// <summary>
    /// A node's position here is its index in the result, which Parent and Bones refer to. It must
    /// be complete before any node is converted, as a joint may follow the mesh it deforms.
    /// </summary>
    readonly List<Source.Node> nodes = [];

    /// <summary>
    /// Touches only the new file and the weak table, which is thread-safe. Materials wait for
    /// Import, since they need Graphics.
    /// </summary>
    public static Source.ModelRoot OpenWithMeshes(byte[] file)
    {
        var opened = Gltf.Open(file);
        foreach (var mesh in opened.LogicalMeshes)
            meshes.GetValue(mesh, MeshImporter.Import);
        return opened;
    }

    public ModelNode[] Import()
    {
        foreach (var node in file.DefaultScene?.VisualChildren ?? [])
            AddNodes(node);
        return [.. nodes.Select(Import)];
    }

    void AddNodes(Source.Node node)
    {
        // Skips the children of a LOD node too. Its mesh is picked up by WithSkin instead.
        if (IsLod(node)) return;
        nodes.Add(node);
        foreach (var child in node.VisualChildren)
            AddNodes(child);
    }

    /// <summary>
    /// Both suffixes have four characters, so one slice serves both: "Body_far" gives "Body".
    /// Without a skinned node of that name, the node is kept as an ordinary one.
    /// </summary>
    bool IsLod(Source.Node node) =>
        node is { Skin: not null, Name: { } name } && (name.EndsWith(MidLod) || name.EndsWith(FarLod))
        && FindSkinned(name[..^MidLod.Length]) != null;

    Source.Node? FindSkinned(string name) => file.LogicalNodes.FirstOrDefault(node => node.Name == name && node.Skin != null);

    ModelNode Import(Source.Node source)
    {
        var local = source.LocalTransform.GetDecomposed();
        // A root has no visual parent, and IndexOf gives -1 for null, which is how ModelNode marks
        // a root. Scale needs no conversion, as neither mirroring x nor a uniform change of units
        // affects it.
        var node = new ModelNode(source.Name ?? "", nodes.IndexOf(source.VisualParent),
            Gltf.Position(local.Translation), Gltf.Rotation(local.Rotation), local.Scale)
        {
            ToModel = Gltf.Matrix(source.WorldMatrix),
        };
        if (MeshOf(source) is not { } mesh) return node;
        // One material per primitive, in the order in which MeshImporter numbers the parts,
        // because MeshPart.Material is an index into this list.
        var imported = source.Mesh.Primitives.Select(part => materials.Import(part.Material, mesh));
        node = node with
        {
            Mesh = mesh,
            Materials = [.. imported],
            DetailSize = (float?)source.Extras?["detailSize"] ?? 0,
            MinCameraHeight = (float?)source.Extras?["minCameraHeight"] ?? float.NegativeInfinity,
            HiddenFrom = BoxOf(source.Extras?["hiddenFrom"]),
        };
        return source.Skin == null ? node : WithSkin(node, source.Skin, mesh);
    }

    /// <summary>
    /// Takes exactly six numbers, the two corners; with a missing array or any other count the box
    /// is empty. The corners don't pass through Gltf, so they must already be in game units and
    /// axes.
    /// </summary>
    static Bounds BoxOf(JsonNode? corners) =>
        corners?.AsArray().GetValues<float>().ToArray() is [var x0, var y0, var z0, var x1, var y1, var z1]
            ? new(new(x0, y0, z0), new(x1, y1, z1))
            : Bounds.Empty;

    /// <summary>
    /// Bones and inverse bind matrices both follow the skin's joint order, which the vertices' bone
    /// indices refer to. Only the meshes of the LOD nodes are used, with this same skin, so their
    /// joints must have the same order. Joints must be among the collected nodes, since Model looks
    /// up their objects by index.
    /// </summary>
    ModelNode WithSkin(ModelNode node, Source.Skin skin, Mesh mesh)
    {
        var joints = Enumerable.Range(0, skin.JointsCount).Select(skin.GetJoint).ToArray();
        Matrix4x4[] inverseBind = [.. joints.Select(joint => Gltf.Matrix(joint.InverseBindMatrix))];
        var (mid, far) = (MeshOf(FindSkinned(node.Name + MidLod)), MeshOf(FindSkinned(node.Name + FarLod)));
        mesh.HasLods = mid != null || far != null;
        return node with
        {
            Skin = new(inverseBind, BoneRadius(mesh, inverseBind)),
            Bones = [.. joints.Select(joint => nodes.IndexOf(joint.Joint))],
            MidMesh = mid,
            FarMesh = far,
        };
    }

    static Mesh? MeshOf(Source.Node? node) => node?.Mesh is { } source ? meshes.GetValue(source, MeshImporter.Import) : null;

    /// <summary>The greatest distance of a vertex from the nearest joint that deforms it.</summary>
    static float BoneRadius(Mesh mesh, Matrix4x4[] inverseBind)
    {
        // An inverse bind matrix moves a vertex into the space of its joint, where the joint is
        // the origin, so the length is the distance. Of joints at 0.4 and 0.9 the vertex counts
        // 0.4; if another vertex has 0.7, the radius is 0.7.
        float radius = 0;
        for (int vertex = 0; vertex < mesh.Weights.Length; vertex++)
        {
            var (bones, weights) = mesh.Weights[vertex];
            float nearest = float.MaxValue;
            for (int i = 0; i < 4; i++)
            {
                if (weights[i] > 0)
                    nearest = Math.Min(nearest, Vector3.Transform(mesh.Positions[vertex], inverseBind[(int)bones[i]]).Length());
            }
            // A vertex without any positive weight still has the initial maximum and counts as 0,
            // or it would make the radius enormous.
            radius = Math.Max(radius, nearest == float.MaxValue ? 0 : nearest);
        }
        return radius;
    }
}
