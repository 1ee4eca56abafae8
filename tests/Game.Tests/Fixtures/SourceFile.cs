using System.Text.RegularExpressions;

namespace Linxi.Game.Tests;

/// <summary>A source file of the game, with the folder of src/Game or src/Host in which it lies.</summary>
sealed record SourceFile(string Folder, string Name, string Code)
{
    // A folder may use those that stand beside it and above it.
    public static readonly string[][] Tiers =
    [
        ["Core"],
        ["Profile"],
        ["Services"],
        ["LiveOps"],
        ["Mission", "Player", "Zombies", "Bosses", "Hud", "Effects", "Shatter"],
        ["Menus"],
        ["Startup", "DevTools"],
    ];

    static readonly string Source = Path.Combine(GameSetup.Options().ContentFolders[0], "..", "src");

    /// <summary>The names of the types that meet in a mission.</summary>
    public static IEnumerable<string> MissionTypes =>
        Read("Game").Where(file => TierOf(file.Folder) == TierOf("Mission")).SelectMany(file => DeclaredTypes(file.Code));

    public static int TierOf(string folder) => Array.FindIndex(Tiers, tier => tier.Contains(folder));

    public static IEnumerable<SourceFile> Read(string project) =>
        from path in Directory.EnumerateFiles(Path.Combine(Source, project), "*.cs", SearchOption.AllDirectories)
        let parts = Path.GetRelativePath(Path.Combine(Source, project), path).Split(Path.DirectorySeparatorChar)
        where parts[0] is not ("bin" or "obj")
        select new SourceFile(parts.Length > 1 ? parts[0] : "", parts[^1], WithoutCommentsAndTexts(File.ReadAllText(path)));

    public static IEnumerable<string> DeclaredTypes(string code) =>
        from declaration in Regex.Matches(
            code, @"^(?:[a-z]+ )*(?:class|struct|record|interface|enum|delegate \S+) ([A-Z]\w*)", RegexOptions.Multiline)
        select declaration.Groups[1].Value;

    static string WithoutCommentsAndTexts(string code) => Regex.Replace(code, """//.*|"(\\.|[^"\\])*?"(?!")""", "");
}
