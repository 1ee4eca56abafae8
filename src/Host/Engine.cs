namespace Linxi.Host;

/// <summary>Starts a game, advances it step by step and ends it. Drawing is somebody else's business.</summary>
public static class Engine
{
    public static EngineOptions Options { get; private set; } = new();
    public static bool IsRunning { get; private set; }
    public static bool QuitAsked { get; private set; }

    /// <summary>Raised after the last object is gone: the moment to give back what the garbage collector cannot.</summary>
    public static event Action? Stopped;

    public static void Start(EngineOptions options)
    {
        Options = options;
        Preferences.Open(options.SaveFolder);
        IsRunning = true;
        Rng.Seed(options.Seed);
        Assets.Index(options.ContentFolders);
        Layers.Read();
    }

    public static void Step()
    {
        Time.Advance();
        Hooks.Start();
        Loads.Finish();
        Input.Step();
        WidgetInput.Step();
        Hooks.Step();
        Routines.Step();

        Navigation.Steer();

        AnimationPlayer.AdvanceAll();
        Navigation.Settle();

        Physics.Step();

        Hooks.LateStep();
        ParticleSystem.StartThoseDue();
        Scene.RemoveDestroyed();
        Mixer.Step();
        Preferences.FlushChanges();
    }

    /// <summary>Asks whoever drives the steps to end the game.</summary>
    public static void Quit() => QuitAsked = true;

    public static void Stop()
    {
        if (!IsRunning) return;
        IsRunning = false;
        Scene.Clear(survivorsToo: true);
        Preferences.Close();
        Assets.ReleaseAll();
        Stopped?.Invoke();
    }
}
