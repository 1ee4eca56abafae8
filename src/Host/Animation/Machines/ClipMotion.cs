namespace Linxi.Host;

/// <summary>An operation that a clip calls when it passes a moment, given in seconds of the clip.</summary>
public sealed record ClipEvent(float At, string Call, object? Argument);

/// <summary>A clip as a state uses it, with its events and the curves that it feeds to parameters.</summary>
sealed class ClipMotion(AnimationClip clip) : Motion
{
    public AnimationClip Clip => clip;
    public float Speed { get; init; } = 1;

    /// <summary>Keeps its own time in a blend, while the others go in step: standing among the gaits.</summary>
    public bool Free { get; init; }

    public ClipEvent[] Events { get; init; } = [];
    public Dictionary<string, Curve> Curves { get; init; } = [];
    public float PassesPerSecond => Speed / Math.Max(clip.Length, 1e-3f);

    public override IEnumerable<ClipMotion> Clips => [this];

    public override void Weigh(float weight, Parameters parameters, List<(ClipMotion Motion, float Weight)> mix) =>
        mix.Add((this, weight));
}
