namespace Linxi.Host;

/// <summary>A node of a model file, in the game's space. Parent is an index into the model's nodes, or -1.</summary>
public sealed record ModelNode(string Name, int Parent, Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    /// <summary>From this node's space into that of the whole model.</summary>
    public Matrix4x4 ToModel { get; init; }

    public Mesh? Mesh { get; init; }
    public Material[] Materials { get; init; } = [];

    /// <summary>A skinned node takes in its namesakes that end in "_mid" and "_far".</summary>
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
        Graphics.TidyUnseen();
        return new(file.Name, new ModelImporter(Decoded.From(file, Gltf.Open), file.ReadBytes).Import());
    }

    public static ModelAsset Read(string name, byte[] file) => new(name, new ModelImporter(Gltf.Open(file), () => file).Import());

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
