namespace Linxi.Game.Tests;

/// <summary>
/// Tables that keep their numbers while the game's balance changes. Every <see cref="MissionRun"/> has them; other tests that
/// reckon with a price or a weapon's power lay them over the content.
/// </summary>
static class FixedBalance
{
    const string ZombieTypes = "GameData/ZombieData/TypeItems.txt";

    /// <summary>
    /// Health, damage and the pauses between attacks of zombies, by type. Types that aren't here are the game's.
    /// </summary>
    static readonly Dictionary<string, string> zombies = new()
    {
        ["1"] = "100|8|0.4|2.4", ["7"] = "80|7|0.3|2", ["10"] = "70|9|0.3|2",
        ["20"] = "900|16|0.5|3", ["21"] = "60|6|0.2|1.5", ["22"] = "1400|24|0.6|3", ["23"] = "350|16|0.3|2.5",
        ["24"] = "500|12|0.4|2.5", ["25"] = "260|35|0|2", ["26"] = "160|10|0.4|2.2", ["27"] = "130|12|0.4|2.4",
        ["28"] = "100|14|0.5|3", ["40"] = "6000|20|0.5|2.5",
    };

    static readonly string[] weapons = ["M629", "AK47", "M21", "Xmas1300"];

    public static (string Name, string Text)[] Files { get; } =
        [(ZombieTypes, Zombies()), .. weapons.Select(gun => (SheetOf(gun), OwnSheet(gun)))];

    /// <summary>The game's own sheets of these weapons, for tests that try the weapons themselves.</summary>
    public static (string Name, string Text)[] ShippedWeapons { get; } =
        [.. weapons.Select(SheetOf).Select(sheet => (sheet, Shipped(sheet)))];

    static string SheetOf(string gun) => $"bundles/{gun}/{gun}_Data.tsv";

    static string OwnSheet(string gun) =>
        File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Fixtures", "Weapons", $"{gun}.tsv"));

    static string Shipped(string name) => File.ReadAllText(Path.Combine(GameSetup.Options().ContentFolders[0], name));

    static string Zombies() => string.Join('\n',
        from line in Shipped(ZombieTypes).Split('\n')
        let fields = line.Split('|')
        select zombies.TryGetValue(fields[0], out string? numbers) ? $"{fields[0]}|{fields[1]}|{numbers}" : line);
}
