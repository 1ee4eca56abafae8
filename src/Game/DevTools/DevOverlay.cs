namespace Linxi.Game;

/// <summary>
/// The frame counter and the log, drawn over everything. F3 hides it; Home and End page back and forth through the log.
/// </summary>
public sealed class DevOverlay : Component
{
    const int StepsBetweenReadings = 30, LinesShown = 12, LongestLine = 160;

    public SceneObject sheet;
    public Label figures, log;

    int linesBack;
    long framesBefore;
    double readAt;

    public static void Show()
    {
        if (Assets.Get<Template>("Dev/Overlay")?.Copy() is { } overlay) overlay.Survive();
    }

    protected override void Step()
    {
        if (Input.WentDown(Key.F3)) sheet.Active = !sheet.Active;
        int turned = (Input.WentDown(Key.Home) ? 1 : 0) - (Input.WentDown(Key.End) ? 1 : 0);
        linesBack = Math.Clamp(linesBack + turned * LinesShown, 0, Math.Max(0, Log.Recent.Count - LinesShown));
        if (!sheet.Active) return;
        if (Time.Steps % StepsBetweenReadings == 0) ReadFigures();
        if (Time.Steps % StepsBetweenReadings == 0 || turned != 0) ReadLog();
    }

    void ReadFigures()
    {
        double perSecond = (Graphics.FramesDrawn - framesBefore) / (Clock.Uptime - readAt);
        (framesBefore, readAt) = (Graphics.FramesDrawn, Clock.Uptime);
        figures.Text = $"{perSecond:0} frames a second   scale {PictureScale.Value:0.00}   {Environment.WorkingSet >> 20} MB";
    }

    void ReadLog() => log.Text = string.Join('\n', Log.Recent.SkipLast(linesBack).TakeLast(LinesShown).Select(Shortened));

    static string Shortened(LogLine line) =>
        $"{line.Level}: {string.Concat(line.Text.TakeWhile(letter => letter != '\n').Take(LongestLine))}";
}
