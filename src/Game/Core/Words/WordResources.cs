namespace Linxi.Game;

/// <summary>The localization table: every text that the player reads, by key and language.</summary>
public static class WordResources
{
    /// <summary>The language used where another has no column or no text.</summary>
    public const string Fallback = "English";

    public const string gamePath = "GameData/Localization/word";

    /// <summary>The player's language, which the profile saves.</summary>
    public static string Language = "Chinese";

    static readonly Dictionary<string, string[]> dict = [];
    static string[] language = [];

    public static bool isLoad { get; private set; }

    public static IReadOnlyList<string> Languages
    {
        get
        {
            Load();
            return language;
        }
    }

    public static void Load()
    {
        if (!isLoad && TextTable.Open(gamePath, '\t') is { } table) Process(table);
    }

    /// <summary>The text in the player's language; empty for an unknown key.</summary>
    public static string GetWord(string? key) => GetWord(key, Language);

    public static string GetWord(string? key, string lan)
    {
        Load();
        if (!isLoad)
        {
            Log.Error("no load");
            return "haha";
        }
        if (key == null || !dict.TryGetValue(key, out string[]? words)) return "";
        return TextIn(lan, words) is { Length: > 0 } word ? word : TextIn(Fallback, words);
    }

    /// <summary>The text in the player's language, with its {0}, {1}… filled in. A stray brace is left as it is.</summary>
    public static string Format(string key, params ReadOnlySpan<object?> values)
    {
        string text = GetWord(key);
        for (int i = 0; i < values.Length; i++)
            text = text.Replace($"{{{i}}}", $"{values[i]}");
        return text;
    }

    static string TextIn(string lan, string[] words) => Array.IndexOf(language, lan) is >= 0 and int column ? words[column] : "";

    static void Process(TextTable table)
    {
        isLoad = true;
        dict.Clear();
        language = [.. table.Row(0).Skip(1)];
        if (table.Count < 2 || language.Length == 0)
        {
            table.Report(0, table.Count < 2 ? "no lines" : "L<=1 error");
            return;
        }
        for (int line = 1; line < table.Count; line++)
        {
            if (table.Row(line) is not [var key, .. var words]) continue;
            if (words.Length == language.Length) dict.TryAdd(key, Array.ConvertAll(words, word => word.Replace(@"\n", "\n")));
            else table.Report(line, $"expected a key and {language.Length} texts between tabs, found {words.Length}");
        }
    }
}
