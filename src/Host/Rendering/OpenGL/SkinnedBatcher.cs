/*
 * Draws skinned objects that share mesh, part and material in one instanced call, reading their
 * differences from a buffer texture. DrawInstances gathers the matches of the first item through
 * AddInstance, uploads the palette and draws. It clears matched items in place, so a caller can
 * move on to the next remaining one, but must not start at a cleared item.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>GPU skinning with instancing: one draw call per mesh and material; bones, tint and dissolve per instance.</summary>
sealed class SkinnedBatcher : IDisposable
{
    const string Tint = "_MainColor", Brightness = "_SHLightingScale", Dissolve = "_Amount";

    readonly GraphicsDevice device;
    readonly uint buffer, texture;

    // Holds for each instance three rows of properties and three for each bone, in the layout of "Shaders/vertex/transform".
    readonly List<Vector4> palette = [];

    public SkinnedBatcher(GraphicsDevice device)
    {
        this.device = device;
        var gl = device.Gl;
        buffer = gl.GenBuffer();
        texture = gl.GenTexture();
        gl.BindBuffer(BufferTargetARB.TextureBuffer, buffer);
        gl.ActiveTexture(TextureUnit.Texture0 + (int)EngineTexture.BonePalette);
        gl.BindTexture(TextureTarget.TextureBuffer, texture);
        // Ties the texture to the buffer object, not its contents, so refilling the buffer needs
        // no new binding. This class binds the texture only here, so its unit must stay reserved.
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, buffer);
    }

    /// <summary>Draws the first item together with all that match it, and removes them from the list.</summary>
    public void DrawInstances(Span<DrawItem> items, Lighting lighting, float interpolation)
    {
        var first = items[0];
        var bounds = first.Bounds;
        int instances = 0;
        palette.Clear();
        foreach (ref var item in items)
        {
            // Cleared items have no mesh and drop out here, before their material is read.
            if (item.Mesh != first.Mesh || item.Part.Start != first.Part.Start) continue;
            // The excepted properties may differ, as AddInstance writes them for each instance.
            if (!item.Material!.Matches(first.Material!, except: [Tint, Brightness, Dissolve])) continue;
            AddInstance(item, interpolation);
            bounds = bounds.With(item.Bounds);
            item = default;
            instances++;
        }
        device.Gl.BindBuffer(BufferTargetARB.TextureBuffer, buffer);
        var rows = CollectionsMarshal.AsSpan(palette);
        device.Gl.BufferData<Vector4>(BufferTargetARB.TextureBuffer, rows, BufferUsageARB.StreamDraw);
        bool isLowLod = first.Renderer is SkinnedRenderer body && body.Mesh != first.Mesh;
        var program = device.Use(first.Material!, skinned: true, isLowLod);
        // One count serves all instances, so their poses must be equally long: with 20 bones, each
        // takes 3 + 3 * 20 = 63 rows.
        program.SetBoneCount(first.Renderer.PoseLength);
        // Lights are chosen once for the joint bounds, so all instances share them.
        program.SetLights(lighting.For(bounds));
        device.Draw(first.Mesh!, first.Part, instances);
    }

    public void Dispose()
    {
        device.Gl.DeleteTexture(texture);
        device.Gl.DeleteBuffer(buffer);
    }

    void AddInstance(in DrawItem item, float interpolation)
    {
        var renderer = item.Renderer;
        var material = item.Material!;
        palette.Add(material.GetVector(Tint));
        var (ambient, gradient) = Atmosphere.Current.AmbientAt(item.Bounds.Center);
        palette.Add(new(ambient, material.GetFloat(Brightness)));
        palette.Add(new(gradient, material.GetFloat(Dissolve)));
        Span<Matrix4x4> pose = stackalloc Matrix4x4[renderer.PoseLength];
        renderer.WriteInterpolatedPose(pose, interpolation);
        foreach (var bone in pose)
        {
            // Transposing moves the translation into the W components; the fourth row of an affine
            // bone is constant and is left out.
            var columns = Matrix4x4.Transpose(bone);
            palette.AddRange(columns.X, columns.Y, columns.Z);
        }
    }
}
