using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Linxi.Host;

/// <summary>A capsule with an analytic ray test: most ray hits are on limbs, and the solver's test is iterative.</summary>
sealed class Capsule(float radius, float length) : CapsuleShape(radius, length)
{
    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        Vector3 start = origin, ray = direction;
        float end = Length / 2;

        // First the infinite cylinder; beyond an end of the capsule, the sphere at that end.
        lambda = start.Flat.Length() > Radius ? EnterSphere(start.Flat, ray.Flat) : 0;
        float height = start.Y + ray.Y * lambda;
        var center = Vector3.UnitY * Math.Clamp(height, -end, end);
        if (Math.Abs(height) > end) lambda = EnterSphere(start - center, ray);
        normal = (start + ray * lambda - center) / Radius;
        return lambda > 0;
    }

    /// <summary>The ray parameter at which it enters a sphere round the origin; NaN if it misses.</summary>
    float EnterSphere(Vector3 start, Vector3 ray)
    {
        float a = ray.LengthSquared(), b = -Vector3.Dot(start, ray);
        return (b - MathF.Sqrt(b * b - a * (start.LengthSquared() - Radius * Radius))) / a;
    }
}
