namespace Linxi.Host;

/// <summary>Turns each mesh of a model into an unseen, solid child on this object's layer, tagged with its node's name.</summary>
public sealed class LevelColliders : Component, IBuildsChildren
{
    public ModelAsset Path = null!;

    public void BuildChildren()
    {
        foreach (var node in Path?.Nodes ?? [])
        {
            if (node.Mesh == null || Owner.Child(node.Name) != null) continue;
            // Modelling tools number nodes of one name: "Wall", "Wall.001".
            var part = new SceneObject(node.Name, Owner) { Tag = node.Name.Split('.')[0] };
            Matrix4x4.Decompose(node.ToModel, out var scale, out var rotation, out var position);
            (part.LocalPosition, part.LocalRotation, part.LocalScale) = (position, rotation, scale);
            part.Add<MeshCollider>().Mesh = node.Mesh;
        }
    }
}
