using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;

namespace Linxi.Game;

/// <summary>
/// A JSON table that is parsed value by value: an invalid one is reported with its line, and the rest is kept.
/// After a syntax error only the rows before it are.
/// </summary>
public sealed class JsonTable : Table
{
    static readonly JsonDocumentOptions Options = new() { CommentHandling = JsonCommentHandling.Skip };

    readonly byte[] bytes;

    public JsonTable(TextAsset asset) : base(asset.File)
    {
        bytes = Encoding.UTF8.GetBytes(asset.Text);
        try
        {
            // The document is neither disposed nor cloned: its elements point into our bytes, which gives their line numbers.
            Root = JsonDocument.Parse(bytes, Options).RootElement;
        }
        catch (JsonException error)
        {
            Report((int)(error.LineNumber ?? 0), "exception " + error.Message);
            bytes = JsonSalvage.UpToLastCompleteRow(bytes);
            if (bytes.Length > 0) Root = JsonDocument.Parse(bytes, Options).RootElement;
        }
    }

    /// <summary>
    /// The root element; undefined when the text is no JSON. An undefined element has no members or rows, and reads as default.
    /// </summary>
    public JsonElement Root { get; }

    public static JsonTable? Open(string path) => Find(path) is { } asset ? new(asset) : null;

    public JsonElement Member(JsonElement parent, string name) =>
        Is(parent, JsonValueKind.Object) && parent.TryGetProperty(name, out var member) ? member : default;

    public IEnumerable<JsonElement> Rows(JsonElement list) => Is(list, JsonValueKind.Array) ? list.EnumerateArray() : [];

    /// <summary>Reads a table that is a list of rows. Invalid rows are left out.</summary>
    public IEnumerable<T> ReadRows<T>() where T : class => Rows(Root).Select(Read<T>).OfType<T>();

    public T? Read<T>(JsonElement value)
    {
        if (value.ValueKind == JsonValueKind.Undefined) return default;
        try
        {
            return Json.Read<T>(value.GetRawText());
        }
        catch (JsonException error)
        {
            Report(LineOf(value) + (int)(error.LineNumber ?? 0), $"the value at {error.Path} does not fit {typeof(T).Name}");
            return default;
        }
    }

    public void Report(JsonElement value, string problem) => Report(LineOf(value), problem);

    bool Is(JsonElement value, JsonValueKind expected)
    {
        if (value.ValueKind == expected) return true;
        if (value.ValueKind != JsonValueKind.Undefined) Report(value, $"expected {expected}, found {value.ValueKind}");
        return false;
    }

    int LineOf(JsonElement value)
    {
        bytes.AsSpan().Overlaps(JsonMarshal.GetRawUtf8Value(value), out int offset);
        return bytes.AsSpan(0, offset).Count((byte)'\n');
    }
}
