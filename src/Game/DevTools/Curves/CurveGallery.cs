/*
 * Each button calls Show, which loads other points into the one shared path and starts a new
 * round. Step moves the runner along that path and takes a sample; when a round ends, Plot turns
 * the samples into curves and clears them. Draw reads the same path through the gizmo callback.
 */
namespace Linxi.Game;

/// <summary>
/// The scene "_curves": a path through a few points with its handles, and something that flies along it. Each round is recorded,
/// and its speeds are plotted.
/// </summary>
public sealed class CurveGallery : Component
{
    const float RoundsPerSecond = 0.5f;
    const int LinesPerSegment = 24;

    static readonly Vector3[] sample = [new(10, 0, 0), new(40, 20, 0), new(10, 80, 0), new(-20, 20, 0), new(-50, 0, 10)];
    static readonly Color PathColor = new(1, 0.7f, 0.1f), HandleColor = new(0.1f, 0.5f, 1);

    public SceneEditorObject gizmos;
    public SceneObject runner, actionTemplate, plotTemplate;
    public CurveRecord recorder;
    public Grid actions, plots;
    public Label infoLabel;

    readonly CustomBezier path = new(minLen: 1, maxLen: 30, lengthPercent: 0.3f);
    int segment;

    /// <summary>The progress of the current round, from 0 to 1.</summary>
    public float DebugPercent { get; private set; }

    protected override void Started()
    {
        // Five points in an open path make four segments, hence four flags for "Broken"; its false
        // removes the segment from the second point to the third.
        ActionButtons.Fill(actions, actionTemplate,
        [
            ("Open", () => Show(sample)),
            ("Looped", () => Show(sample, isLoop: true)),
            ("Broken", () => Show(sample, connections: [true, false, true, true])),
            ("Two points", () => Show([new(-50, 40, 0), new(50, 40, 0)], connections: [true])),
        ]);
        path.SetIndexAction = index => segment = index;
        gizmos.DrawGizmos = Draw;
        Show(sample);
    }

    protected override void Step()
    {
        DebugPercent += RoundsPerSecond * Time.Delta;
        if (DebugPercent >= 1)
        {
            // Subtracting 1 keeps the overshoot: 1.01 goes on at 0.01, so rounds don't drift in
            // length.
            DebugPercent--;
            Plot();
        }
        var place = path.Evaluate(DebugPercent);
        // The target lies as far beyond the new place as the old position lies before it, so the
        // runner faces its direction of travel. Without movement there is no direction, and it
        // keeps its rotation.
        if (place != runner.Position) runner.LookAt(2 * place - runner.Position);
        runner.Position = place;
        recorder.Record();
        infoLabel.Text = $"segment {segment}   {DebugPercent:0%}   {recorder.positions.Count} samples";
    }

    void Show(Vector3[] points, bool isLoop = false, List<bool>? connections = null)
    {
        path.positionlist = [.. points];
        path.isLoop = isLoop;
        path.isSegmentBreak = connections != null;
        path.connectionStatus = connections ?? [];
        // Handles and times are derived from the values set above, so this must come after them.
        path.UpdateList();
        DebugPercent = 0;
        recorder.ClearPositions();
    }

    void Plot()
    {
        // Calculate divides by this duration, so it is set first: 1 / 0.5 gives 2 seconds.
        recorder.totalTime = 1 / RoundsPerSecond;
        recorder.Calculate();
        // The list is a snapshot, because destroying a child changes the collection being walked.
        foreach (var old in plots.Owner.Children.Where(child => child != plotTemplate).ToList())
            old.DestroyNow();
        foreach (var (name, curve) in recorder.recentCurveDict)
        {
            var plot = plotTemplate.Copy(plots.Owner);
            plot.Name = name;
            plot.Active = true;
            plot.Require<CurvePlot>().Show(name, curve);
        }
        plots.Arrange();
        recorder.ClearPositions();
    }

    void Draw()
    {
        for (int i = 0; i < path.SegmentCount; i++)
        {
            if (!path.IsPointConnected(i)) continue;
            for (int line = 0; line < LinesPerSegment; line++)
                gizmos.Line(Place(i, line), Place(i, line + 1), PathColor);
        }
        // Each point has two handles in a row, so handles 4 and 5 both belong to point 2.
        for (int i = 0; i < path.Handles.Count; i++)
            gizmos.Line(path.positionlist[i / 2], path.Handles[i], HandleColor);
    }

    Vector3 Place(int index, int line) => path.EvaluateSegment(index, (float)line / LinesPerSegment);
}
