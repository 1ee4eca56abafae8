/*
 * Supplies a box whose edges scale separately: size (1, 2, 1) at scale (2, 1, 1) gives (2, 2, 1).
 */
using Jitter2.Collision.Shapes;

namespace Linxi.Host;

public sealed class BoxCollider : ConvexCollider
{
    public Vector3 Size = Vector3.One;

    private protected override Vector3 SizeAt(Vector3 scale) => Size * scale;

    private protected override RigidBodyShape MakeShape(Vector3 size) => new BoxShape(size);
}
