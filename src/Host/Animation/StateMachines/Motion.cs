namespace Linxi.Host;

/// <summary>The content of a state: a clip or a blend tree.</summary>
abstract class Motion
{
    public abstract IEnumerable<ClipMotion> Clips { get; }

    /// <summary>The values of a parameter at which the blend trees below have a motion.</summary>
    public virtual IEnumerable<float> Thresholds(string parameter) => [];

    /// <summary>Adds the clips below, which share the given weight.</summary>
    public abstract void CollectClips(float weight, Parameters parameters, List<(ClipMotion Motion, float Weight)> mix);
}
