/*
 * Builds a hierarchy of scene objects below the owner from the flat node list of a ModelAsset.
 * BuildChildren first collects the objects that an earlier build left, then creates or reuses one
 * object per node, and adds renderers last. Objects are matched by node name, so names decide what
 * survives a change of model.
 */
namespace Linxi.Host;

/// <summary>Instantiates a model file: an object for every node, bones included, with renderers for the meshes.</summary>
public sealed class Model : Component, IBuildsChildren
{
    ModelAsset? replaced;

    [Setting]
    public ModelAsset? Path
    {
        get;
        // The right side is evaluated first, so replaced receives the old model, whose node names
        // BuildChildren needs to find its objects.
        set => (replaced, field) = (field, value);
    }

    /// <summary>A model that replaces another reuses objects of the same name, with everything attached to them.</summary>
    public void BuildChildren()
    {
        if (Path is not { Nodes: var nodes }) return;
        var existingObjects = ExistingObjects(replaced ?? Path);
        var objects = new SceneObject[nodes.Count];
        for (int i = 0; i < nodes.Count; i++)
        {
            var node = nodes[i];
            var parent = node.Parent < 0 ? Owner : objects[node.Parent];
            // Parents precede their children, so the parent's object exists by now. Remove hands
            // out each existing object only once: a second node of the same name gets a new one,
            // and what remains belongs to no node.
            objects[i] = existingObjects.Remove(node.Name, out var existing) ? existing : new SceneObject(node.Name, parent);
            objects[i].SetParent(parent, keepWorldPose: false);
            objects[i].LocalPosition = node.Position;
            objects[i].LocalRotation = node.Rotation;
            objects[i].LocalScale = node.Scale;
        }
        // A separate pass, because a skin's bones may be nodes that come after the mesh in the
        // list.
        for (int i = 0; i < nodes.Count; i++)
            AddRenderer(objects[i], nodes[i], objects);
        // Only the renderer goes; the object stays, along with whatever else is attached to it.
        foreach (var unused in existingObjects.Values)
            unused.Get<ModelRenderer>()?.DestroyNow();
    }

    Dictionary<string, SceneObject> ExistingObjects(ModelAsset model)
    {
        var found = new Dictionary<string, SceneObject>();
        foreach (var node in model.Nodes)
        {
            // Looks below the parent found earlier, so the children of a missing object are
            // skipped as well. Of nodes with equal names, the first found is kept.
            var parent = node.Parent < 0 ? Owner : found.GetValueOrDefault(model.Nodes[node.Parent].Name);
            if (parent?.Child(node.Name) is { } child) found.TryAdd(node.Name, child);
        }
        return found;
    }

    static void AddRenderer(SceneObject target, ModelNode node, SceneObject[] objects)
    {
        if (node.Mesh == null) return;
        ModelRenderer renderer;
        if (node.Skin == null)
        {
            var rigid = target.GetOrAdd<MeshRenderer>();
            rigid.DetailSize = node.DetailSize;
            rigid.MinCameraHeight = node.MinCameraHeight;
            rigid.HiddenFrom = node.HiddenFrom;
            renderer = rigid;
        }
        else
        {
            var skinned = target.GetOrAdd<SkinnedRenderer>();
            skinned.Skin = node.Skin;
            skinned.MidMesh = node.MidMesh;
            skinned.FarMesh = node.FarMesh;
            skinned.Bones = [.. node.Bones.Select(bone => objects[bone])];
            renderer = skinned;
        }
        renderer.Mesh = node.Mesh;
        // The array is copied, so replacing an entry on this renderer leaves the asset's list
        // alone; the materials themselves are shared.
        renderer.SharedMaterials = [.. node.Materials];
    }
}
