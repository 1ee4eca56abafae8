/*
 * Builds the solver's cylinder from the scaled size: Y is its height, half of X its radius.
 */
using Jitter2.Collision.Shapes;

namespace Linxi.Host;

public sealed class CylinderCollider : RoundCollider
{
    private protected override RigidBodyShape MakeShape(Vector3 size) => new CylinderShape(size.Y, size.X / 2);
}
