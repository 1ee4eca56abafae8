using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Linxi.Server;

/// <summary>Reads the files that designers and operators write. All mistakes in them are reported together.</summary>
sealed class CalendarFolder(string[] folders)
{
    static readonly JsonReaderOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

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

    public IEnumerable<string> Pictures => folders.Select(folder => Path.Combine(folder, "img"));

    /// <summary>Reads a file that holds a list of entries.</summary>
    public List<T> ReadList<T>(string file)
    {
        byte[] text = File.ReadAllBytes(Find(file));
        var entries = new List<T>();
        try
        {
            var reader = new Utf8JsonReader(text, Lenient);
            if (!reader.Read() || reader.TokenType != JsonTokenType.StartArray) throw new JsonException("expected a list");
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            {
                int start = (int)reader.TokenStartIndex;
                reader.Skip();
                if (Read<T>(file, text, start..(int)reader.BytesConsumed) is { } entry) entries.Add(entry);
            }
        }
        catch (JsonException broken)
        {
            Note(file, 0, broken);
        }
        return entries;
    }

    public T? Read<T>(string file)
    {
        byte[] text = File.ReadAllBytes(Find(file));
        return Read<T>(file, text, ..text.Length);
    }

    /// <summary>Reads words separated by commas. They are in base 64, so that nobody reads them by accident.</summary>
    public string[] ReadWords(string file)
    {
        if (!File.Exists(Find(file))) return [];
        try
        {
            byte[] words = Convert.FromBase64String(File.ReadAllText(Find(file)));
            return Encoding.UTF8.GetString(words).Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        }
        catch (FormatException)
        {
            mistakes.Add($"{file}: expected words in base 64");
            return [];
        }
    }

    public void ThrowMistakes()
    {
        if (mistakes.Count > 0) throw new WrongCalendar(string.Join('\n', mistakes));
    }

    string Find(string file)
    {
        var places = folders.Select(folder => Path.Combine(folder, file));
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
            Note(file, text.AsSpan(0, range.Start.Value).Count((byte)'\n'), mistake);
            return default;
        }
    }

    void Note(string file, int linesBefore, JsonException mistake)
    {
        long line = linesBefore + mistake.LineNumber.GetValueOrDefault() + 1;
        mistakes.Add($"{file}({line}): {mistake.Message.Split(" Path: ")[0]}");
    }
}

/// <summary>Lists the mistakes in the calendar, each with its file and line.</summary>
public sealed class WrongCalendar(string mistakes) : Exception(mistakes);
