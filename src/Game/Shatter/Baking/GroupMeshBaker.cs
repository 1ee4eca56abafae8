namespace Linxi.Game;

/// <summary>Draws many moving objects with one renderer, on its child "Bake".</summary>
public sealed class GroupMeshBaker : Component
{
    readonly GroupMeshCombiner combiner = new();

    /// <summary>A small mesh with the same vertex format as the combined ones, to warm up materials.</summary>
    public static Mesh Sample => field ??= new([Vector3.Zero, Vector3.UnitX, Vector3.UnitY], [0, 1, 2])
    {
        Weights = [.. Enumerable.Repeat(new BoneWeights(Vector4.Zero, Vector4.UnitX), 3)],
    };

    /// <summary>The renderer of all objects. Its material is that of the first object, until the caller sets another.</summary>
    public SkinnedRenderer combinedRender { get; private set; } = null!;

    public bool AddDeleteObject(SceneObject[]? add, SceneObject[]? delete)
    {
        if (!combiner.AddDeleteObject(add, delete)) return false;
        combinedRender.SharedMaterial = combiner.material;
        combinedRender.Mesh?.Dispose();
        combinedRender.Mesh = combiner.ToMesh();
        combinedRender.Bones = [.. combiner.bones];
        combinedRender.Skin = new Skin(combiner.bonePoses, Reach(combinedRender.Mesh));
        combinedRender.On = combiner.bones.Length > 0;
        combinedRender.Owner.Layer = combiner.Layer ?? combinedRender.Owner.Layer;
        return true;
    }

    /// <summary>Adds and removes objects together with all renderers below them.</summary>
    public bool AddDeleteObjectIncludeChildren(SceneObject[]? add, SceneObject[]? delete) =>
        AddDeleteObject(Rendered(add), Rendered(delete));

    public void ChangeMeshColor(SceneObject source, ReadOnlySpan<Vector4> colors)
    {
        if (combiner.ChangeMeshColor(source, colors)) combinedRender.Mesh!.ColorsChanged();
    }

    protected override void Created()
    {
        combinedRender = new SceneObject("Bake", Owner).Add(new SkinnedRenderer { CastsShadow = false, On = false });
    }

    protected override void Destroyed()
    {
        combinedRender.Mesh?.Dispose();
        combinedRender.Owner.Destroy();
    }

    static SceneObject[] Rendered(SceneObject[]? objects) =>
        [.. (objects ?? []).SelectMany(item => item.GetAllBelow<ModelRenderer>()).Select(renderer => renderer.Owner)];

    // Every vertex lies at most that far from the bone that it hangs on.
    static float Reach(Mesh mesh) => mesh.Positions.Length == 0 ? 0 : mesh.Positions.Max(point => point.Length());
}
