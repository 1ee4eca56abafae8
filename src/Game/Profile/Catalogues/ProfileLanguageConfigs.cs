namespace Linxi.Game;

/// <summary>The table of languages. The player can choose those that have a column in the word table.</summary>
public static class ProfileLanguageConfigs
{
    const string TablePath = "GameData/Localization/languages";

    static List<(string Name, string Appearance, string Code)>? known;

    public static string[] Languages => [.. Known.Select(language => language.Name)];
    public static string[] LanguagesAppearance => [.. Known.Select(language => language.Appearance)];

    /// <summary>The codes of the languages that the player can choose.</summary>
    public static IEnumerable<string> SpokenCodes => WordResources.Languages.Select(CodeOf);

    static List<(string Name, string Appearance, string Code)> Known => known ??= Read();

    public static int GetIndex(string language) => Math.Max(Known.FindIndex(known => known.Name == language), 0);

    public static string CodeOf(string language) => Known[GetIndex(language)].Code;

    /// <summary>Finds a language that the player can choose, by name ("chinese") or locale ("zh_TW.UTF-8", "en-GB").</summary>
    public static string? Find(string? nameOrCode)
    {
        string normalized = nameOrCode?.Split('-', '_', '.')[0].ToLowerInvariant() ?? "";
        return Known.Where(language => language.Code == normalized || language.Name.ToLowerInvariant() == normalized)
            .Select(language => language.Name)
            .FirstOrDefault(WordResources.Languages.Contains);
    }

    public static string ForNewPlayer(string? option, string? system) => Find(option) ?? Find(system) ?? WordResources.Fallback;

    static List<(string, string, string)> Read()
    {
        var read = new List<(string, string, string)>();
        var table = TextTable.Open(TablePath, '\t');
        for (int line = 1; line < table?.Count; line++)
        {
            if (table.Row(line) is [var name, var appearance, var code]) read.Add((name, appearance, code));
            else table.Report(line, "expected a language, its name in itself, and its code");
        }
        if (read.Count == 0) read.Add((WordResources.Fallback, WordResources.Fallback, "en"));
        return read;
    }
}
