namespace Linxi.Game;

/// <summary>All known languages; the supported ones are those with a column in the word table.</summary>
public static class ProfileLanguageConfigs
{
    static readonly (string Name, string Appearance, string Code)[] Known =
    [
        ("English", "English", "en"),
        ("Chinese", "中文", "zh"),
        ("French", "français", "fr"),
        ("German", "Deutsch", "de"),
        ("Russian", "русский", "ru"),
        ("Portuguese", "português", "pt"),
        ("Spanish", "español", "es"),
        ("Italian", "lingua italiana", "it"),
        ("Turkish", "Türk", "tr"),
        ("Korean", "한국의", "ko"),
        ("Thai", "ไทย", "th"),
        ("Dutch", "nederlandse", "nl"),
        ("Danish", "danske", "da"),
    ];

    public static readonly string[] Languages = [.. Known.Select(language => language.Name)];
    public static readonly string[] LanguagesAppearance = [.. Known.Select(language => language.Appearance)];

    public static int GetIndex(string language) => Math.Max(Array.IndexOf(Languages, language), 0);

    public static string CodeOf(string language) => Known[GetIndex(language)].Code;

    /// <summary>The supported language for a name ("chinese") or a locale ("zh_TW.UTF-8", "en-GB").</summary>
    public static string? Find(string? nameOrCode)
    {
        string normalized = nameOrCode?.Split('-', '_', '.')[0].ToLowerInvariant() ?? "";
        return Known.Where(language => language.Code == normalized || language.Name.ToLowerInvariant() == normalized)
            .Select(language => language.Name)
            .FirstOrDefault(WordResources.Languages.Contains);
    }

    public static string ForNewPlayer(string? option, string? system) => Find(option) ?? Find(system) ?? WordResources.Fallback;
}
