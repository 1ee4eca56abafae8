namespace Linxi.Game;

/// <summary>One way for a camera to accompany a bullet.</summary>
public sealed class BulletFlight : Component, IValidatable
{
    /// <summary>The camera's positions in the bullet's space, evenly spread over the flight.</summary>
    public Vector3[] path = [];

    string? IValidatable.ValidationError => path.Length < 2 ? "a path of two places or more" : null;

    /// <summary>The camera's position at a fraction of the flight, on a smooth curve through the path.</summary>
    public Vector3 At(float progress)
    {
        float place = Math.Clamp(progress, 0, 1) * (path.Length - 1);
        int first = Math.Min((int)place, path.Length - 2);
        Vector3 Near(int index) => path[Math.Clamp(index, 0, path.Length - 1)];
        var (from, to) = (path[first], path[first + 1]);
        var (leaving, arriving) = ((to - Near(first - 1)) / 2, (Near(first + 2) - from) / 2);
        float t = place - first, left = 1 - t;
        return from * ((1 + 2 * t) * left * left) + leaving * (t * left * left)
            + to * (t * t * (3 - 2 * t)) - arriving * (t * t * left);
    }
}
