/*
 * Loads JSON lists, single JSON values and word lists from a set of folders, where a file in a
 * later folder replaces the same file in an earlier one. The public readers get their bytes from
 * ReadText, and JSON then goes through the private Read with the Strict options. Malformed content
 * and files that can't be read don't reach the caller as exceptions: they are noted in one shared
 * list, and the caller gets an empty, default or shorter result.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Linxi.Server;

/// <summary>
/// Reads the files that designers and operators write. Whatever is wrong in them is left out, and noted with its file and line.
/// </summary>
sealed class CalendarFolder(string[] folders)
{
    static readonly JsonReaderOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>
    /// An unknown property, a missing constructor parameter or a null where none is allowed is an
    /// error here, so a misspelt name is noted instead of being ignored.
    /// </summary>
    static readonly JsonSerializerOptions Strict = new(JsonSerializerDefaults.Web)
    {
        Converters = { new JsonStringEnumConverter(JsonNamingPolicy.CamelCase) },
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    readonly List<string> mistakes = [];

    public IReadOnlyList<string> Mistakes => mistakes;

    public IEnumerable<string> Pictures => folders.Select(folder => Path.Combine(folder, "img"));

    /// <summary>Reads a file that holds a list of entries.</summary>
    public List<T> ReadList<T>(string file)
    {
        var entries = new List<T>();
        byte[] text = ReadText(file);
        if (text.Length == 0) return entries;
        try
        {
            var reader = new Utf8JsonReader(text, Lenient);
            if (!reader.Read() || reader.TokenType != JsonTokenType.StartArray) throw new JsonException("expected a list");
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            {
                int start = (int)reader.TokenStartIndex;
                // Skip moves to the end of the entry, so that BytesConsumed closes its slice. Each
                // slice is deserialized by itself, so a wrong value in one entry doesn't cost the
                // others.
                reader.Skip();
                if (Read<T>(file, text, start..(int)reader.BytesConsumed) is { } entry) entries.Add(entry);
            }
        }
        catch (JsonException broken)
        {
            // Broken syntax ends the reading, but the entries before it are kept.
            Note(file, broken, linesBefore: 0);
        }
        return entries;
    }

    public T? Read<T>(string file) => ReadText(file) is { Length: > 0 } text ? Read<T>(file, text, ..text.Length) : default;

    /// <summary>Reads words separated by commas. They are in base 64, so that nobody reads them by accident.</summary>
    public string[] ReadWords(string file)
    {
        try
        {
            byte[] words = Convert.FromBase64String(Encoding.UTF8.GetString(ReadText(file)));
            return Encoding.UTF8.GetString(words).Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        }
        catch (FormatException)
        {
            Note(file, "expected words in base 64");
            return [];
        }
    }

    /// <summary>Reads a file as UTF-8; empty if there is nothing to read.</summary>
    byte[] ReadText(string file)
    {
        try
        {
            string text = File.ReadAllText(Find(file));
            if (text == "") Note(file, "the file is empty");
            int unreadable = text.IndexOf('\uFFFD');
            if (unreadable >= 0) Note(file, "a character isn't written in UTF-8", text.AsSpan(0, unreadable).Count('\n') + 1);
            // ReadAllText has dropped any byte order mark, which Utf8JsonReader would refuse.
            return Encoding.UTF8.GetBytes(text);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Note(file, fault.Message);
            return [];
        }
    }

    string Find(string file)
    {
        var places = folders.Select(folder => Path.Combine(folder, file));
        // If no folder has the file, the first path makes ReadAllText fail, and ReadText notes
        // that.
        return places.LastOrDefault(File.Exists) ?? places.First();
    }

    T? Read<T>(string file, byte[] text, Range range)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text.AsSpan(range), Strict);
        }
        catch (JsonException mistake)
        {
            Note(file, mistake, linesBefore: text.AsSpan(0, range.Start.Value).Count((byte)'\n'));
            return default;
        }
    }

    void Note(string file, JsonException mistake, int linesBefore) =>
        Note(file, mistake.Message.Split(" Path: ")[0], linesBefore + mistake.LineNumber.GetValueOrDefault() + 1);

    // After the first mistake in a line, others may only follow from it.
    void Note(string file, string mistake, long? line = null)
    {
        string place = line == null ? file : $"{file}({line})";
        if (!mistakes.Exists(known => known.StartsWith($"{place}: "))) mistakes.Add($"{place}: {mistake}");
    }
}
