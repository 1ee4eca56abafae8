/*
 * Supplies a capsule from a scaled size, with X as its diameter and Y as its whole height.
 */
using Jitter2.Collision.Shapes;

namespace Linxi.Host;

public sealed class CapsuleCollider : RoundCollider
{
    private protected override Vector3 SizeAt(Vector3 scale)
    {
        var size = base.SizeAt(scale);
        // Keeps the straight part, Y minus X, from becoming negative; at 0 the capsule is a
        // sphere.
        return size with { Y = Math.Max(size.Y, size.X) };
    }

    private protected override RigidBodyShape MakeShape(Vector3 size) => new Capsule(size.X / 2, size.Y - size.X);
}
