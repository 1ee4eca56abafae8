namespace Linxi.Host;

/// <summary>What a state plays: a clip, or several motions weighed by parameters.</summary>
abstract class Motion
{
    public abstract IEnumerable<ClipMotion> Clips { get; }

    /// <summary>The values of a parameter at which the blends below have a motion.</summary>
    public virtual IEnumerable<float> Stops(string parameter) => [];

    /// <summary>Shares a weight out among the clips below.</summary>
    public abstract void Weigh(float weight, Parameters parameters, List<(ClipMotion Motion, float Weight)> mix);
}
