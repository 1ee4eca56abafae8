using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Linxi.Host;

/// <summary>Most rays that hit anything hit a limb, so a capsule solves for them where the solver would search.</summary>
sealed class Capsule(float radius, float length) : CapsuleShape(radius, length)
{
    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        Vector3 start = origin, way = direction;
        float end = Length / 2;

        // It meets the endless tube first; beyond an end of the capsule, only the ball at that end is left.
        lambda = start.Flat.Length() > Radius ? Entry(start.Flat, way.Flat) : 0;
        float height = start.Y + way.Y * lambda;
        var core = Vector3.UnitY * Math.Clamp(height, -end, end);
        if (Math.Abs(height) > end) lambda = Entry(start - core, way);
        normal = (start + way * lambda - core) / Radius;
        return lambda > 0;
    }

    /// <summary>Where a ray enters the ball round the origin; no number when it passes by.</summary>
    float Entry(Vector3 start, Vector3 way)
    {
        float squared = way.LengthSquared(), approach = -Vector3.Dot(start, way);
        return (approach - MathF.Sqrt(approach * approach - squared * (start.LengthSquared() - Radius * Radius))) / squared;
    }
}
