using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>Draws all bodies of one mesh and look in one call, each with its own bones, tint, flash and dissolve.</summary>
sealed class CrowdPainter : IDisposable
{
    const string Tint = "_MainColor", Brightness = "_SHLightingScale", Dissolved = "_Amount";

    readonly GraphicsCard card;
    readonly uint buffer, texture;

    // For each body three rows of its own values and three for each bone, as "Shaders/vertex/placement" reads them.
    readonly List<Vector4> rows = [];

    public CrowdPainter(GraphicsCard card)
    {
        this.card = card;
        var gl = card.Gl;
        (buffer, texture) = (gl.GenBuffer(), gl.GenTexture());
        gl.BindBuffer(BufferTargetARB.TextureBuffer, buffer);
        gl.ActiveTexture(TextureUnit.Texture0 + (int)HostTexture.Palette);
        gl.BindTexture(TextureTarget.TextureBuffer, texture);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, buffer);
    }

    /// <summary>Draws the first of the draws and all that are like it, and blanks them.</summary>
    public void DrawKind(Span<Draw> draws, Lighting lighting, float blend)
    {
        var first = draws[0];
        var bounds = first.Bounds;
        int bodies = 0;
        rows.Clear();
        foreach (ref var draw in draws)
        {
            if (draw.Mesh != first.Mesh || draw.Part.Start != first.Part.Start) continue;
            if (!draw.Material!.Matches(first.Material!, except: [Tint, Brightness, Dissolved])) continue;
            AddBody(draw, blend);
            bounds = bounds.With(draw.Bounds);
            draw = default;
            bodies++;
        }
        card.Gl.BindBuffer(BufferTargetARB.TextureBuffer, buffer);
        card.Gl.BufferData<Vector4>(BufferTargetARB.TextureBuffer, CollectionsMarshal.AsSpan(rows), BufferUsageARB.StreamDraw);
        var program = card.Use(first.Material!, skinned: true);
        program.SetBoneCount(first.Renderer.PoseLength);
        program.SetLights(lighting.For(bounds));
        card.Draw(first.Mesh!, first.Part, bodies);
    }

    public void Dispose()
    {
        card.Gl.DeleteTexture(texture);
        card.Gl.DeleteBuffer(buffer);
    }

    void AddBody(in Draw draw, float blend)
    {
        var (body, material) = (draw.Renderer, draw.Material!);
        rows.Add(material.GetVector(Tint));
        var (light, lean) = Atmosphere.Current.SurroundingsOf(draw.Bounds.Center);
        rows.Add(new(light, material.GetFloat(Brightness)));
        rows.Add(new(lean, material.GetFloat(Dissolved)));
        Span<Matrix4x4> pose = stackalloc Matrix4x4[body.PoseLength];
        body.WritePoseBetweenSteps(pose, blend);
        foreach (var bone in pose)
        {
            var columns = Matrix4x4.Transpose(bone);
            rows.AddRange(columns.X, columns.Y, columns.Z);
        }
    }
}
