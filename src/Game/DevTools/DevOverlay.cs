/*
 * Show creates the overlay from its template, and Step then does all the work: it reads the keys,
 * keeps the scroll offset in range and refreshes the labels. The log text comes straight from
 * Log.Recent at each refresh, so the overlay holds no lines of its own.
 */
namespace Linxi.Game;

/// <summary>
/// The frame rate, the log, running graphs and all paths, drawn on top of everything. F3 toggles it; Home and End scroll through
/// the log.
/// </summary>
public sealed class DevOverlay : Component
{
    const int UpdateInterval = 30, VisibleLines = 12, MaxLineLength = 160;

    public SceneObject panel;
    public Label statsLabel, logLabel;
    public PathLines paths;

    int scrollOffset;
    long lastFrameCount;
    double lastUpdateTime;

    public static void Show()
    {
        if (Assets.Get<Template>("Dev/Overlay")?.Copy() is { } overlay) overlay.Survive();
    }

    protected override void Step()
    {
        // The right side is evaluated first, so the panel and the paths both get the same new
        // state.
        if (Input.WentDown(Key.F3)) panel.Active = paths.On = !panel.Active;
        int scroll = (Input.WentDown(Key.Home) ? 1 : 0) - (Input.WentDown(Key.End) ? 1 : 0);
        // The offset counts back from the newest line. With 50 lines it runs from 0 to 38, so a
        // full page of 12 stays in view.
        scrollOffset = Math.Clamp(scrollOffset + scroll * VisibleLines, 0, Math.Max(0, Log.Recent.Count - VisibleLines));
        if (!panel.Active) return;
        if (Time.Steps % UpdateInterval == 0) UpdateStats();
        // Scrolling redraws the log at once but leaves the statistics alone, whose average spans
        // the time since their last update.
        if (Time.Steps % UpdateInterval == 0 || scroll != 0) UpdateLog();
    }

    void UpdateStats()
    {
        double fps = (Graphics.FramesDrawn - lastFrameCount) / (Clock.Uptime - lastUpdateTime);
        lastFrameCount = Graphics.FramesDrawn;
        lastUpdateTime = Clock.Uptime;
        statsLabel.Text = $"{fps:0} FPS   scale {RenderScale.Value:0.00}   {Environment.WorkingSet >> 20} MB";
    }

    // The running logic graphs come first.
    void UpdateLog() => logLabel.Text = string.Join('\n',
        Scene.All<LogicRoot>().Where(graph => graph.isActive).Select(graph => graph.Status)
            .Concat(Log.Recent.SkipLast(scrollOffset).TakeLast(VisibleLines).Select(Format)));

    static string Format(LogLine line) =>
        $"{line.Level}: {string.Concat(line.Text.TakeWhile(c => c != '\n').Take(MaxLineLength))}";
}
