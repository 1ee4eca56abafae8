namespace Linxi.Host;

/// <summary>A tree of objects that is never in a scene itself, only copied into one.</summary>
public sealed class Template(SceneObject root) : IAsset<Template>
{
    public static string[] Extensions { get; } = [".xml"];
    public static string Folder => "Prefabs";

    public SceneObject Root => root;
    public string Name => root.Name;

    public static Template Read(ContentFile file) => new(ObjectReader.ReadTemplate(file));

    public SceneObject Copy(SceneObject? parent = null, Vector3? position = null, Quaternion? rotation = null) =>
        root.Copy(parent, position, rotation);
}
