using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>The uniform block of "Shaders/shared/scene": camera, sun and fog.</summary>
sealed class SceneUniforms : IDisposable
{
    readonly GL gl;
    readonly uint uniformBuffer;

    readonly record struct Block(
        Matrix4x4 WorldToClip, Matrix4x4 WorldToShadow,
        Vector4 CameraAndTime, Vector4 SunDirectionAndUpright, Vector4 SunAndBakedRange,
        Vector4 SkyLight, Vector4 GroundLightAndHeight, Vector4 Fog,
        Vector4 PoolAndRadius, Vector4 PoolEdge);

    public SceneUniforms(GL gl)
    {
        this.gl = gl;
        uniformBuffer = gl.GenBuffer();

        // A program's only uniform block has binding point 0 by default.
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, uniformBuffer);
    }

    /// <param name="view">The camera or light.</param>
    /// <param name="upright">-1 flips y for a render target, whose first row is the top of the image; otherwise 1.</param>
    /// <param name="worldToShadow">The matrix from world space to shadow map space.</param>
    public void Set(in View view, float upright, in Matrix4x4 worldToShadow)
    {
        var atmosphere = Atmosphere.Current;
        float fogDensity = view.Camera is { Orthographic: true } ? 0 : atmosphere.FogDensity;
        var block = new Block(
            view.WorldToClip * Matrix4x4.CreateScale(1, upright, 1), worldToShadow,
            new(view.Position, Time.InScene),
            new(Vector3.Normalize(atmosphere.SunDirection), upright),
            new(atmosphere.Sun, atmosphere.BakedRange),
            new(atmosphere.SkyLight, 0),
            new(atmosphere.GroundLight, atmosphere.GroundHeight),
            new(atmosphere.Fog, fogDensity),
            atmosphere.FocusLocation with { W = atmosphere.FocusRange.X }, PoolEdgeOf(atmosphere));
        gl.BindBuffer(BufferTargetARB.UniformBuffer, uniformBuffer);
        gl.BufferData<Block>(BufferTargetARB.UniformBuffer, [block], BufferUsageARB.StreamDraw);
    }

    // The shaders work this out for each pixel, so all that is the same everywhere is done here.
    static Vector4 PoolEdgeOf(Atmosphere atmosphere)
    {
        var range = atmosphere.FocusRange;
        float darkness = range.W * (1 - range.Z) * (1 - atmosphere.FocusLocation.W);
        return new(1 / Math.Max(range.X - range.Y, 0.01f), darkness, 0, 0);
    }

    public void Dispose() => gl.DeleteBuffer(uniformBuffer);
}
