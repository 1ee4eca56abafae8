/*
 * Turns a cloud's particles into textured quads, leaving out those that are fully transparent.
 * Fill lights the cloud as a whole, then derives each particle's size and colour from its age;
 * Axes orients the quad and FrameUv picks its part of the flipbook. The cloud is only read, so it
 * can be drawn for several views.
 */
namespace Linxi.Host;

/// <summary>Builds the camera-facing quads of a particle cloud.</summary>
static class ParticleQuads
{
    // Near fade: particles fade out between these camera distances, in their own sizes, rather than fill the screen.
    const float FadeEnd = 0.55f, FadeStart = 1;

    public static void Fill(QuadBatch batch, ParticleCloud cloud, SceneObject source, Color tint, in View view)
    {
        if (cloud.Particles.IsEmpty) return;
        var emitter = cloud.Emitter;
        // One light sample at the centre serves the whole cloud.
        var light = EffectMaterials.LightAt(cloud.Bounds.Center, emitter.Lit) * tint;
        batch.Use(emitter.EffectiveMaterial, emitter.Texture);
        foreach (ref readonly var particle in cloud.Particles)
        {
            float age = particle.Age / particle.Life;
            var position = emitter.Local ? source.ToWorld(particle.Position) : particle.Position;
            var velocity = emitter.Local ? Vector3.TransformNormal(particle.Velocity, source.WorldMatrix) : particle.Velocity;
            var toEye = view.Position - position;

            float width = particle.Size * (emitter.SizeOverLife?.Evaluate(age) ?? 1);
            // A width of 0.1, an aspect of 1, a speed of 10 and a stretch of 0.05 give 0.1 + 0.5 =
            // 0.6.
            float height = width * emitter.Aspect + velocity.Length() * emitter.Stretch;
            var (right, up) = Axes(emitter.Facing, particle.Angle, velocity, toEye, source, view);
            position += up * (height * emitter.Lift) + toEye.Normalized * emitter.Nearer;

            var color = emitter.Color.Evaluate(age) * light * new Color(particle.Shade, particle.Shade, particle.Shade);
            // A width of 2 keeps its full alpha from 2 units away, has half of it at 1.55 and none
            // at 1.1.
            if (emitter.Facing == ParticleFacing.Camera)
                color.A *= Math.Clamp((toEye.Length() / width - FadeEnd) / (FadeStart - FadeEnd), 0, 1);
            var uv = FrameUv(emitter, particle, age);
            if (color.A > 0)
                batch.Add(position, right * width / 2, up * height / 2, color, uv, uv + Vector2.One / emitter.Frames);
        }
    }

    static (Vector3 Right, Vector3 Up) Axes(
        ParticleFacing facing, float angle, Vector3 velocity, Vector3 toEye, SceneObject source, in View view)
    {
        // The quad turns about its flight axis to face the eye, so the particle's angle has no
        // effect here.
        if (facing == ParticleFacing.Velocity) return (Vector3.Cross(toEye, velocity).Normalized, velocity.Normalized);
        var (right, up) = facing switch
        {
            ParticleFacing.Ground => (Vector3.UnitX, Vector3.UnitZ),
            ParticleFacing.Object => (source.Right, source.Up),
            _ => (view.Right, view.Up),
        };
        var (sin, cos) = MathF.SinCos(angle * Geometry.ToRadians);
        return (right * cos + up * sin, up * cos - right * sin);
    }

    static Vector2 FrameUv(Emitter emitter, in Particle particle, float age)
    {
        int columns = (int)emitter.Frames.X, frames = columns * (int)emitter.Frames.Y;
        // With 4 by 2 frames, an age of 0.7 gives frame 5: column 1, row 1, uv (0.25, 0.5). The
        // remainder wraps Loop around and keeps a random number of 1 in range.
        int frame = emitter.FramePlay switch
        {
            FramePlay.Life => (int)(age * frames),
            FramePlay.Random => (int)(particle.Random * frames),
            _ => (int)(particle.Random * frames + particle.Age * emitter.FrameRate),
        } % frames;
        return new Vector2(frame % columns, frame / columns) / emitter.Frames;
    }
}
