/*
 * Builds a tree of scene objects from the flat node list of a model. The Path setter remembers the
 * model it replaces, and BuildChildren uses that one's names to find objects it can keep. A first
 * pass places every object, and a second has Dress add the renderers, since a skin's bones may
 * come later in the list than the node that uses them.
 */
namespace Linxi.Host;

/// <summary>Gives its object a child for every node of a model file, bones included, and the mesh nodes a renderer.</summary>
public sealed class Model : Component, IBuildsChildren
{
    ModelAsset? replaced;

    [Setting]
    public ModelAsset? Path
    {
        get;
        set => (replaced, field) = (field, value);
    }

    /// <summary>A model that replaces another takes over the objects of the same names, with all that hangs on them.</summary>
    public void BuildChildren()
    {
        if (Path is not { Nodes: var nodes }) return;
        // With nothing replaced, the new model's own names are looked up, so children that already
        // exist are taken over instead of doubled.
        var earlier = EarlierObjects(replaced ?? Path);
        var objects = new SceneObject[nodes.Count];
        for (int i = 0; i < nodes.Count; i++)
        {
            var node = nodes[i];
            var parent = node.Parent < 0 ? Owner : objects[node.Parent];
            // Remove hands out each kept object once; what remains in the dictionary afterwards is
            // left over.
            objects[i] = earlier.Remove(node.Name, out var kept) ? kept : new SceneObject(node.Name, parent);
            objects[i].SetParent(parent, keepWorldPose: false);
            objects[i].LocalPosition = node.Position;
            objects[i].LocalRotation = node.Rotation;
            objects[i].LocalScale = node.Scale;
        }
        for (int i = 0; i < nodes.Count; i++)
            Dress(objects[i], nodes[i], objects);
        // Left-over objects lose their renderer but stay, along with whatever hangs on them.
        foreach (var leftOver in earlier.Values)
            leftOver.Get<PosedRenderer>()?.DestroyNow();
    }

    Dictionary<string, SceneObject> EarlierObjects(ModelAsset model)
    {
        var found = new Dictionary<string, SceneObject>();
        foreach (var node in model.Nodes)
        {
            // This relies on parents coming first. If "arm" wasn't found, its child "hand" is
            // skipped too, because its parent is null here.
            var parent = node.Parent < 0 ? Owner : found.GetValueOrDefault(model.Nodes[node.Parent].Name);
            if (parent?.Child(node.Name) is { } child) found.TryAdd(node.Name, child);
        }
        return found;
    }

    static void Dress(SceneObject target, ModelNode node, SceneObject[] objects)
    {
        if (node.Mesh == null) return;
        PosedRenderer renderer;
        if (node.Skin == null)
        {
            renderer = target.GetOrAdd<MeshRenderer>();
        }
        else
        {
            var skinned = target.GetOrAdd<SkinnedRenderer>();
            (skinned.Skin, skinned.MidMesh, skinned.FarMesh) = (node.Skin, node.MidMesh, node.FarMesh);
            skinned.Bones = [.. node.Bones.Select(bone => objects[bone])];
            renderer = skinned;
        }
        renderer.Mesh = node.Mesh;
        renderer.SharedMaterials = [.. node.Materials];
    }
}
