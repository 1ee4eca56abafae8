/*
 * Carries a body over the graph of the ZombiePath on its own object. Started puts the body on the
 * start node, SetOff asks for a route, and Step follows it edge by edge. When an edge has no next
 * one, SetOff asks for the way to the opposite end.
 */
namespace Linxi.Game;

/// <summary>Walks a body back and forth along the path on its object, over ground and walls, as a boss does.</summary>
public sealed class PathWalker : Component
{
    const float Speed = 7, Turn = 0.15f;

    public SceneObject body;

    /// <summary>
    /// The target of the next SetOff, which flips it after use: first Dest, then Start, and so on.
    /// </summary>
    PointKind goal = PointKind.Dest;
    float walked;

    ZombiePath path => field ??= Owner.Require<ZombiePath>();

    protected override void Started()
    {
        path.currentPathNode = path.GetStartPosition((int)PointKind.Start);
        body.Position = path.currentPathNode!.position;
        body.Get<Animator>()?.SetFloat("Speed", Speed / body.LocalScale.Y);
        SetOff();
    }

    protected override void Step()
    {
        if (path.currentConnection is not { } edge) return;
        // Capped at the edge's length, so the fraction given to the curve ends at exactly 1.
        walked = Math.Min(walked + Speed * Time.Delta, edge.realDistance);
        path.curve.Evaluate(walked / edge.realDistance, out var position, out var normal);
        Face(position - body.Position, normal);
        body.Position = position;
        if (walked < edge.realDistance) return;
        path.currentPathNode = edge.to;
        path.currentConnection = edge.next;
        if (edge.next == null) SetOff();
        else BeginEdge();
    }

    void SetOff()
    {
        if (path.RePath((int)goal, isType: true)) BeginEdge();
        goal = goal == PointKind.Dest ? PointKind.Start : PointKind.Dest;
    }

    void BeginEdge()
    {
        walked = 0;
        path.CalculateNormalAndPosition();
    }

    void Face(Vector3 direction, Vector3 normal)
    {
        if (ZombieBoss.Facing(direction, normal) is { } rotation) body.Rotation = AbsTween.SLerp(body.Rotation, rotation, Turn);
    }
}
