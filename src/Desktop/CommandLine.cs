using System.Globalization;

namespace Linxi.Desktop;

/// <summary>An invalid command line; the message explains it in one sentence.</summary>
public sealed class WrongOption(string sentence) : Exception(sentence);

/// <summary>Parses the program's options. One table defines both the parsing and the help text.</summary>
public static class CommandLine
{
    const int MinWindowSide = 64, MaxWindowSide = 8192;

    sealed record Option(string Name, string Value, string Description, Func<Options, string, Options> Apply)
    {
        public string Usage => $"{Name} {Value}";
    }

    static readonly Option[] Known =
    [
        new("--size", "WIDTHxHEIGHT", "the window's size (1280x720)", (options, text) => options with { Size = Size(text) }),
        new("--fullscreen", "", "begin in full screen; F11 switches at any time",
            (options, _) => options with { FullScreen = true }),
        new("--quality", "plain|fine", "shadows and smooth edges (fine with a graphics card)",
            (options, text) => options with { Quality = Values.Parse<GraphicsQuality>(text) }),
        new("--scale", "FACTOR", "render the level at this fraction of the window's resolution (adaptive)",
            (options, text) => options with { Scale = Number(text, RenderScale.Min, 2) }),
        new("--language", "CODE", "the language of all texts, such as en or zh (the system's)",
            (options, text) => options with { Language = text }),
        new("--save", "FOLDER", "where the profile lives (the system's place for user data)",
            (options, text) => options with { SaveFolder = text }),
        new("--server", "URL", "ask this game server instead of the one that the game brings",
            (options, text) => options with { Server = Server(text) }),
        new("--seed", "N", "the seed of the random numbers, for a repeatable run",
            (options, text) => options with { Seed = Values.Parse<int>(text) }),
        new("--overlay", "", "show the frame rate, the log and what a mission waits for; F3 hides them",
            (options, _) => options with { Overlay = true }),
        new("--mission", "NAME", "play any stage script, such as Town_00_03, on a throw-away save unless --save names one",
            (options, text) => options with { Mission = text }),
        new("--weapons", "NAME[,NAME]", "the weapons for that mission (those of the save)",
            (options, text) => options with { Weapons = Weapons(text) }),
        new("--scene", "NAME", "begin with this scene, such as _studio, on a throw-away save as well",
            (options, text) => options with { Start = options.Start with { Scene = text } }),
        new("--show", "PATH[@X,Y,Z[,YAW]]", "put a model or template into the scene; may be repeated",
            (options, text) => options with { Start = options.Start.Showing(text) }),
        new("--screen", "NAME[@midway|@rich]",
            "open a screen or dialog of the menu, for a new or another player, on a throw-away save",
            (options, text) => options with { Screen = text }),
        new("--screens", "FOLDER", "save a picture of each of them there, in all languages and shapes of the window, and exit",
            (options, text) => options with { Screens = Folder(text) }),
        new("--from", "X,Y,Z", "where the free camera begins",
            (options, text) => options with { Start = options.Start with { CameraPosition = Point(text) } }),
        new("--to", "X,Y,Z", "what it looks at",
            (options, text) => options with { Start = options.Start with { CameraTarget = Point(text) } }),
        new("--content", "FOLDER", "more content, which hides files of the same name",
            (options, text) => options with { Content = Folder(text) }),
        new("--patterns", "FOLDER", "work out how the breakable things of that content shatter, and exit",
            (options, text) => options with { Patterns = Folder(text) }),
        new("--picture", "FILE", "save a screenshot as PNG and exit", (options, text) => options with { Screenshot = text }),
        new("--after", "SECONDS", "the game time before that screenshot (1)",
            (options, text) => options with { ScreenshotDelay = Number(text, 0, 3600) }),
        new("--help", "", "show this list", (options, _) => options with { Help = true }),
    ];

    public static string Help
    {
        get
        {
            int width = Known.Max(option => option.Usage.Length) + 2;
            return "Linxi, a first-person zombie shooter. Options, with their defaults in brackets:\n"
                + string.Concat(Known.Select(option => $"  {option.Usage.PadRight(width)}{option.Description}\n"));
        }
    }

    public static Options Read(IEnumerable<string> arguments)
    {
        var options = new Options();
        var remaining = new Queue<string>(arguments);
        while (remaining.TryDequeue(out string? name))
        {
            var option = Array.Find(Known, known => known.Name == name)
                ?? throw new WrongOption($"There is no option \"{name}\"; --help lists them all.");
            string? text = "";
            if (option.Value != "" && (!remaining.TryDequeue(out text) || text == "" || text.StartsWith("--")))
                throw new WrongOption($"{name} must be followed by {option.Value}.");
            options = Apply(option, options, text);
        }
        CheckTogether(options);
        return options;
    }

    static void CheckTogether(Options options)
    {
        string? scene = options.Start.Scene ?? options.Start.Objects.FirstOrDefault()?.Path;
        string?[] begins = [options.Mission, scene, options.Screen, options.Screens, options.Patterns];
        if (begins.Count(name => name != null) > 1)
            throw new WrongOption("Only one of --mission, --scene or --show, --screen, --screens and --patterns can be followed.");
        if (scene == null && (options.Start.CameraPosition ?? options.Start.CameraTarget) != null)
            throw new WrongOption("--from and --to need --scene or --show.");
        if (options.Screenshot != null && (options.Screens ?? options.Patterns) != null)
            throw new WrongOption("--screens and --patterns save files of their own, so they take no --picture.");
        if (options.SaveFolder != null && (options.Screen ?? options.Screens) != null)
            throw new WrongOption("A screen opens with a player of its own, so it takes no --save.");
        if (options is { ScreenshotDelay: not null, Screenshot: null }) throw new WrongOption("--after needs --picture.");
        if (options is { Weapons: not null, Mission: null }) throw new WrongOption("--weapons needs --mission.");
    }

    static Options Apply(Option option, Options options, string text)
    {
        try
        {
            return option.Apply(options, text);
        }
        catch (FormatException expected)
        {
            throw new WrongOption($"{option.Name} takes {expected.Message}, not \"{text}\".");
        }
    }

    static (int, int) Size(string text) =>
        text.Split('x') is [var first, var second] && IsSide(first, out int width) && IsSide(second, out int height)
            ? (width, height)
            : throw new FormatException($"a size such as 1280x720, each side from {MinWindowSide} to {MaxWindowSide}");

    static bool IsSide(string text, out int pixels) =>
        int.TryParse(text, NumberStyles.None, null, out pixels) && pixels is >= MinWindowSide and <= MaxWindowSide;

    static float Number(string text, float min, float max) =>
        Values.Number(text) is var number && number >= min && number <= max
            ? number
            : throw new FormatException($"a number from {min} to {max}");

    static Vector3 Point(string text) => Values.Numbers(text.Replace(',', ' ')) is [var x, var y, var z]
        ? new(x, y, z)
        : throw new FormatException("three numbers such as 1,2,3");

    static string[] Weapons(string text) =>
        text.Split(',') is { Length: <= 2 } names ? names : throw new FormatException("one or two weapons");

    static string Server(string text) => Requests.IsAllowed(text)
        ? text
        : throw new FormatException("an https address, or http in this machine or a private network");

    static string Folder(string text) => Directory.Exists(text) ? text : throw new FormatException("a folder that exists");
}
