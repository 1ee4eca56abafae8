namespace Linxi.Host;

/// <summary>Plays a single child: the one nearest to the parameters' values when the state began.</summary>
sealed class NearestMotion(string[] axes, (Vector2 Position, Motion Motion)[] children) : BlendTree(axes, children)
{
    protected override float Value(Parameter parameter) => parameter.AtStateStart;

    protected override void ComputeWeights(Vector2 position, Span<float> weights)
    {
        int nearest = 0;
        for (int i = 1; i < Children.Length; i++)
            if (Distance(i) < Distance(nearest)) nearest = i;
        weights[nearest] = 1;

        float Distance(int child) => Vector2.DistanceSquared(Children[child].Position, position);
    }
}
