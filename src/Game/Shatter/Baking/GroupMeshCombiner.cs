/*
 * Merges meshes into shared vertex, triangle and bone arrays, and remembers which slice belongs to
 * which object. AddDeleteObject updates the list and the dictionary, which hold the same objects,
 * and then rebuilds all arrays from the list. ToMesh wraps the arrays of the last rebuild, so it
 * has to be called again after each change of objects. Recolouring writes into the existing colour
 * array without a rebuild.
 */
namespace Linxi.Game;

/// <summary>
/// Combines the meshes of many objects into one, in which every plain object is a bone. The objects can then move, turn and
/// shrink without a rebuild.
/// </summary>
public sealed class GroupMeshCombiner
{
    /// <summary>
    /// The order here is the order of the slices in the combined arrays, and the first entry
    /// supplies material and layer.
    /// </summary>
    readonly List<CAbsBakedObject> list = [];
    readonly Dictionary<SceneObject, CAbsBakedObject> bakeObjectDict = [];
    Vector3[] vertexs = [], normals = [];
    Vector2[] uvs = [];
    int[] triangles = [];
    BoneWeights[] boneWeights = [];
    /// <summary>
    /// A single object without normals or colours drops them for the whole mesh. Once false, a flag
    /// stays false, even after that object is removed.
    /// </summary>
    bool haveNormals = true, haveColors = true;

    public Vector4[] colors { get; private set; } = [];
    public SceneObject[] bones { get; private set; } = [];
    public Matrix4x4[] bonePoses { get; private set; } = [];

    /// <summary>The material of the first object.</summary>
    public Material? material => list.FirstOrDefault()?.bakedObject.Get<ModelRenderer>()?.SharedMaterial;

    /// <summary>The layer of the first object.</summary>
    public int? Layer => list.FirstOrDefault()?.bakedObject.Layer;

    /// <summary>Adds and removes objects. Those that are contained already, and those without a mesh, are skipped.</summary>
    /// <returns>Whether anything has changed.</returns>
    public bool AddDeleteObject(SceneObject[]? add, SceneObject[]? delete)
    {
        // Deletions are only collected here and carried out after the additions are checked. An
        // object in both arguments that is already contained is therefore skipped as an addition
        // and then removed.
        HashSet<CAbsBakedObject> doomed = [];
        foreach (var source in delete ?? [])
        {
            if (bakeObjectDict.TryGetValue(source, out var known)) doomed.Add(known);
            else Log.Error("Can't delete because not contained--->" + source.Name);
        }

        List<CAbsBakedObject> added = [];
        foreach (var source in add ?? [])
        {
            // The lookup comes before Take, which switches off the renderer. Entering each object
            // at once makes a second mention of it in the same call be skipped too.
            if (bakeObjectDict.ContainsKey(source) || CAbsBakedObject.Take(source) is not { } item) continue;
            added.Add(item);
            bakeObjectDict[source] = item;
        }
        if (added.Count == 0 && doomed.Count == 0)
        {
            Log.Info("No Need updateMesh");
            return false;
        }

        list.RemoveAll(doomed.Contains);
        foreach (var item in doomed)
            bakeObjectDict.Remove(item.bakedObject);
        // Both flags must be settled before Rebuild, which sizes the arrays by them.
        haveNormals &= added.TrueForAll(item => item.mesh.Normals.Length == item.numVerts);
        haveColors &= added.TrueForAll(item => item.mesh.Colors.Length == item.numVerts);
        list.AddRange(added);
        Rebuild();
        return true;
    }

    /// <summary>Recolours one object. It needs a colour for each of its vertices.</summary>
    public bool ChangeMeshColor(SceneObject source, ReadOnlySpan<Vector4> newColors)
    {
        if (!bakeObjectDict.TryGetValue(source, out var item)) return false;
        if (newColors.IsEmpty) Log.Warning("Color Array empty");
        // Any other length would leave part of the slice unchanged or run into the next object's
        // colours.
        if (newColors.Length != item.numVerts || !haveColors) return false;
        newColors.CopyTo(colors.AsSpan(item.vertIdx));
        return true;
    }

    public Mesh ToMesh() => new(vertexs, triangles)
    {
        Normals = haveNormals ? normals : [],
        Uvs = uvs,
        Colors = haveColors ? colors : [],
        Weights = boneWeights,
    };

    void Rebuild()
    {
        int vertexCount = list.Sum(item => item.numVerts), boneCount = list.Sum(item => item.bones.Count);
        // Each vertIdx still refers to this old array until its object is merged again, so
        // recoloured vertices can be carried over.
        var oldColors = colors;
        vertexs = new Vector3[vertexCount];
        normals = new Vector3[haveNormals ? vertexCount : 0];
        colors = new Vector4[haveColors ? vertexCount : 0];
        uvs = new Vector2[vertexCount];
        boneWeights = new BoneWeights[vertexCount];
        triangles = new int[list.Sum(item => item.mesh.Triangles.Length)];
        bones = new SceneObject[boneCount];
        bonePoses = new Matrix4x4[boneCount];

        int vertex = 0, triangle = 0, bone = 0;
        foreach (var item in list)
        {
            var mesh = item.mesh;
            mesh.Positions.CopyTo(vertexs, vertex);
            mesh.Uvs.CopyTo(uvs, vertex);
            if (haveNormals) mesh.Normals.CopyTo(normals, vertex);
            if (haveColors) ColorsOf(item).CopyTo(colors.AsSpan(vertex));
            // Indices count from the object's own first vertex. After an object with 4 vertices,
            // the triangle 0, 1, 2 of the next one becomes 4, 5, 6.
            foreach (int index in mesh.Triangles)
                triangles[triangle++] = vertex + index;
            for (int i = 0; i < item.numVerts; i++)
                boneWeights[vertex + i] = WeightsOf(item, i, firstBone: bone);
            item.bones.CopyTo(bones, bone);
            // A plain object's vertices are already in the space of its only bone, the object
            // itself, so it needs no bind transform.
            if (item.skin is { } skin) skin.InverseBind.CopyTo(bonePoses, bone);
            else bonePoses[bone] = Matrix4x4.Identity;

            // Set only after ColorsOf has used the previous value to find the old colours.
            item.vertIdx = vertex;
            vertex += item.numVerts;
            bone += item.bones.Count;
        }

        // An object may have been recoloured since it was merged.
        ReadOnlySpan<Vector4> ColorsOf(CAbsBakedObject item) =>
            item.vertIdx < 0 ? item.mesh.Colors : oldColors.AsSpan(item.vertIdx, item.numVerts);
    }

    static BoneWeights WeightsOf(CAbsBakedObject item, int vertex, int firstBone)
    {
        // A plain object hangs with full weight on its first bone. The shift is added to all four
        // bone indices: with firstBone 3, indices 0, 1, 0, 0 become 3, 4, 3, 3, while the weights
        // stay as they are.
        var own = item.skin == null ? new(Vector4.Zero, Vector4.UnitX) : item.mesh.Weights[vertex];
        return own with { Bones = own.Bones + new Vector4(firstBone) };
    }
}
