using System.Runtime.InteropServices;

namespace Linxi.Host;

public readonly record struct QuadVertex(Vector3 Position, Vector2 Uv, Color Color);

/// <summary>Textured quads in drawing order. Neighbours with the same material and texture share a draw call.</summary>
public sealed class QuadBatch
{
    static Material? alpha, additive;
    readonly List<QuadVertex> vertices = [];
    readonly List<DrawCall> drawCalls = [];

    /// <summary>A draw call for the quads from First up to the next call's.</summary>
    internal readonly record struct DrawCall(Material Material, Texture? Texture, int First);

    public static Material Alpha => alpha ??= new(Shader.Find("unlit/alpha"));
    public static Material Additive => additive ??= new(Shader.Find("unlit/additive"));

    /// <summary>The vertices, four for each quad.</summary>
    public ReadOnlySpan<QuadVertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public int Count => vertices.Count / 4;

    internal ReadOnlySpan<DrawCall> DrawCalls => CollectionsMarshal.AsSpan(drawCalls);

    /// <summary>Sets the material of the quads that follow. A texture overrides the material's main one.</summary>
    public void Use(Material? material, Texture? texture = null)
    {
        material ??= Alpha;
        if (drawCalls.Count == 0 || drawCalls[^1].Material != material || drawCalls[^1].Texture != texture)
            drawCalls.Add(new(material, texture, Count));
    }

    /// <summary>Adds a quad by its vertices, in order around it with either winding.</summary>
    public void Add(in QuadVertex a, in QuadVertex b, in QuadVertex c, in QuadVertex d) =>
        vertices.AddRange<QuadVertex>(a, b, c, d);

    /// <summary>Adds a quad by its centre. Right and up are half its width and height.</summary>
    public void Add(Vector3 center, Vector3 right, Vector3 up, Color color) =>
        Add(center, right, up, color, Vector2.Zero, Vector2.One);

    public void Add(Vector3 center, Vector3 right, Vector3 up, Color color, Vector2 topLeft, Vector2 bottomRight) => Add(
        new QuadVertex(center - right + up, topLeft, color),
        new QuadVertex(center + right + up, new(bottomRight.X, topLeft.Y), color),
        new QuadVertex(center + right - up, bottomRight, color),
        new QuadVertex(center - right - up, new(topLeft.X, bottomRight.Y), color));

    internal void Transform(int firstQuad, in Matrix4x4 matrix)
    {
        foreach (ref var vertex in CollectionsMarshal.AsSpan(vertices)[(firstQuad * 4)..])
            vertex = vertex with { Position = Vector3.Transform(vertex.Position, matrix) };
    }

    public void Clear()
    {
        vertices.Clear();
        drawCalls.Clear();
    }
}
