using System.Globalization;

namespace Linxi.Desktop;

/// <summary>Why the command line was refused, in one sentence.</summary>
public sealed class WrongOption(string sentence) : Exception(sentence);

/// <summary>The program's options: one table both reads and explains them.</summary>
public static class CommandLine
{
    const int SmallestSide = 64, LargestSide = 8192;

    sealed record Option(string Name, string Value, string Meaning, Func<Options, string, Options> Apply);

    static readonly Option[] Known =
    [
        new("--size", "WIDTHxHEIGHT", "the window's size (1280x720)", (all, text) => all with { Size = Size(text) }),
        new("--fullscreen", "", "begin in full screen; F11 switches at any time", (all, _) => all with { FullScreen = true }),
        new("--quality", "plain|fine", "shadows and smooth edges (fine with a graphics card)",
            (all, text) => all with { Quality = Values.Parse<GraphicsQuality>(text) }),
        new("--scale", "SHARE", "draw the level at this share of the window's size (it adapts itself)",
            (all, text) => all with { Scale = Number(text, PictureScale.Smallest, 2) }),
        new("--language", "en|zh", "the language of all texts (the system's)",
            (all, text) => all with { Language = Language(text) }),
        new("--save", "FOLDER", "where the profile lives (the system's place for user data)",
            (all, text) => all with { SaveFolder = text }),
        new("--seed", "N", "the same number gives the same chance", (all, text) => all with { Seed = Values.Parse<int>(text) }),
        new("--overlay", "", "show the frame rate and the log; F3 hides them", (all, _) => all with { Overlay = true }),
        new("--scene", "NAME", "begin with this scene, such as City01Night or _studio",
            (all, text) => all with { Start = all.Start with { Scene = text } }),
        new("--show", "PATH[@X,Y,Z[,YAW]]", "put a model or template into the scene; may be repeated",
            (all, text) => all with { Start = all.Start.Showing(text) }),
        new("--from", "X,Y,Z", "where the free camera begins",
            (all, text) => all with { Start = all.Start with { From = Point(text) } }),
        new("--to", "X,Y,Z", "what it looks at", (all, text) => all with { Start = all.Start with { To = Point(text) } }),
        new("--content", "FOLDER", "more content, which hides files of the same name",
            (all, text) => all with { Content = Folder(text) }),
        new("--picture", "FILE", "save a picture as PNG and end", (all, text) => all with { Picture = text }),
        new("--after", "SECONDS", "how much of the game passes before that picture (1)",
            (all, text) => all with { After = Number(text, 0, 3600) }),
        new("--help", "", "show this list", (all, _) => all with { Help = true }),
    ];

    public static string Help =>
        "Linxi, a first-person zombie shooter. Options, with their defaults in brackets:\n"
        + string.Concat(Known.Select(option => $"  {option.Name + " " + option.Value,-28}{option.Meaning}\n"));

    public static Options Read(IEnumerable<string> arguments)
    {
        var options = new Options();
        var words = new Queue<string>(arguments);
        while (words.TryDequeue(out string? name))
        {
            var option = Array.Find(Known, known => known.Name == name)
                ?? throw new WrongOption($"There is no option \"{name}\"; --help lists them all.");
            string? text = "";
            if (option.Value != "" && (!words.TryDequeue(out text) || text == "" || text.StartsWith("--")))
                throw new WrongOption($"{name} must be followed by {option.Value}.");
            options = Apply(option, options, text);
        }
        return options is { After: not null, Picture: null } ? throw new WrongOption("--after needs --picture.") : options;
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
        text.Split('x') is [var across, var up] && IsSide(across, out int width) && IsSide(up, out int height)
            ? (width, height)
            : throw new FormatException($"a size such as 1280x720, each side from {SmallestSide} to {LargestSide}");

    static bool IsSide(string text, out int pixels) =>
        int.TryParse(text, NumberStyles.None, null, out pixels) && pixels is >= SmallestSide and <= LargestSide;

    static float Number(string text, float least, float most) =>
        Values.Number(text) is var number && number >= least && number <= most
            ? number
            : throw new FormatException($"a number from {least} to {most}");

    static Vector3 Point(string text) => Values.Parse<Vector3>(text.Replace(',', ' '));

    static string Language(string text) => text is "en" or "zh" ? text : throw new FormatException("en or zh");

    static string Folder(string text) => Directory.Exists(text) ? text : throw new FormatException("a folder that exists");
}
