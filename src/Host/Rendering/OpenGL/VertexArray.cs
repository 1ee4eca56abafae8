/*
 * Owns a vertex array object with its vertex and index buffers, and draws indexed triangles from
 * them. The constructor fixes the layout; SetVertices and SetIndices each replace a whole buffer
 * and must both have run before Draw. Vertex data has to follow the layout exactly, since its type
 * isn't checked against it.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>The attribute locations of the vertex shaders.</summary>
enum VertexInput : uint { Position, Normal, Uv, LightMapUv, Color, Bones, Weights }

/// <summary>
/// The storage of a vertex shader's input in a vertex buffer. Integers are normalized, except for bone indices.
/// </summary>
readonly record struct VertexAttribute(VertexInput Input, int Count, VertexAttribPointerType Type = VertexAttribPointerType.Float)
{
    /// <summary>
    /// In bytes. Int2101010Rev packs all its components into 4, whatever the count; three floats
    /// take 12.
    /// </summary>
    public int Size => Type switch
    {
        VertexAttribPointerType.Int2101010Rev => sizeof(uint),
        VertexAttribPointerType.UnsignedByte => Count,
        VertexAttribPointerType.UnsignedShort or VertexAttribPointerType.HalfFloat => Count * sizeof(ushort),
        _ => Count * sizeof(float),
    };
}

/// <summary>A buffer of interleaved vertices, and its index buffer.</summary>
unsafe class VertexArray : GpuResource
{
    readonly GL gl;
    readonly uint array, vertexBuffer, indexBuffer;
    uint separateBuffer;

    public VertexArray(GL gl, params ReadOnlySpan<VertexAttribute> layout)
    {
        this.gl = gl;
        array = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        // Each pointer needs the full stride, hence two passes. Float inputs of 3, 2 and 4
        // components give a stride of 36 and offsets 0, 12 and 20.
        int stride = 0, offset = 0;
        foreach (var attribute in layout)
            stride += attribute.Size;
        foreach (var attribute in layout)
        {
            var (input, count, type) = attribute;
            gl.EnableVertexAttribArray((uint)input);
            // Normalizing turns a byte of 255 into 1, whereas a bone index must keep its value.
            gl.VertexAttribPointer((uint)input, count, type, input != VertexInput.Bones, (uint)stride, (void*)offset);
            offset += attribute.Size;
        }
    }

    /// <summary>
    /// Needs no bound array: the attribute pointers refer to the buffer object and survive new
    /// contents.
    /// </summary>
    public void SetVertices<T>(ReadOnlySpan<T> vertices, BufferUsageARB usage) where T : unmanaged
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, usage);
    }

    /// <summary>Feeds one input from a buffer of its own, in place of the interleaved one.</summary>
    public void SetSeparately(VertexInput input, ReadOnlySpan<Vector4> values)
    {
        gl.BindVertexArray(array);
        if (separateBuffer == 0) separateBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, separateBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, values, BufferUsageARB.StreamDraw);
        // Captures the buffer bound above for this input alone. There is one such buffer, so a
        // second input would overwrite the first one's values.
        gl.VertexAttribPointer((uint)input, 4, VertexAttribPointerType.Float, false, 0, null);
    }

    public void SetIndices(ReadOnlySpan<int> indices)
    {
        // The index buffer binding belongs to the array; without this, the upload would reach
        // another array's indices.
        gl.BindVertexArray(array);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    public void Draw(int start, int count, int instances = 1)
    {
        gl.BindVertexArray(array);
        // OpenGL wants bytes: a start of 6 becomes 24.
        void* offset = (void*)(start * sizeof(int));
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, offset, (uint)instances);
    }

    protected override void Free()
    {
        gl.DeleteVertexArray(array);
        // OpenGL ignores a zero name, so separateBuffer may never have been created.
        gl.DeleteBuffers([vertexBuffer, indexBuffer, separateBuffer]);
    }
}
