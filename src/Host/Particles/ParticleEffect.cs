namespace Linxi.Host;

/// <summary>A ".particles" file: a Particles element with Emitter elements, drawn in that order.</summary>
public sealed class ParticleEffect : IAsset<ParticleEffect>
{
    /// <summary>Whether the effect ignores the time scale.</summary>
    public bool RealTime;

    public static string[] Extensions { get; } = [".particles"];
    public static string Folder => "Particles";

    public List<Emitter> Emitters { get; } = [];

    /// <summary>An effect that shows nothing.</summary>
    public static ParticleEffect StandIn(ContentFile file) => new();

    public static ParticleEffect Read(ContentFile file)
    {
        var root = file.ReadXml("Particles");
        var effect = file.Fill(new ParticleEffect(), root);
        foreach (var element in root.Elements())
        {
            if (element.Name != nameof(Emitter))
            {
                file.Report(element, $"expected an {nameof(Emitter)}");
                continue;
            }
            var emitter = file.Fill(new Emitter(), element);
            Graphics.WarmUp(emitter.EffectiveMaterial, mainTexture: emitter.Texture);
            if (emitter is { Duration: > 0, Life.Min: > 0, Frames: { X: >= 1, Y: >= 1 } }) effect.Emitters.Add(emitter);
            else file.Report(element, "expected a duration, a life and frames above 0");
        }
        return effect;
    }
}
