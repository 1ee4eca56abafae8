using System.Text.RegularExpressions;

namespace Linxi.Game.Tests;

/// <summary>One namespace guards nothing, so the references between folders are read from the source.</summary>
public class TierTests
{
    // A folder may use those of its own tier and of the tiers above it in this list.
    static readonly string[][] Tiers =
    [
        ["Core", "Profile", "Services", "LiveOps"],
        ["Mission", "Player", "Zombies", "Bosses", "Hud", "Effects", "Shatter"],
        ["Menus"],
        ["Startup", "DevTools"],
    ];

    static readonly string Source = Path.Combine(GameSetup.Options().ContentFolders[0], "..", "src");

    sealed record SourceFile(string Folder, string Name, string Code);

    [Fact]
    public void No_folder_of_the_game_uses_one_of_a_higher_tier()
    {
        var files = Read("Game").ToList();
        Assert.Empty(files.Select(file => file.Folder).Except(["", .. Tiers.SelectMany(tier => tier)]));

        var tierOf = files
            .SelectMany(file => DeclaredTypes(file.Code).Select(type => (type, Tier: TierOf(file.Folder))))
            .ToLookup(declared => declared.type, declared => declared.Tier);
        Assert.Empty(
            from file in files
            where file.Folder != ""
            from word in Regex.Matches(file.Code, @"(?<![\w.])[A-Z]\w+").Select(match => match.Value).Distinct()
            where tierOf.Contains(word) && tierOf[word].Min() > TierOf(file.Folder) && !IsMethod(word, file.Code)
            select $"{file.Folder}/{file.Name} uses {word}");
    }

    [Fact]
    public void The_host_could_carry_another_game() =>
        Assert.Empty(
            from file in Read("Host")
            from word in Regex.Matches(file.Code, "Zombie|Weapon|Mission|Menu|Hero")
            select $"{file.Folder}/{file.Name} says {word}");

    /// <summary>The names of the types that meet in a mission.</summary>
    internal static IEnumerable<string> MissionTypes =>
        Read("Game").Where(file => TierOf(file.Folder) == 1).SelectMany(file => DeclaredTypes(file.Code));

    /// <summary>Whether the file only declares or calls a method of that name.</summary>
    static bool IsMethod(string word, string code) =>
        Regex.IsMatch(code, $@"(?<!new |: ){word}\(")
        && !Regex.IsMatch(code, $@"(?<![\w.])((new|:) {word}\b|{word}[? .>]|<{word}\b)");

    static int TierOf(string folder) => Array.FindIndex(Tiers, tier => tier.Contains(folder));

    static IEnumerable<SourceFile> Read(string project) =>
        from path in Directory.EnumerateFiles(Path.Combine(Source, project), "*.cs", SearchOption.AllDirectories)
        let parts = Path.GetRelativePath(Path.Combine(Source, project), path).Split(Path.DirectorySeparatorChar)
        where parts[0] is not ("bin" or "obj")
        select new SourceFile(parts.Length > 1 ? parts[0] : "", parts[^1], WithoutCommentsAndTexts(File.ReadAllText(path)));

    static string WithoutCommentsAndTexts(string code) => Regex.Replace(code, """//.*|"(\\.|[^"\\])*?"(?!")""", "");

    static IEnumerable<string> DeclaredTypes(string code) =>
        Regex.Matches(code, @"^ {0,4}[a-z ]*\b(?:class|struct|record|interface|enum) ([A-Z]\w*)", RegexOptions.Multiline)
            .Select(match => match.Groups[1].Value);
}
