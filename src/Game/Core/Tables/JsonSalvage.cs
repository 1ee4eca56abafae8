using System.Text.Json;

namespace Linxi.Game;

/// <summary>Makes sound JSON of a text that has a slip in its syntax.</summary>
static class JsonSalvage
{
    /// <summary>The text up to the last row that is whole before the slip, with its brackets closed; empty without one.</summary>
    public static byte[] UpToLastWholeRow(byte[] text)
    {
        var reader = new Utf8JsonReader(text);
        var closers = new Stack<byte>();
        var (length, ending) = (0, Array.Empty<byte>());
        try
        {
            while (reader.Read())
            {
                if (reader.TokenType == JsonTokenType.StartArray) closers.Push((byte)']');
                else if (reader.TokenType == JsonTokenType.StartObject) closers.Push((byte)'}');
                else if (reader.TokenType is JsonTokenType.EndArray or JsonTokenType.EndObject) closers.Pop();

                bool isBetweenRows = !closers.TryPeek(out byte innermost) || innermost == ']';
                if (isBetweenRows) (length, ending) = ((int)reader.BytesConsumed, closers.ToArray());
            }
        }
        catch (JsonException)
        {
            // This is the slip, and the caller has reported it.
        }
        return [.. text.AsSpan(0, length), .. ending];
    }
}
