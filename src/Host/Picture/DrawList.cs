using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>One thing to draw: a part of a mesh with its material, or, without a mesh, the quads of a renderer.</summary>
readonly record struct Draw(
    Renderer Renderer, Box Bounds, float Distance, Mesh? Mesh = null, MeshPart Part = default, Material? Material = null);

/// <summary>What one camera sees, in the order in which it is best drawn.</summary>
sealed class DrawList
{
    readonly List<Draw> solid = [], seenThrough = [];
    int pictureHeight;

    public View View { get; private set; }

    /// <summary>Near ones first, so that what they hide need not be shaded.</summary>
    public Span<Draw> Solid => CollectionsMarshal.AsSpan(solid);

    /// <summary>By order, then far ones first.</summary>
    public Span<Draw> SeenThrough => CollectionsMarshal.AsSpan(seenThrough);

    public void Collect(in View view, LayerMask layers, int height)
    {
        (View, pictureHeight) = (view, height);
        solid.Clear();
        seenThrough.Clear();
        foreach (var renderer in Renderer.Running)
            if (layers.Has(renderer.Owner.Layer)) renderer.Submit(this);
        solid.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        seenThrough.Sort(static (a, b) => (a.Renderer.Order, b.Distance).CompareTo((b.Renderer.Order, a.Distance)));
    }

    public float PixelsHigh(Vector3 place, float size) => View.ShareOfHeight(place, size) * pictureHeight;

    public void AddRigid(Renderer renderer, Mesh mesh)
    {
        var pose = renderer.Owner.WorldMatrix;
        foreach (var part in mesh.Parts)
        {
            var bounds = part.Bounds.Transformed(pose);
            if (View.Sees(bounds)) Add(renderer, mesh, part, bounds);
        }
    }

    public void AddSkinned(Renderer renderer, Mesh mesh, Box bounds)
    {
        foreach (var part in mesh.Parts)
            Add(renderer, mesh, part, bounds);
    }

    public void AddQuads(QuadRenderer renderer)
    {
        var bounds = renderer.Bounds;
        seenThrough.Add(new(renderer, bounds, Vector3.Distance(bounds.Center, View.Position)));
    }

    void Add(Renderer renderer, Mesh mesh, MeshPart part, Box bounds)
    {
        var materials = renderer.SharedMaterials;
        if (materials.Count == 0) return;

        // Measured to its far side, so that the ground comes after what stands in it.
        float distance = Vector3.Distance(bounds.Center, View.Position) + bounds.Size.Length() / 2;
        var draw = new Draw(renderer, bounds, distance, mesh, part);
        Add(draw, materials[Math.Min(part.Material, materials.Count - 1)]);
        for (int extra = mesh.Parts[^1].Material + 1; extra < materials.Count; extra++)
            Add(draw, materials[extra]);
    }

    void Add(in Draw draw, Material material) =>
        (material.Shader.Blending == Blending.Opaque ? solid : seenThrough).Add(draw with { Material = material });
}
