/*
 * Turns the quads gathered in Batch into draw calls. Renderers fill Batch, and Flush uploads all
 * vertices at once, draws each run with its material and texture, and empties the batch. Whoever
 * draws something else in between must flush first, or the quads would appear out of order. The
 * indices follow one fixed pattern, so they are rebuilt only when a batch outgrows them.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>Collects the quads of neighbouring renderers, and draws them with as few calls as their looks allow.</summary>
sealed class QuadPainter(GraphicsCard card) : IDisposable
{
    const int IndicesPerQuad = 6;

    readonly VertexArray array = new(card.Gl, (VertexInput.Position, 3), (VertexInput.Uv, 2), (VertexInput.Color, 4));
    int capacity;

    public QuadBatch Batch { get; } = new();

    public void Flush()
    {
        if (Batch.Count > 0)
        {
            // Doubling leaves room to spare: 100 quads make indices for 200, so slow growth
            // doesn't rebuild them at each flush.
            if (Batch.Count > capacity) Grow(Batch.Count * 2);
            array.SetVertices(Batch.Vertices, BufferUsageARB.StreamDraw);
            var runs = Batch.Runs;
            // A run knows only its first quad; it ends where the next begins, or at the end of the
            // batch.
            for (int i = 0; i < runs.Length; i++)
                Draw(runs[i], end: i + 1 < runs.Length ? runs[i + 1].First : Batch.Count);
        }
        Batch.Clear();
    }

    public void Dispose() => array.Dispose();

    void Draw(QuadBatch.Run run, int end)
    {
        if (run.First == end) return;
        card.Use(run.Material, mainTexture: run.Texture).SetObject(Matrix4x4.Identity);
        array.Draw(run.First * IndicesPerQuad, (end - run.First) * IndicesPerQuad);
    }

    void Grow(int quads)
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        var indices = new int[quads * IndicesPerQuad];
        // Each quad has 4 vertices and two triangles: quad 1 gets 4, 5, 6 and 4, 6, 7.
        for (int i = 0; i < indices.Length; i++)
            indices[i] = i / IndicesPerQuad * 4 + corners[i % IndicesPerQuad];
        array.SetIndices(indices);
        capacity = quads;
    }
}
