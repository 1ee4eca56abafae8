using System.Text.Json;
using System.Text.Json.Serialization;

namespace Linxi.Server;

interface IParsedFromText<T>
{
    /// <summary>Parses the text, or throws a FormatException that says what was expected.</summary>
    static abstract T Parse(string text);
}

/// <summary>Reads a value that is written as a single text in JSON.</summary>
sealed class ParsingConverter<T> : JsonConverter<T> where T : IParsedFromText<T>
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        try
        {
            return T.Parse(reader.TokenType == JsonTokenType.String ? reader.GetString()! : "");
        }
        catch (FormatException expected)
        {
            throw new JsonException(expected.Message);
        }
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        throw new NotSupportedException();
}
