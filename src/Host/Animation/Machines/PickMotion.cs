namespace Linxi.Host;

/// <summary>Plays only the motion nearest to the parameters when the state began: half of two blows is no blow.</summary>
sealed class PickMotion(string[] by, (Vector2 At, Motion Motion)[] parts) : BlendMotion(by, parts)
{
    protected override float Value(Parameter parameter) => parameter.AtStateStart;

    protected override void Share(Vector2 point, Span<float> shares)
    {
        int nearest = 0;
        for (int i = 1; i < Parts.Length; i++)
        {
            if (Vector2.DistanceSquared(Parts[i].At, point) < Vector2.DistanceSquared(Parts[nearest].At, point))
                nearest = i;
        }
        shares[nearest] = 1;
    }
}
