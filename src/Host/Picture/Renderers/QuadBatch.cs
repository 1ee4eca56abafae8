using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>A corner of a quad.</summary>
public readonly record struct QuadVertex(Vector3 Position, Vector2 Uv, Color Color);

/// <summary>Textured, coloured quads, drawn in the order added; neighbours of the same look share one call.</summary>
public sealed class QuadBatch
{
    static Material? alpha, additive;
    readonly List<QuadVertex> vertices = [];
    readonly List<Run> runs = [];

    /// <summary>The quads from First on, up to the next run's.</summary>
    internal readonly record struct Run(Material Material, Texture? Texture, int First);

    public static Material Alpha => alpha ??= new(Shader.Find("unlit/alpha"));
    public static Material Additive => additive ??= new(Shader.Find("unlit/additive"));

    /// <summary>Four for each quad.</summary>
    public ReadOnlySpan<QuadVertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public int Count => vertices.Count / 4;

    internal ReadOnlySpan<Run> Runs => CollectionsMarshal.AsSpan(runs);

    /// <summary>The look of the quads that follow. A texture takes the place of the material's main one.</summary>
    public void Use(Material? material, Texture? texture = null)
    {
        material ??= Alpha;
        if (runs.Count == 0 || runs[^1].Material != material || runs[^1].Texture != texture)
            runs.Add(new(material, texture, Count));
    }

    /// <summary>The corners in turn, either way round.</summary>
    public void Add(in QuadVertex a, in QuadVertex b, in QuadVertex c, in QuadVertex d) =>
        vertices.AddRange<QuadVertex>(a, b, c, d);

    /// <summary>A quad that reaches from its centre to either side by right and up, and shows the whole texture.</summary>
    public void Add(Vector3 center, Vector3 right, Vector3 up, Color color) =>
        Add(center, right, up, color, Vector2.Zero, Vector2.One);

    public void Add(Vector3 center, Vector3 right, Vector3 up, Color color, Vector2 topLeft, Vector2 bottomRight) => Add(
        new QuadVertex(center - right + up, topLeft, color),
        new QuadVertex(center + right + up, new(bottomRight.X, topLeft.Y), color),
        new QuadVertex(center + right - up, bottomRight, color),
        new QuadVertex(center - right - up, new(topLeft.X, bottomRight.Y), color));

    internal void Move(int firstQuad, in Matrix4x4 by)
    {
        foreach (ref var vertex in CollectionsMarshal.AsSpan(vertices)[(firstQuad * 4)..])
            vertex = vertex with { Position = Vector3.Transform(vertex.Position, by) };
    }

    public void Clear()
    {
        vertices.Clear();
        runs.Clear();
    }
}
