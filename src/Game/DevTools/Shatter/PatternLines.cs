/*
 * Draws the pattern of each tool as lines in the world. The graph is built anew in each Fill, so a
 * changed pattern shows up with the next drawing.
 */
namespace Linxi.Game;

/// <summary>Draws the edges along which things shatter, and marks the one at the pointer.</summary>
public sealed class PatternLines : QuadRenderer
{
    const float PointerReach = 0.06f;

    static readonly Color EdgeColor = new(1, 0.75f, 0.2f, 0.7f), MarkedColor = new(0.3f, 1, 0.4f);

    public List<CShatterTool> Tools { get; set; } = [];
    public Vector3? Pointer { get; set; }

    public override void Fill(QuadBatch batch, in View view)
    {
        batch.Use(QuadBatch.Alpha);
        foreach (var tool in Tools)
        {
            // Passes over missing and destroyed tools, and those with all pieces broken out.
            if (tool is not { IsDestroyed: false, isAllRemoved: false }) continue;
            var pointer = Pointer is { } point ? tool.Owner.ToLocal(point) : new Vector3(float.MaxValue);
            foreach (var edge in new PatternGraph(tool.pattern).runTimeEdge)
            {
                // Compared in the tool's own space and only in X and Z, so the reach of 0.06 grows
                // with the tool's scale.
                var color = edge.EdgeNearPoint(new(pointer.X, pointer.Z), PointerReach) ? MarkedColor : EdgeColor;
                var (from, to) = (tool.Owner.ToWorld(edge.point0.position), tool.Owner.ToWorld(edge.point1.position));
                SceneLines.Line(batch, view, from, to, color);
            }
        }
    }
}
