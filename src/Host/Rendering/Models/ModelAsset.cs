namespace Linxi.Host;

/// <summary>A node of a model file, in local space. Parent is an index into the model's nodes, or -1.</summary>
public sealed record ModelNode(string Name, int Parent, Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    /// <summary>The matrix from this node's local space to model space.</summary>
    public Matrix4x4 ToModel { get; init; }

    public Mesh? Mesh { get; init; }
    public Material[] Materials { get; init; } = [];

    // See the fields of MeshRenderer.
    public float DetailSize { get; init; }
    public float MinCameraHeight { get; init; } = float.NegativeInfinity;
    public Bounds HiddenFrom { get; init; } = Bounds.Empty;

    /// <summary>Lower LODs of a skinned mesh, from the nodes of the same name with "_mid" and "_far" added.</summary>
    public Mesh? MidMesh { get; init; }
    public Mesh? FarMesh { get; init; }
    public Skin? Skin { get; init; }
    public int[] Bones { get; init; } = [];
}

/// <summary>The nodes, meshes and materials of a .glb file. Parents come before their children.</summary>
public sealed class ModelAsset(string name, ModelNode[] nodes) : IAsset<ModelAsset>, IDisposable
{
    public static string[] Extensions { get; } = [".glb"];
    public static string Folder => "Models";

    public string Name => name;
    public IReadOnlyList<ModelNode> Nodes => nodes;

    public static ModelAsset Read(ContentFile file)
    {
        Graphics.Renderer?.Rehearsal.CollectGarbage();
        return new(file.Name, new ModelImporter(DecodeCache.GetOrDecode(file, Gltf.Open), file).Import());
    }

    /// <summary>Parses a file and imports its meshes on another thread, ahead of its use.</summary>
    internal static void DecodeAhead(string path, ContentFile requester)
    {
        if (Assets.Locate<ModelAsset>(path, requester) is { } file && !file.Holds<ModelAsset>())
            DecodeCache.DecodeAhead(file, ModelImporter.OpenWithMeshes);
    }

    public void Dispose()
    {
        foreach (var node in nodes)
        {
            node.Mesh?.Dispose();
            node.MidMesh?.Dispose();
            node.FarMesh?.Dispose();
            foreach (var texture in node.Materials.SelectMany(material => material.Textures))
                texture.Dispose();
        }
    }
}
