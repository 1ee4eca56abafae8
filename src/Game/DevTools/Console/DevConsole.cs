/*
 * Log.Written feeds DoLog, which puts lines into a bounded queue, and Update turns the tail of
 * that queue into text. Created first takes over the lines already in Log.Recent. Step refreshes
 * the text at intervals and after scrolling, while Clear, Pause and Hide change the state and call
 * Update themselves. The queue is shared between threads, so it is touched only under its lock.
 */
namespace Linxi.Game;

/// <summary>
/// An overlay for testers and loggers: the frame rate, the latest lines of the log, what the mission waits for, running graphs
/// and all paths. F3 hides it, Home and End scroll. Testers have buttons, too; in a mission the mouse reaches them while Alt is
/// held.
/// </summary>
public sealed class DevConsole : Component
{
    public const int Capacity = 1000;
    const int UpdateInterval = 30, VisibleLines = 18, MaxLineLength = 300;
    const int AdultBornYear = 1990;

    public SceneObject panel, list, testing;
    public Label statsLabel, logLabel;
    public Button pauseButton, hideButton;
    public PathLines paths;

    public bool isRecieve = true, isHide;

    readonly Queue<LogLine> log = new(Capacity);
    /// <summary>
    /// Counted in lines back from the newest; 0 shows the end of the log.
    /// </summary>
    int scrollOffset;
    long lastFrameCount;
    double lastUpdateTime;

    public static DevConsole? INSTANCE { get => field.Alive(); private set; }

    public static void Show()
    {
        // Created sets INSTANCE, so a further call makes no second console while one lives.
        if (INSTANCE == null) Assets.Get<Template>("Dev/Console")?.Copy().Survive();
    }

    public void Clear()
    {
        lock (log) log.Clear();
        Update();
    }

    public void Pause()
    {
        // Lines written during a pause are dropped by DoLog, not held back for later.
        isRecieve = !isRecieve;
        Update();
    }

    public void Hide()
    {
        isHide = !isHide;
        Update();
    }

    /// <summary>Makes the tester a verified adult, born in 1990.</summary>
    public void GrowUp()
    {
        if (!Profile.isUserTester) return;
        Profile.isUserLogin = true;
        Profile.bornYear = AdultBornYear;
        Profile.UpdateRealName();
    }

    public void Reward() => VideoController.Watch(VideoController.Gold);

    public void Banner0() => AdController.ShowBanner();

    public void Banner1() => AdController.HideBanner();

    public void Interstial() => AdController.ShowInterstitial();

    protected override void Created()
    {
        INSTANCE = this;
        foreach (var line in Log.Recent)
            DoLog(line);
        Log.Written += DoLog;
        Update();
    }

    /// <summary>
    /// Without this, the log's event would keep the destroyed console reachable and go on calling
    /// it.
    /// </summary>
    protected override void Destroyed() => Log.Written -= DoLog;

    protected override void Step()
    {
        if (Input.WentDown(Key.F3)) panel.Active = paths.On = !panel.Active;
        if (!panel.Active) return;
        int scroll = (Input.WentDown(Key.Home) ? 1 : 0) - (Input.WentDown(Key.End) ? 1 : 0);
        scrollOffset += scroll * VisibleLines;
        if (Time.Steps % UpdateInterval == 0 || scroll != 0) Update();
    }

    // The log may be written by any thread.
    void DoLog(LogLine line)
    {
        if (!isRecieve) return;
        lock (log)
        {
            if (log.Count == Capacity) log.Dequeue();
            log.Enqueue(line);
        }
    }

    void Update()
    {
        testing.Active = Profile.isUserTester;
        pauseButton.Label!.Text = isRecieve ? "Pause" : "Resume";
        hideButton.Label!.Text = isHide ? "Show" : "Hide";
        list.Active = !isHide;
        if (isHide) return;
        UpdateStats();
        LogLine[] lines;
        lock (log)
        {
            // With 100 lines the offset stops at 82, which keeps the oldest 18 in view; with 18 or
            // fewer it is 0. Other threads change the count, so the clamp shares the lock with the
            // read below.
            scrollOffset = Math.Clamp(scrollOffset, 0, Math.Max(0, log.Count - VisibleLines));
            // The copy lets formatting run after the lock is released, so it doesn't hold up
            // threads that write to the log.
            lines = [.. log.SkipLast(scrollOffset).TakeLast(VisibleLines)];
        }
        logLabel.Text = string.Join('\n', lines.Select(Format)
            .Concat(HeroController.INSTANCE?.Blocking.Select(dealer => $"Waits for {dealer.Status}") ?? [])
            .Concat(Scene.All<LogicRoot>().Where(graph => graph.isActive).Select(graph => graph.Status)));
    }

    void UpdateStats()
    {
        double seconds = Clock.Uptime - lastUpdateTime;
        // Two updates may read the same clock value, and the division below needs a span above
        // zero.
        if (seconds <= 0) return;
        double fps = (Graphics.FramesDrawn - lastFrameCount) / seconds;
        lastFrameCount = Graphics.FramesDrawn;
        lastUpdateTime = Clock.Uptime;
        statsLabel.Text = $"{fps:0} FPS   scale {RenderScale.Value:0.00}   {Environment.WorkingSet >> 20} MB";
    }

    static string Format(LogLine line)
    {
        // Masking comes before cutting: a phone number cut at the limit would no longer match the
        // pattern, and its first digits would show.
        string text = PrivateText.Hide(line.Text.Split('\n', 2)[0]);
        return $"{line.Level}: {(text.Length > MaxLineLength ? text[..MaxLineLength] : text)}";
    }
}
