/*
 * Collects the lines anew with each call of Fill, straight from the ZombiePath objects of the
 * scene, so it keeps no state of its own. For each path it marks the places of the nodes, then
 * draws the connections and last the curve. SceneLines does the projection and the clipping.
 */
namespace Linxi.Game;

/// <summary>
/// Draws all paths of the scene on top of it: their edges, blocked ones red and jumps blue, and the curve of whoever walks there.
/// </summary>
public sealed class PathLines : QuadRenderer
{
    const float ArrowAt = 0.85f;
    const int CurveSteps = 16;

    static readonly Color EdgeColor = new(1, 0.75f, 0.2f, 0.8f), CurveColor = new(0.3f, 1, 0.4f);
    static readonly Color BlockedColor = new(1, 0.2f, 0.15f), JumpColor = new(0.3f, 0.6f, 1);

    public override void Fill(QuadBatch batch, in View view)
    {
        batch.Use(QuadBatch.Alpha);
        foreach (var path in Scene.All<ZombiePath>())
        {
            foreach (var node in path.nodeList)
                foreach (var place in node.subPositions)
                    SceneLines.Mark(batch, view, place, node.type == 0 ? EdgeColor : CurveColor);
            // The map can have empty entries, which are skipped.
            foreach (var edge in path.connectionMap)
                if (edge != null) Draw(batch, view, edge);
            if (path.currentConnection != null) DrawCurve(batch, view, path.curve);
        }
    }

    static void Draw(QuadBatch batch, in View view, RunTimePathConnection edge)
    {
        // An obstacle outranks a jump, so a blocked jump is red.
        var color = edge.haveObstacle ? BlockedColor : edge.isJump ? JumpColor : EdgeColor;
        var (from, to) = (edge.from.position, edge.to.position);
        SceneLines.Line(batch, view, from, to, color);
        // The mark shows the direction, as it sits near the end: on an edge from 0 to 10 it is at
        // 8.5.
        SceneLines.Mark(batch, view, Vector3.Lerp(from, to, ArrowAt), color);
    }

    static void DrawCurve(QuadBatch batch, in View view, PositionCurve curve)
    {
        if (curve.posKeyFrame.Count == 0) return;
        curve.Evaluate(0, out var last, out _);
        for (int i = 1; i <= CurveSteps; i++)
        {
            // The cast keeps the division from being one of integers, which would give 0 for each
            // step before the last. Step 4 of 16 evaluates the curve at 0.25.
            curve.Evaluate((float)i / CurveSteps, out var next, out _);
            SceneLines.Line(batch, view, last, next, CurveColor);
            last = next;
        }
    }
}
