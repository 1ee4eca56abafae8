using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>
/// Merges draw calls. Sprites and labels alternate throughout a screen, so an element joins an earlier batch with the same
/// texture, unless it overlaps anything drawn since.
/// </summary>
sealed class UIBatcher
{
    readonly List<Batch> batches = [];
    readonly List<QuadVertex> element = [];
    (Texture? Texture, Material? Material) state;
    Rect elementBounds = Rect.Empty;
    int batchCount;
    bool canReorder;

    sealed class Batch
    {
        public readonly List<QuadVertex> Vertices = [];
        public readonly List<Rect> ElementBounds = [];
        public (Texture? Texture, Material? Material) State;

        public bool Overlaps(Rect bounds)
        {
            foreach (var other in CollectionsMarshal.AsSpan(ElementBounds))
                if (other.Overlaps(bounds)) return true;
            return false;
        }
    }

    public void Begin(bool canReorder)
    {
        this.canReorder = canReorder;
        batchCount = 0;
    }

    public void Use(Texture? texture, Material? material)
    {
        if (state == (texture, material)) return;
        EndElement();
        state = (texture, material);
    }

    public void Add(ReadOnlySpan<QuadVertex> quad)
    {
        element.AddRange(quad);
        foreach (ref readonly var vertex in quad)
            elementBounds = elementBounds.Including(vertex.Position.AsVector2());
    }

    public void EndElement()
    {
        if (element.Count == 0) return;
        var batch = FindMergeable() ?? NewBatch();
        batch.Vertices.AddRange(CollectionsMarshal.AsSpan(element));
        batch.ElementBounds.Add(elementBounds);
        element.Clear();
        elementBounds = Rect.Empty;
    }

    public void Flush(QuadBatch output, in Matrix4x4 toWorld)
    {
        foreach (var batch in CollectionsMarshal.AsSpan(batches)[..batchCount])
        {
            output.Use(batch.State.Material, batch.State.Texture);
            var vertices = CollectionsMarshal.AsSpan(batch.Vertices);
            foreach (ref var vertex in vertices)
                vertex = vertex with { Position = Vector3.Transform(vertex.Position, toWorld) };
            for (int i = 0; i < vertices.Length; i += 4)
                output.Add(vertices[i], vertices[i + 1], vertices[i + 2], vertices[i + 3]);
        }
    }

    Batch? FindMergeable()
    {
        for (int i = batchCount - 1; i >= 0; i--)
        {
            if (batches[i].State == state) return batches[i];
            if (!canReorder || batches[i].Overlaps(elementBounds)) break;
        }
        return null;
    }

    Batch NewBatch()
    {
        if (batchCount == batches.Count) batches.Add(new Batch());
        var batch = batches[batchCount++];
        batch.State = state;
        batch.Vertices.Clear();
        batch.ElementBounds.Clear();
        return batch;
    }
}
