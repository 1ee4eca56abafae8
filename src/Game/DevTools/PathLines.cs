namespace Linxi.Game;

/// <summary>
/// Draws all paths of the scene on top of it: their edges, blocked ones red and jumps blue, and the curve of whoever walks there.
/// </summary>
public sealed class PathLines : QuadRenderer
{
    const float HalfWidth = 0.0012f, PointSize = 0.006f, ArrowAt = 0.85f;
    const int CurveSteps = 16;

    // Everything is drawn on a plane this far before the camera, and cut off this near to it.
    const float Plane = 1, Near = 0.1f;

    static readonly Color EdgeColor = new(1, 0.75f, 0.2f, 0.8f), CurveColor = new(0.3f, 1, 0.4f);
    static readonly Color BlockedColor = new(1, 0.2f, 0.15f), JumpColor = new(0.3f, 0.6f, 1);

    public override void Fill(QuadBatch batch, in View view)
    {
        batch.Use(QuadBatch.Alpha);
        foreach (var path in Scene.All<ZombiePath>())
        {
            foreach (var node in path.nodeList)
                foreach (var place in node.subPositions)
                    Mark(batch, view, place, node.type == 0 ? EdgeColor : CurveColor);
            foreach (var edge in path.connectionMap)
                if (edge != null) Draw(batch, view, edge);
            if (path.currentConnection != null) DrawCurve(batch, view, path.curve);
        }
    }

    static void Draw(QuadBatch batch, in View view, RunTimePathConnection edge)
    {
        var color = edge.haveObstacle ? BlockedColor : edge.isJump ? JumpColor : EdgeColor;
        var (from, to) = (edge.from.position, edge.to.position);
        Line(batch, view, from, to, color);
        Mark(batch, view, Vector3.Lerp(from, to, ArrowAt), color);
    }

    static void DrawCurve(QuadBatch batch, in View view, PositionCurve curve)
    {
        if (curve.posKeyFrame.Count == 0) return;
        curve.Evaluate(0, out var last, out _);
        for (int i = 1; i <= CurveSteps; i++)
        {
            curve.Evaluate((float)i / CurveSteps, out var next, out _);
            Line(batch, view, last, next, CurveColor);
            last = next;
        }
    }

    static void Line(QuadBatch batch, in View view, Vector3 from, Vector3 to, Color color)
    {
        float start = Depth(view, from), end = Depth(view, to);
        if (Math.Max(start, end) < Near) return;
        if (start < Near) from = Vector3.Lerp(from, to, (Near - start) / (end - start));
        if (end < Near) to = Vector3.Lerp(to, from, (Near - end) / (Depth(view, from) - end));
        var (a, b) = (Project(view, from), Project(view, to));
        batch.Add((a + b) / 2, (b - a) / 2, Vector3.Cross(b - a, view.Forward).Normalized * HalfWidth, color);
    }

    static void Mark(QuadBatch batch, in View view, Vector3 place, Color color)
    {
        if (Depth(view, place) < Near) return;
        var right = Vector3.Cross(Vector3.UnitY, view.Forward).Normalized;
        batch.Add(Project(view, place), right * PointSize, Vector3.Cross(view.Forward, right) * PointSize, color);
    }

    static float Depth(in View view, Vector3 place) => Vector3.Dot(place - view.Position, view.Forward);

    static Vector3 Project(in View view, Vector3 place) =>
        view.Position + (place - view.Position) * Plane / Math.Max(Depth(view, place), Near);
}
