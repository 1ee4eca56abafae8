/*
 * Spreads a weight over child motions by parameter values, recursing through nested trees until
 * clips land in the mix. CollectClips reads the point through Value, lets ComputeWeights rate the
 * children and normalizes the result; a subclass can replace those two steps.
 */
namespace Linxi.Host;

/// <summary>Blends motions that are placed along one float parameter, or in the plane of two.</summary>
class BlendTree(string[] axes, (Vector2 Position, Motion Motion)[] children) : Motion
{
    protected (Vector2 Position, Motion Motion)[] Children => children;

    public override IEnumerable<ClipMotion> Clips => children.SelectMany(child => child.Motion.Clips);

    public override IEnumerable<float> Thresholds(string parameter) => children.SelectMany(child =>
        Array.IndexOf(axes, parameter) is >= 0 and var axis ? [child.Position[axis]] : child.Motion.Thresholds(parameter));

    public override void CollectClips(float weight, Parameters parameters, List<(ClipMotion Motion, float Weight)> mix)
    {
        var position = new Vector2(Value(parameters[axes[0]]), axes.Length > 1 ? Value(parameters[axes[1]]) : 0);
        Span<float> weights = stackalloc float[children.Length];
        ComputeWeights(position, weights);
        float sum = 0;
        foreach (float childWeight in weights)
            sum += childWeight;
        // Dividing by the sum makes the children share exactly the weight passed in. Here the
        // nearest child rates at least 0.5, so the sum isn't zero.
        for (int i = 0; i < children.Length; i++)
            if (weights[i] > 0) children[i].Motion.CollectClips(weight * weights[i] / sum, parameters, mix);
    }

    protected virtual float Value(Parameter parameter) => parameter.Smoothed;

    // Gradient band interpolation. With one parameter it is linear interpolation between the two neighbours.
    protected virtual void ComputeWeights(Vector2 position, Span<float> weights)
    {
        for (int i = 0; i < children.Length; i++)
        {
            weights[i] = 1;
            foreach (var other in children)
            {
                var band = other.Position - children[i].Position;
                // Skips the child itself and any other at the same place, where the division would
                // be by zero.
                if (band == Vector2.Zero) continue;
                float fade = Vector2.Dot(position - children[i].Position, band) / band.LengthSquared();
                // Keeps the minimum over all bands: children at 0, 2 and 6 get 0, 0.75 and 0.25
                // for the value 3.
                weights[i] = Math.Clamp(1 - fade, 0, weights[i]);
            }
        }
    }
}
