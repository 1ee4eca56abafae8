namespace Linxi.Host;

/// <summary>Turns the particles of a cloud into quads, as one camera sees them.</summary>
static class ParticleQuads
{
    // Particles fade out between these distances from the eye, in their own sizes, rather than fill the picture.
    const float GoneWithin = 0.35f, WholeFrom = 1;

    public static void Fill(QuadBatch batch, ParticleCloud cloud, SceneObject source, Color tint, in View view)
    {
        if (cloud.Particles.IsEmpty) return;
        var emitter = cloud.Emitter;
        var light = EffectLook.LightAt(cloud.Bounds.Center, emitter.Lit) * tint;
        batch.Use(emitter.Look, emitter.Texture);
        foreach (ref readonly var particle in cloud.Particles)
        {
            float share = particle.Age / particle.Life;
            var place = emitter.Local ? source.ToWorld(particle.Position) : particle.Position;
            var velocity = emitter.Local ? Vector3.TransformNormal(particle.Velocity, source.WorldMatrix) : particle.Velocity;
            var toEye = view.Position - place;

            float width = particle.Size * (emitter.SizeOverLife?.Evaluate(share) ?? 1);
            float height = width * emitter.Aspect + velocity.Length() * emitter.Stretch;
            var (right, up) = Axes(emitter.Facing, particle.Angle, velocity, toEye, source, view);
            place += up * (height * emitter.Lift) + toEye.Normalized * emitter.Nearer;

            var color = emitter.Color.Evaluate(share) * light * new Color(particle.Shade, particle.Shade, particle.Shade);
            if (emitter.Facing == ParticleFacing.Camera)
                color.A *= Math.Clamp((toEye.Length() / width - GoneWithin) / (WholeFrom - GoneWithin), 0, 1);
            var corner = FrameCorner(emitter, particle, share);
            if (color.A > 0)
                batch.Add(place, right * width / 2, up * height / 2, color, corner, corner + Vector2.One / emitter.Frames);
        }
    }

    static (Vector3 Right, Vector3 Up) Axes(
        ParticleFacing facing, float angle, Vector3 velocity, Vector3 toEye, SceneObject source, in View view)
    {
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

    static Vector2 FrameCorner(Emitter emitter, in Particle particle, float share)
    {
        int columns = (int)emitter.Frames.X, frames = columns * (int)emitter.Frames.Y;
        int frame = emitter.FramePlay switch
        {
            FramePlay.Life => (int)(share * frames),
            FramePlay.Random => (int)(particle.Luck * frames),
            _ => (int)(particle.Luck * frames + particle.Age * emitter.FrameRate),
        } % frames;
        return new Vector2(frame % columns, frame / columns) / emitter.Frames;
    }
}
