using Linxi.Game;

namespace Linxi.Desktop;

/// <summary>Runs the game in a window, or saves a screenshot.</summary>
static class DesktopGame
{
    public const string Title = "Linxi";

    // The bundle, the scene and its first hooks take one step each.
    const int MinStepsToLoad = 4;

    public static void Run(Options options)
    {
        try
        {
            WebURLUtil.chosenServer = options.Server;
            Engine.Start(EngineOptionsFor(options));
            CheckLanguage(options.Language);
            using var window = new GameWindow(WindowOptionsFor(options));
            GameSetup.CheckFiles();
            if (Assets.Locate("Texture/UI/Icon", ".png") is { } icon) window.Icon = icon.Location;
            IPlatform.Current = new DesktopPlatform(window, Engine.Options.SaveFolder);
            if (options.FullScreen) window.IsFullScreen = true;
            if (options.Scale is { } scale) RenderScale.Fix(scale);
            if (options.Overlay) DevConsole.Show();
            if (options.Screens is { } album)
            {
                new ScreenAlbum(window, album).Make();
                return;
            }
            if (options.Mission is { } mission) StartMission(mission, options.Weapons);
            else if (options.Screen is { } screen) ScreenGallery.Open(screen);
            else options.Start.Open();
            if (options.Screenshot is { } file) SaveScreenshot(window, file, options.ScreenshotDelay ?? 1);
            else Play(window);
        }
        catch (Exception error)
        {
            if (error is StartFailure or DllNotFoundException) Log.Info(error.Message);
            else Log.Error(null, error);
            throw;
        }
        finally
        {
            Engine.Stop();
        }
    }

    /// <returns>Whether all patterns were valid.</returns>
    public static bool WorkOutPatterns(string folder)
    {
        Engine.Start(new EngineOptions { ContentFolders = [folder] });
        try
        {
            return PatternTool.Run();
        }
        finally
        {
            Engine.Stop();
        }
    }

    static WindowOptions WindowOptionsFor(Options options)
    {
        var (width, height) = options.Screens == null ? options.Size : ScreenAlbum.LargestSize;
        bool isHidden = (options.Screenshot ?? options.Screens) != null;
        return new(Title, width, height) { Quality = options.Quality, Hidden = isHidden };
    }

    static EngineOptions EngineOptionsFor(Options options)
    {
        var game = GameSetup.Options();
        string userData = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return game with
        {
            ContentFolders = options.Content is { } more ? [.. game.ContentFolders, more] : game.ContentFolders,
            SaveFolder = options.IsThrowAway ? null : options.SaveFolder ?? Path.Combine(userData, Title),
            Seed = options.Seed ?? (options.Screenshot == null ? Random.Shared.Next() : 0),

            // Screenshots are stepped as fast as possible.
            Deterministic = (options.Screenshot ?? options.Screens) != null,
            StartDate = DateTime.UtcNow,
            SystemLanguage = GameWindow.SystemLanguage,
            Language = options.Language,
            WebHandler = new BuiltInServer(),
        };
    }

    static void CheckLanguage(string? wanted)
    {
        if (wanted == null || ProfileLanguageConfigs.Find(wanted) != null) return;
        string spoken = string.Join(", ", ProfileLanguageConfigs.SpokenCodes);
        throw new StartFailure($"The game doesn't speak \"{wanted}\", only {spoken}.");
    }

    static void StartMission(string script, string[]? weapons)
    {
        Profile.LoadAll();
        Constants.isTutorial = false;
        weapons ??= Profile.Gun2Name == "" ? [Profile.Gun1Name] : [Profile.Gun1Name, Profile.Gun2Name];
        if (Array.Find(weapons, weapon => !Bundles.IsCached(weapon)) is { } missing)
            throw new StartFailure($"There is no weapon \"{missing}\".");
        PrefabResources.Spawn("Main/Services");
        MissionChoice.Named(script).Start(weapons);
    }

    static void Play(GameWindow window)
    {
        using var audio = new AudioOutput();
        var loop = new FrameLoop(window);
        loop.Stepping += audio.Step;
        loop.Run();
        ThrowFailure();
    }

    static void ThrowFailure()
    {
        if (Engine.Failure is { } failure) throw failure;
    }

    static void SaveScreenshot(GameWindow window, string file, float seconds)
    {
        for (int step = 0; step < Math.Max(seconds * Time.StepsPerSecond, MinStepsToLoad); step++)
            Engine.Step();
        ThrowFailure();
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
