using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>A part of a mesh with its material or, without a mesh, the quads of a renderer.</summary>
readonly record struct DrawItem(
    Renderer Renderer, Bounds Bounds, float Distance, Mesh? Mesh = null, MeshPart Part = default, Material? Material = null);

/// <summary>The result of frustum culling for one camera, sorted for rendering.</summary>
sealed class DrawList
{
    readonly List<DrawItem> opaque = [], transparent = [];
    int targetHeight;

    public View View { get; private set; }
    public bool HasMeshes { get; private set; }

    /// <summary>The opaque items, sorted front to back, which saves overdraw.</summary>
    public Span<DrawItem> Opaque => CollectionsMarshal.AsSpan(opaque);

    /// <summary>The transparent items, by sorting order, then back to front.</summary>
    public Span<DrawItem> Transparent => CollectionsMarshal.AsSpan(transparent);

    public void Collect(in View view, LayerMask layers, int height)
    {
        View = view;
        targetHeight = height;
        opaque.Clear();
        transparent.Clear();
        HasMeshes = false;
        foreach (var renderer in Renderer.Running)
            if (layers.Has(renderer.Owner.Layer)) renderer.Submit(this);
        opaque.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        transparent.Sort(static (a, b) => (a.Renderer.Order, b.Distance).CompareTo((b.Renderer.Order, a.Distance)));
    }

    /// <summary>The height in pixels of something of this size at that position, for choosing a LOD.</summary>
    public float PixelHeight(Vector3 position, float size) => View.ScreenFraction(position, size) * targetHeight;

    public void AddRigid(Renderer renderer, Mesh mesh)
    {
        var pose = renderer.Owner.WorldMatrix;
        foreach (var part in mesh.Parts)
        {
            var bounds = part.Bounds.Transformed(pose);
            if (View.Sees(bounds)) Add(renderer, mesh, part, bounds);
        }
    }

    public void AddSkinned(Renderer renderer, Mesh mesh, Bounds bounds)
    {
        foreach (var part in mesh.Parts)
            Add(renderer, mesh, part, bounds);
    }

    public void AddQuads(QuadRenderer renderer)
    {
        var bounds = renderer.Bounds;
        transparent.Add(new(renderer, bounds, Vector3.Distance(bounds.Center, View.Position)));
    }

    void Add(Renderer renderer, Mesh mesh, MeshPart part, Bounds bounds)
    {
        var materials = renderer.SharedMaterials;
        if (materials.Count == 0) return;
        HasMeshes = true;

        // Measured to the far side of the bounds, so that the ground is drawn after what stands on it.
        float distance = Vector3.Distance(bounds.Center, View.Position) + bounds.Size.Length() / 2;
        var item = new DrawItem(renderer, bounds, distance, mesh, part);
        Add(item, materials[Math.Min(part.Material, materials.Count - 1)]);
        for (int extra = mesh.Parts[^1].Material + 1; extra < materials.Count; extra++)
            Add(item, materials[extra]);
    }

    void Add(in DrawItem item, Material material) =>
        (material.Shader.Blending == Blending.Opaque ? opaque : transparent).Add(item with { Material = material });
}
