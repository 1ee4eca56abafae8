using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>What all shaders know of the camera, the air and the lights: the block of "Shaders/shared/scene".</summary>
sealed class SceneUniforms : IDisposable
{
    const int MostLights = 4;

    readonly GL gl;
    readonly uint buffer;
    readonly List<(float Weight, Light Light)> candidates = [];

    readonly record struct Block(
        Matrix4x4 WorldToClip, Matrix4x4 WorldToShadow, Matrix4x4 LightPlaces, Matrix4x4 LightColors,
        Vector4 EyeAndTime, Vector4 SunDirectionAndUpright, Vector4 SunAndBakedRange, Vector4 SkyLight, Vector4 GroundLight, Vector4 Fog);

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
        var (places, colors) = ChooseLights(view);
        var block = new Block(
            view.WorldToClip * Matrix4x4.CreateScale(1, upright, 1), worldToShadow, places, colors,
            new(view.Position, Time.InScene), new(Vector3.Normalize(air.SunDirection), upright), new(air.Sun, air.BakedRange),
            new(air.SkyLight, 0), new(air.GroundLight, 0), new(air.Fog, air.FogDensity));
        gl.BindBuffer(BufferTargetARB.UniformBuffer, buffer);
        gl.BufferData<Block>(BufferTargetARB.UniformBuffer, [block], BufferUsageARB.StreamDraw);
    }

    public void Dispose() => gl.DeleteBuffer(buffer);

    (Matrix4x4 Places, Matrix4x4 Colors) ChooseLights(in View view)
    {
        candidates.Clear();
        foreach (var light in Light.Running)
        {
            var place = light.Owner.Position;
            float weight = light.Brightness * light.Range / (light.Range + Vector3.Distance(place, view.Position));
            if (weight > 0 && view.Sees(Box.Around(place, new(2 * light.Range))))
                candidates.Add((weight, light));
        }
        candidates.Sort(static (a, b) => b.Weight.CompareTo(a.Weight));

        // Transposed, so that a shader treats all four lights in one vector.
        Matrix4x4 places = default, colors = default;
        for (int i = 0; i < Math.Min(candidates.Count, MostLights); i++)
        {
            var light = candidates[i].Light;
            places[i] = new(light.Owner.Position, 1 / (light.Range * light.Range));
            colors[i] = light.Color.Vector * light.Color.Vector * light.Brightness;
        }
        return (Matrix4x4.Transpose(places), colors);
    }
}
