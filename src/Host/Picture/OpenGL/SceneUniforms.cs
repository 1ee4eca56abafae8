using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>What all shaders know of the camera and the air: the block of "Shaders/shared/scene".</summary>
sealed class SceneUniforms : IDisposable
{
    readonly GL gl;
    readonly uint buffer;

    readonly record struct Block(
        Matrix4x4 WorldToClip, Matrix4x4 WorldToShadow,
        Vector4 EyeAndTime, Vector4 SunDirectionAndUpright, Vector4 SunAndBakedRange,
        Vector4 SkyLight, Vector4 GroundLightAndHeight, Vector4 Fog);

    public SceneUniforms(GL gl)
    {
        this.gl = gl;
        buffer = gl.GenBuffer();

        // A program's only block is bound to point 0 without being told.
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, buffer);
    }

    /// <summary>Upright is -1 for a target, whose first row must be the picture's top, and otherwise 1.</summary>
    public void Set(in View view, float upright, in Matrix4x4 worldToShadow)
    {
        var air = Atmosphere.Current;
        float fogDensity = view.Camera is { Orthographic: true } ? 0 : air.FogDensity;
        var block = new Block(
            view.WorldToClip * Matrix4x4.CreateScale(1, upright, 1), worldToShadow,
            new(view.Position, Time.InScene), new(Vector3.Normalize(air.SunDirection), upright), new(air.Sun, air.BakedRange),
            new(air.SkyLight, 0), new(air.GroundLight, air.GroundHeight), new(air.Fog, fogDensity));
        gl.BindBuffer(BufferTargetARB.UniformBuffer, buffer);
        gl.BufferData<Block>(BufferTargetARB.UniformBuffer, [block], BufferUsageARB.StreamDraw);
    }

    public void Dispose() => gl.DeleteBuffer(buffer);
}
