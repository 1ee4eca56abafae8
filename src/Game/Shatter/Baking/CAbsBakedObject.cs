namespace Linxi.Game;

/// <summary>An object that is drawn as part of a combined mesh, with its slices of the combined arrays.</summary>
sealed class CAbsBakedObject(SceneObject source, Mesh mesh, Skin? skin, List<SceneObject> bones)
{
    public readonly SceneObject bakedObject = source;
    public readonly Mesh mesh = mesh;
    public readonly Skin? skin = skin;
    public readonly List<SceneObject> bones = bones;

    /// <summary>The index of the object's first vertex in the combined arrays; -1 before it is merged.</summary>
    public int vertIdx = -1;

    public int numVerts => mesh.Positions.Length;

    /// <summary>Takes an object for merging, and switches off its renderer. Null if it has no mesh.</summary>
    public static CAbsBakedObject? Take(SceneObject source)
    {
        if (source.Get<ModelRenderer>() is not { Mesh: { } mesh } renderer) return null;
        renderer.On = false;
        var skinned = renderer as SkinnedRenderer;
        return new CAbsBakedObject(source, mesh, skinned?.Skin, skinned?.Bones ?? [source]);
    }
}
