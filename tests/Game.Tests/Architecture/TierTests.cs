/*
 * Builds a graph of which class of the game refers to which, and holds it against the order of the
 * folders. The graph joins dependencies read from the compiled assembly with constants found in
 * the source text, both reduced to pairs of class names. The lazy static fields are filled on
 * first use and shared by the tests: the files give the tiers and the constants, and the walk in
 * ReachedFrom follows the finished references. The test of the host stands apart and only searches
 * source text.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using ArchUnitNET.Loader;
using Xunit.Abstractions;
using static Linxi.Game.Tests.SourceFile;

namespace Linxi.Game.Tests;

/// <summary>
/// Checks the references between folders. One namespace guards none of them, so they are read from the compiled game. Constants
/// are inlined there, so their use is found in the source.
/// </summary>
public class TierTests(ITestOutputHelper output)
{
    const int LargestCircle = 10;
    const BindingFlags AnyStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Assembly Game = typeof(GameSetup).Assembly;

    static readonly Lazy<List<SourceFile>> files = new(() => [.. Read("Game")]);

    /// <summary>
    /// Distinct merges the parts of a partial class that lie in one tier. Parts in folders of
    /// different tiers would leave two entries for one name, and ToDictionary would throw.
    /// </summary>
    static readonly Lazy<Dictionary<string, int>> tiers = new(() => files.Value
        .SelectMany(file => DeclaredTypes(file.Code).Select(type => (Type: type, Tier: TierOf(file.Folder))))
        .Distinct().ToDictionary(declared => declared.Type, declared => declared.Tier));

    /// <summary>
    /// A lookup gives an empty sequence for a class that refers to nothing, so ReachedFrom can ask
    /// for any name without a check.
    /// </summary>
    static readonly Lazy<ILookup<string, string>> references = new(() => Compiled().Concat(Constants())
        .Where(reference => reference.From != reference.To).Distinct()
        .ToLookup(reference => reference.From, reference => reference.To));

    [Fact]
    public void No_folder_of_the_game_uses_one_of_a_higher_tier()
    {
        // A folder missing from Tiers fails here first, so that no class escapes the comparison
        // below by having no place in the order.
        Assert.Empty(files.Value.Select(file => file.Folder).Except(["", .. Tiers.SelectMany(tier => tier)]));
        Assert.Empty(
            from type in references.Value
            let tier = tiers.Value[type.Key]
            where tier >= 0
            from used in type
            where tiers.Value[used] > tier
            select $"{type.Key} uses {used}");
    }

    [Fact]
    public void Few_classes_of_data_and_rules_hang_in_one_circle()
    {
        // Only tiers from 0 up to the one below Mission take part. These classes must reach none
        // outside that range, since reached[other] below has no entry for such a class.
        var reached = tiers.Value.Where(type => type.Value >= 0 && type.Value < TierOf("Mission"))
            .ToDictionary(type => type.Key, type => ReachedFrom(type.Key));
        // The circle of a class is all it reaches that also reaches it. With A to B, B to C, C to
        // A and C to D, A reaches A, B, C and D, but D does not lead back, so the circle is A, B
        // and C.
        var circle = reached.Select(type => type.Value.Where(other => reached[other].Contains(type.Key)).Order().ToList())
            .MaxBy(classes => classes.Count)!;
        output.WriteLine($"The largest circle has {circle.Count} classes: {string.Join(", ", circle)}");
        Assert.InRange(circle.Count, 0, LargestCircle);
    }

    /// <summary>
    /// The words are found anywhere in a name and in this casing only, so MainMenu fails the test
    /// and menu does not.
    /// </summary>
    [Fact]
    public void The_host_could_carry_another_game() =>
        Assert.Empty(
            from file in Read("Host")
            from word in Regex.Matches(file.Code, "Zombie|Weapon|Mission|Menu|Hero")
            select $"{file.Folder}/{file.Name} says {word}");

    static HashSet<string> ReachedFrom(string type)
    {
        // The starting class is not put in the set, so it appears in the result only if a path
        // leads back to it. Add returns false for a class already seen, which ends the walk in a
        // circle.
        HashSet<string> reached = [];
        var next = new Stack<string>([type]);
        while (next.TryPop(out string? user))
            foreach (string used in references.Value[user].Where(reached.Add))
                next.Push(used);
        return reached;
    }

    static IEnumerable<(string From, string To)> Compiled() =>
        from type in new ArchLoader().LoadAssembly(Game).Build().Types
        where Outermost(type.FullName) != ""
        from dependency in type.Dependencies
        where Outermost(dependency.Target.FullName) != ""
        select (Outermost(type.FullName), Outermost(dependency.Target.FullName));

    /// <summary>
    /// The class that uses a constant is taken from the file name up to its first dot, so
    /// Hero.Moves.cs counts for Hero. In A.B.C only A.B is tried, and only literal fields, which
    /// include the members of enums, pass.
    /// </summary>
    static IEnumerable<(string From, string To)> Constants() =>
        from file in files.Value
        from word in Regex.Matches(file.Code, @"(?<![\w.])([A-Z]\w*)\.(\w+)")
        let type = Game.GetType($"{typeof(GameSetup).Namespace}.{word.Groups[1].Value}")
        where type?.GetField(word.Groups[2].Value, AnyStatic) is { IsLiteral: true }
        select (file.Name.Split('.')[0], type.Name);

    /// <summary>The outermost class of the game that contains a type, or empty for a type from elsewhere.</summary>
    static string Outermost(string fullName) => Regex.Match(fullName, $@"(?<=^{typeof(GameSetup).Namespace}\.)\w+").Value;
}
