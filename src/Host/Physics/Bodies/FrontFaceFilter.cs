using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Linxi.Host;

/// <summary>
/// Makes the level's triangles push bodies out at the front. The solver alone takes the shorter way, which for a thin body
/// that is half way through leads into the ground.
/// </summary>
sealed class FrontFaceFilter : INarrowPhaseFilter
{
    // Contacts at the edges of a triangle point sideways and stay as they are.
    const float MaxCosine = -0.7f;

    readonly TriangleEdgeCollisionFilter edges = new();

    public bool Filter(RigidBodyShape shapeA, RigidBodyShape shapeB,
        ref JVector pointA, ref JVector pointB, ref JVector normal, ref float penetration)
    {
        if (shapeA is TriangleShape a) PushToFront(a, shapeB, ref pointA, ref pointB, ref normal, side: 1);
        else if (shapeB is TriangleShape b) PushToFront(b, shapeA, ref pointB, ref pointA, ref normal, side: -1);
        return edges.Filter(shapeA, shapeB, ref pointA, ref pointB, ref normal, ref penetration);
    }

    /// <param name="side">The direction of the contact's normal: 1 if it points away from the triangle, -1 if towards it.</param>
    static void PushToFront(TriangleShape triangle, RigidBodyShape other,
        ref JVector onTriangle, ref JVector onOther, ref JVector normal, int side)
    {
        var body = other.RigidBody!;
        triangle.GetWorldVertices(out var a, out var b, out var c);
        var front = JVector.Normalize((b - a) % (c - a));
        bool cameFromBehind = JVector.Dot(body.Velocity, front) > 0;
        if (cameFromBehind || JVector.Dot(normal, front) * side > MaxCosine) return;

        other.SupportMap(JVector.ConjugatedTransform(-front, body.Orientation), out var deepest);
        onOther = onTriangle + JVector.Dot(JVector.Transform(deepest, body.Orientation) + body.Position - a, front) * front;
        normal = side * front;
    }
}
