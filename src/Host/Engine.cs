namespace Linxi.Host;

/// <summary>Starts the game, runs its fixed steps and shuts it down. Rendering is separate.</summary>
public static class Engine
{
    public static EngineOptions Options { get; private set; } = new();
    public static bool IsRunning { get; private set; }
    public static bool QuitAsked { get; private set; }

    /// <summary>The reason why the game cannot go on; null after an ordinary end.</summary>
    public static StartFailure? Failure { get; private set; }

    /// <summary>Raised after the last object is destroyed: the time to release unmanaged resources.</summary>
    public static event Action? Stopped;

    public static void Start(EngineOptions options)
    {
        Options = options;
        Preferences.Open(options.SaveFolder);
        if (options.SaveFolder != null) Log.OpenFile(options.SaveFolder);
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
        CoroutineScheduler.Step();

        Navigation.Steer();
        AnimationPlayer.AdvanceAll();
        Navigation.Settle();

        Physics.Step();

        Hooks.LateStep();
        ParticleSystem.StartPending();
        Scene.RemoveDestroyed();
        AudioMixer.Step();
        Preferences.FlushChanges();
    }

    /// <summary>Asks the main loop to end the game.</summary>
    public static void Quit() => QuitAsked = true;

    /// <summary>Ends the game like <see cref="Quit"/>, because it cannot go on.</summary>
    public static void Fail(StartFailure reason)
    {
        Failure ??= reason;
        Quit();
    }

    public static void Stop()
    {
        if (!IsRunning) return;
        IsRunning = false;
        Scene.Clear(survivorsToo: true);
        Requests.Close();
        DownloadCache.Close();
        Preferences.Close();
        Assets.ReleaseAll();
        Stopped?.Invoke();
        Log.CloseFile();
    }
}
