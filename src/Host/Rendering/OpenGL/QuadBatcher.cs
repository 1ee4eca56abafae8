/*
 * Draws the quads gathered in Batch with as few uploads as possible. Callers fill Batch and then
 * call Flush, which uploads all vertices at once, issues the recorded draw calls in order and
 * empties the batch. The index pattern is the same for any content, so the index buffer is rebuilt
 * only to grow.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>Collects the quads of consecutive renderers, so that equal materials share a draw call.</summary>
sealed class QuadBatcher(GraphicsDevice device) : IDisposable
{
    const int IndicesPerQuad = 6;

    readonly VertexArray vertexArray = new(device.Gl,
        new(VertexInput.Position, 3), new(VertexInput.Uv, 2), new(VertexInput.Color, 4));
    int capacity;

    public QuadBatch Batch { get; } = new();

    public void Flush()
    {
        if (Batch.Count > 0)
        {
            if (Batch.Count > capacity) GrowIndexBuffer(Batch.Count * 2);
            vertexArray.SetVertices(Batch.Vertices, BufferUsageARB.StreamDraw);
            var drawCalls = Batch.DrawCalls;
            // A draw call records just its first quad; it ends where the next one begins.
            for (int i = 0; i < drawCalls.Length; i++)
                Draw(drawCalls[i], end: i + 1 < drawCalls.Length ? drawCalls[i + 1].First : Batch.Count);
        }
        Batch.Clear();
    }

    public void Dispose() => vertexArray.Dispose();

    void Draw(QuadBatch.DrawCall drawCall, int end)
    {
        if (drawCall.First == end) return;
        device.Use(drawCall.Material, mainTexture: drawCall.Texture).SetTransform(Matrix4x4.Identity);
        vertexArray.Draw(drawCall.First * IndicesPerQuad, (end - drawCall.First) * IndicesPerQuad);
    }

    void GrowIndexBuffer(int quadCount)
    {
        ReadOnlySpan<int> quadIndices = [0, 1, 2, 0, 2, 3];
        var indices = new int[quadCount * IndicesPerQuad];
        // Index 8 belongs to quad 1, whose vertices start at 4, and is its third: 4 + 2 = 6.
        for (int i = 0; i < indices.Length; i++)
            indices[i] = i / IndicesPerQuad * 4 + quadIndices[i % IndicesPerQuad];
        vertexArray.SetIndices(indices);
        capacity = quadCount;
    }
}
