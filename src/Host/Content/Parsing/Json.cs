using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Linxi.Host;

/// <summary>JSON to and from public fields, by name. Unknown keys are skipped; a value of the wrong kind throws.</summary>
[ProcessWide]
public static class Json
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepOnlyFields } },
    };

    /// <exception cref="JsonException">The text is no JSON, or not of this shape.</exception>
    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options) ?? throw new JsonException("null");

    /// <summary>
    /// Parses a text from outside. Null when it is empty, no JSON, or not of this shape; a byte-order mark is allowed.
    /// </summary>
    public static T? ReadOrNull<T>(string text) where T : class
    {
        text = WithoutByteOrderMark(text);
        if (text == "") return null;
        try
        {
            return Read<T>(text);
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>The text without a byte-order mark and without surrounding whitespace.</summary>
    public static string WithoutByteOrderMark(string text)
    {
        string trimmed = text.Trim();
        return trimmed.StartsWith('\uFEFF') ? trimmed[1..] : trimmed;
    }

    /// <summary>Parses a single row, for tables that have to survive an invalid one.</summary>
    public static T Read<T>(JsonElement row) => row.Deserialize<T>(Options) ?? throw new JsonException("null");

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    static void KeepOnlyFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        foreach (var member in type.Properties.Where(member => member.AttributeProvider is not FieldInfo).ToList())
            type.Properties.Remove(member);
    }
}
