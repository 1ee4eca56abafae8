using Linxi.Game;

namespace Linxi.Desktop;

/// <summary>One run of the game in a window, from the first scene to its ordinary end.</summary>
static class DesktopGame
{
    const string Title = "Linxi";

    // A bundle, its scene and the first hooks of that take a step each.
    const int StepsToLoad = 4;

    public static void Run(Options options)
    {
        Engine.Start(EngineOptionsFor(options));
        try
        {
            using var window = new GameWindow(WindowOptionsFor(options));
            if (options.FullScreen) window.IsFullScreen = true;
            if (options.Scale is { } scale) PictureScale.Fix(scale);
            if (options.Overlay) DevOverlay.Show();
            options.Start.Open();
            if (options.Picture is { } file) TakePicture(window, file, options.After ?? 1);
            else Play(window);
        }
        finally
        {
            Engine.Stop();
        }
    }

    static WindowOptions WindowOptionsFor(Options options) =>
        new(Title, options.Size.Width, options.Size.Height) { Quality = options.Quality, Unseen = options.Picture != null };

    static EngineOptions EngineOptionsFor(Options options)
    {
        var game = GameSetup.Options();
        string userData = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return game with
        {
            ContentFolders = options.Content is { } more ? [.. game.ContentFolders, more] : game.ContentFolders,

            // Taking a picture must neither change the player's profile nor be refused because he is playing.
            SaveFolder = options.SaveFolder ?? (options.Picture == null ? Path.Combine(userData, Title) : null),
            Seed = options.Seed ?? (options.Picture == null ? Random.Shared.Next() : 0),
            SystemLanguage = GameWindow.SystemLanguage,
            Language = options.Language,
        };
    }

    static void Play(GameWindow window)
    {
        using var speakers = Speakers.Open();
        new FrameLoop(window).Run();
    }

    static void TakePicture(GameWindow window, string file, float seconds)
    {
        for (int step = 0; step < Math.Max(seconds * Time.StepsPerSecond, StepsToLoad); step++)
            Engine.Step();
        window.Draw();
        try
        {
            PngFile.Save(Graphics.ReadBack()!, file);
        }
        catch (IOException failure)
        {
            throw new StartFailure($"The picture cannot be saved: {failure.Message}.");
        }
    }
}
