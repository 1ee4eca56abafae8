namespace Linxi.Host;

/// <summary>An animation event: a message sent when the clip's time passes At.</summary>
public sealed record ClipEvent(float At, string Call, object? Argument);

/// <summary>A clip as a state plays it, with its events and the curves that drive parameters.</summary>
sealed class ClipMotion(AnimationClip clip) : Motion
{
    public AnimationClip Clip => clip;
    public float Speed { get; init; } = 1;

    /// <summary>
    /// Whether the clip keeps its own time instead of being synchronized with the other clips of
    /// its blend tree, as for an idle among gaits.
    /// </summary>
    public bool Free { get; init; }

    public ClipEvent[] Events { get; init; } = [];
    public Dictionary<string, Curve> Curves { get; init; } = [];
    public float CyclesPerSecond => Speed / Math.Max(clip.Length, 1e-3f);

    public override IEnumerable<ClipMotion> Clips => [this];

    public override void CollectClips(float weight, Parameters parameters, List<(ClipMotion Motion, float Weight)> mix) =>
        mix.Add((this, weight));
}
