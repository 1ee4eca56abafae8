using System.Text.RegularExpressions;
using static Linxi.Game.Tests.SourceFile;

namespace Linxi.Game.Tests;

/// <summary>One namespace guards nothing, so the references between folders are read from the source.</summary>
public class TierTests
{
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

    /// <summary>Whether the file only declares or calls a method of that name.</summary>
    static bool IsMethod(string word, string code) =>
        Regex.IsMatch(code, $@"(?<!new |: ){word}\(")
        && !Regex.IsMatch(code, $@"(?<![\w.])((new|:) {word}\b|{word}[? .>]|<{word}\b)");
}
