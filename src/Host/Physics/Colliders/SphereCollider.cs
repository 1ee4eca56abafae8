/*
 * Stays round under uneven scale by following the largest axis: radius 0.5 at scale (1, 2, 3)
 * gives diameter 3.
 */
using Jitter2.Collision.Shapes;

namespace Linxi.Host;

public sealed class SphereCollider : ConvexCollider
{
    public float Radius = 0.5f;

    private protected override Vector3 SizeAt(Vector3 scale) => new(2 * Radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z)));

    private protected override RigidBodyShape MakeShape(Vector3 size) => new SphereShape(size.X / 2);
}
