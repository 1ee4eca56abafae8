using System.Runtime.CompilerServices;

namespace Linxi.Harness;

/// <summary>A fresh game without window, graphics and audio. A logged error ends it with an exception.</summary>
public class HeadlessRun : IDisposable
{
    /// <summary>The size of the simulated window at the start of every run.</summary>
    static readonly Vector2 startSize = new(1280, 720);

    readonly List<string> errors = [];
    readonly TempFolder? fixtures;

    /// <param name="files">Content for this run only, by file name; it hides the files of the same name.</param>
    public HeadlessRun(EngineOptions options, params (string Name, string Text)[] files)
    {
        if (files.Length > 0)
        {
            fixtures = new TempFolder();
            foreach (var (name, text) in files)
                fixtures.Write(name, text);
            options = options with { ContentFolders = [.. options.ContentFolders, fixtures.Path] };
        }
        // A run that failed as it began is still there.
        bool wasResized = !Engine.IsRunning && Screen.Size != startSize;
        // In the test runner's context, whatever waits for a late reply would go on with it on another thread, and meanwhile the
        // game would play many seconds. Without it, that goes on in place.
        SynchronizationContext.SetSynchronizationContext(null);
        Engine.Stop();
        ResetScreen();
        Statics.Reset([typeof(Engine).Assembly, .. options.Assemblies]);
        if (wasResized) throw new InvalidOperationException($"Resize the screen during a run, which begins at {startSize}");
        Log.Written += Record;
        Engine.Start(options with { Headless = true });
    }

    public List<string> Warnings { get; } = [];

    /// <summary>Collects errors for <see cref="TakeErrors"/> instead of throwing them.</summary>
    public bool ExpectsErrors { get; set; }

    /// <summary>The errors logged so far; those taken are no longer thrown.</summary>
    public string[] TakeErrors()
    {
        lock (errors)
        {
            string[] taken = [.. errors];
            errors.Clear();
            return taken;
        }
    }

    public void Step(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            Engine.Step();
            ThrowErrors();
        }
    }

    public void Play(float seconds) => Step((int)MathF.Round(seconds / Time.RealDelta));

    /// <summary>Steps until the condition holds and tells how many seconds that took.</summary>
    public float Until(Func<bool> condition, float within = 30, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        int steps = 0;
        for (; !condition(); steps++)
        {
            if (steps * Time.RealDelta > within) throw new TimeoutException($"Not within {within} s: {what}");
            Step();
        }
        return steps * Time.RealDelta;
    }

    /// <summary>
    /// Moves the computer's calendar, as a player might who hopes to wait less. To the game, hours of sleep look the same.
    /// </summary>
    public static void MoveCalendar(TimeSpan by)
    {
        var startDate = typeof(EngineOptions).GetProperty(nameof(EngineOptions.StartDate))!;
        startDate.SetValue(Engine.Options, Engine.Options.StartDate + by);
    }

    /// <summary>Posts the event and runs the step that takes it.</summary>
    public void Send(InputEvent input)
    {
        Input.Post(input);
        Step();
    }

    public void Press(Key key) => Send(InputEvent.Down(key));

    public void Release(Key key) => Send(InputEvent.Up(key));

    /// <summary>Presses and releases a key or mouse button within one step.</summary>
    public void Tap(Key key)
    {
        Input.Post(InputEvent.Down(key));
        Release(key);
    }

    /// <summary>Clicks on the centre of the active widget of that name, whatever covers it.</summary>
    public void Click(string name) =>
        Click(Scene.Find(name) ?? throw new InvalidOperationException($"Nothing called \"{name}\" is on the screen"));

    /// <inheritdoc cref="Click(string)"/>
    public void Click(SceneObject widget)
    {
        var position = widget.GetAbove<UICamera>()!.Owner.ToLocal(widget.Position);
        Input.Post(InputEvent.MouseAt(UICamera.ToPixels(position.AsVector2())));
        Tap(Key.MouseLeft);
    }

    public void LoadScene(string name)
    {
        var load = Scenes.Load(name);
        Step();
        if (load.Failure != null) throw new InvalidOperationException(load.Failure);
    }

    public void Dispose()
    {
        Engine.Stop();
        ResetScreen();
        Log.Written -= Record;
        fixtures?.Dispose();
        GC.SuppressFinalize(this);
        ThrowErrors();
    }

    static void ResetScreen() => Screen.Resize((int)startSize.X, (int)startSize.Y);

    void Record(LogLine line)
    {
        if (line.Level == LogLevel.Warning) Warnings.Add(line.Text);
        if (line.Level != LogLevel.Error) return;
        lock (errors) errors.Add(line.Text);
    }

    void ThrowErrors()
    {
        if (errors.Count > 0 && !ExpectsErrors) throw new InvalidOperationException(string.Join('\n', TakeErrors()));
    }
}
