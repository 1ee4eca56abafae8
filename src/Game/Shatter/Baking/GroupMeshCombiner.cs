namespace Linxi.Game;

/// <summary>
/// Combines the meshes of many objects into one, in which every plain object is a bone. They can then move, turn and shrink
/// without any work here.
/// </summary>
public sealed class GroupMeshCombiner
{
    readonly List<CAbsBakedObject> list = [];
    readonly Dictionary<SceneObject, CAbsBakedObject> bakeObjectDict = [];
    Vector3[] vertexs = [], normals = [];
    Vector2[] uvs = [];
    int[] triangles = [];
    BoneWeights[] boneWeights = [];
    bool haveNormals = true, haveColors = true;

    public Vector4[] colors { get; private set; } = [];
    public SceneObject[] bones { get; private set; } = [];
    public Matrix4x4[] bonePoses { get; private set; } = [];

    /// <summary>Those of the first object.</summary>
    public Material? material => list.FirstOrDefault()?.bakedObject.Get<ModelRenderer>()?.SharedMaterial;
    public int? Layer => list.FirstOrDefault()?.bakedObject.Layer;

    /// <summary>Objects that are in already, and those without a mesh, are passed over.</summary>
    /// <returns>Whether anything has changed.</returns>
    public bool AddDeleteObject(SceneObject[]? add, SceneObject[]? delete)
    {
        HashSet<CAbsBakedObject> doomed = [];
        foreach (var source in delete ?? [])
        {
            if (bakeObjectDict.TryGetValue(source, out var known)) doomed.Add(known);
            else Log.Error("Can't delete because not contained--->" + source.Name);
        }

        List<CAbsBakedObject> added = [];
        foreach (var source in add ?? [])
        {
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
        foreach (var (mesh, _, _) in added.Select(item => item.Source!.Value))
        {
            haveNormals &= mesh.Normals.Length == mesh.Positions.Length;
            haveColors &= mesh.Colors.Length == mesh.Positions.Length;
        }
        list.AddRange(added);
        Rebuild();
        return true;
    }

    /// <summary>Recolours one object. It needs a colour for each of its vertices.</summary>
    public bool ChangeMeshColor(SceneObject source, ReadOnlySpan<Vector4> newColors)
    {
        if (!bakeObjectDict.TryGetValue(source, out var item)) return false;
        if (newColors.IsEmpty) Log.Warning("Color Array empty");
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
        int vertexCount = list.Sum(item => item.numVerts), boneCount = list.Sum(item => item.numBones);
        var (oldVertexs, oldNormals, oldUvs, oldColors) = (vertexs, normals, uvs, colors);
        var (oldTriangles, oldWeights, oldBones, oldPoses) = (triangles, boneWeights, bones, bonePoses);
        vertexs = new Vector3[vertexCount];
        normals = new Vector3[haveNormals ? vertexCount : 0];
        colors = new Vector4[haveColors ? vertexCount : 0];
        uvs = new Vector2[vertexCount];
        boneWeights = new BoneWeights[vertexCount];
        triangles = new int[list.Sum(item => item.triangleNum)];
        bones = new SceneObject[boneCount];
        bonePoses = new Matrix4x4[boneCount];

        int vertex = 0, triangle = 0, bone = 0;
        foreach (var item in list)
        {
            if (item.Source is var (mesh, skin, ownBones))
            {
                Copy(mesh.Positions, 0, vertexs);
                if (haveNormals) Copy(mesh.Normals, 0, normals);
                if (haveColors) Copy(mesh.Colors, 0, colors);
                if (mesh.Uvs.Length > 0) Copy(mesh.Uvs, 0, uvs);
                if (skin == null) Array.Fill(boneWeights, new(Vector4.Zero, Vector4.UnitX), vertex, item.numVerts);
                else Copy(mesh.Weights, 0, boneWeights);
                mesh.Triangles.CopyTo(triangles, triangle);
                ownBones.CopyTo(bones, bone);
                if (skin == null) bonePoses[bone] = Matrix4x4.Identity;
                else skin.Value.InverseBind.CopyTo(bonePoses, bone);
                ReBuiltTriangleWeight(item, vertex, triangle, bone);
                item.Source = null;
            }
            else
            {
                Copy(oldVertexs, item.vertIdx, vertexs);
                if (haveNormals) Copy(oldNormals, item.vertIdx, normals);
                if (haveColors) Copy(oldColors, item.vertIdx, colors);
                Copy(oldUvs, item.vertIdx, uvs);
                Copy(oldWeights, item.vertIdx, boneWeights);
                Array.Copy(oldTriangles, item.triangleIdx, triangles, triangle, item.triangleNum);
                Array.Copy(oldBones, item.boneIdx, bones, bone, item.numBones);
                Array.Copy(oldPoses, item.boneIdx, bonePoses, bone, item.numBones);
                ReBuiltTriangleWeight(item, vertex - item.vertIdx, triangle, bone - item.boneIdx);
            }
            (item.vertIdx, item.triangleIdx, item.boneIdx) = (vertex, triangle, bone);
            vertex += item.numVerts;
            triangle += item.triangleNum;
            bone += item.numBones;

            void Copy<T>(T[] from, int start, T[] to) => Array.Copy(from, start, to, vertex, item.numVerts);
        }

        // An object's indices count from its own first vertex and bone, or from where they began before.
        void ReBuiltTriangleWeight(CAbsBakedObject item, int vertexShift, int firstTriangle, int boneShift)
        {
            foreach (ref int index in triangles.AsSpan(firstTriangle, item.triangleNum))
                index += vertexShift;
            if (boneShift == 0) return;
            foreach (ref var weights in boneWeights.AsSpan(vertex, item.numVerts))
                weights = weights with { Bones = weights.Bones + new Vector4(boneShift) };
        }
    }
}
