using Linxi.Game;

namespace Linxi.Desktop;

/// <summary>Runs the game in a window, or saves a screenshot.</summary>
static class DesktopGame
{
    const string Title = "Linxi";

    // The bundle, the scene and its first hooks take a step each.
    const int MinStepsToLoad = 4;

    public static void Run(Options options)
    {
        Engine.Start(EngineOptionsFor(options));
        try
        {
            using var window = new GameWindow(WindowOptionsFor(options));
            if (options.FullScreen) window.IsFullScreen = true;
            if (options.Scale is { } scale) RenderScale.Fix(scale);
            if (options.Overlay) DevOverlay.Show();
            options.Start.Open();
            if (options.Screenshot is { } file) SaveScreenshot(window, file, options.ScreenshotDelay ?? 1);
            else Play(window);
        }
        finally
        {
            Engine.Stop();
        }
    }

    static WindowOptions WindowOptionsFor(Options options) =>
        new(Title, options.Size.Width, options.Size.Height) { Quality = options.Quality, Hidden = options.Screenshot != null };

    static EngineOptions EngineOptionsFor(Options options)
    {
        var game = GameSetup.Options();
        string userData = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return game with
        {
            ContentFolders = options.Content is { } more ? [.. game.ContentFolders, more] : game.ContentFolders,

            // A screenshot must neither change the player's profile nor fail because the game is already running.
            SaveFolder = options.SaveFolder ?? (options.Screenshot == null ? Path.Combine(userData, Title) : null),
            Seed = options.Seed ?? (options.Screenshot == null ? Random.Shared.Next() : 0),
            SystemLanguage = GameWindow.SystemLanguage,
            Language = options.Language,
        };
    }

    static void Play(GameWindow window)
    {
        using var audio = AudioDevice.Open();
        new FrameLoop(window).Run();
    }

    static void SaveScreenshot(GameWindow window, string file, float seconds)
    {
        for (int step = 0; step < Math.Max(seconds * Time.StepsPerSecond, MinStepsToLoad); step++)
            Engine.Step();
        window.Draw();
        try
        {
            PngFile.Save(Graphics.ReadBack()!, file);
        }
        catch (IOException failure)
        {
            throw new StartFailure($"The screenshot cannot be saved: {failure.Message}.");
        }
    }
}
