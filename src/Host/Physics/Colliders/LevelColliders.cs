namespace Linxi.Host;

/// <summary>Creates an invisible child with a mesh collider for each mesh of a model, tagged with its node's name.</summary>
public sealed class LevelColliders : Component, IBuildsChildren
{
    public ModelAsset Path = null!;

    public void BuildChildren()
    {
        foreach (var node in Path?.Nodes ?? [])
        {
            if (node.Mesh == null || Owner.Child(node.Name) != null) continue;
            // Modelling tools number nodes of one name: "Wall", "Wall.001".
            var child = new SceneObject(node.Name, Owner) { Tag = node.Name.Split('.')[0] };
            Matrix4x4.Decompose(node.ToModel, out var scale, out var rotation, out var position);
            child.LocalPosition = position;
            child.LocalRotation = rotation;
            child.LocalScale = scale;
            var collider = child.Add(new MeshCollider { Mesh = node.Mesh });
            if (FrameBudget.IsLimited) collider.Prepare();
        }
    }
}
