using System.Text.Json;

namespace Linxi.Game;

/// <summary>Recovers what can be parsed of JSON with a syntax error.</summary>
static class JsonSalvage
{
    /// <summary>The text up to the last complete row before the error, with its brackets closed; empty without one.</summary>
    public static byte[] UpToLastCompleteRow(byte[] text)
    {
        var reader = new Utf8JsonReader(text, new() { CommentHandling = JsonCommentHandling.Skip });
        var closers = new Stack<byte>();
        int length = 0;
        byte[] closing = [];
        try
        {
            while (reader.Read())
            {
                if (reader.TokenType == JsonTokenType.StartArray) closers.Push((byte)']');
                else if (reader.TokenType == JsonTokenType.StartObject) closers.Push((byte)'}');
                else if (reader.TokenType is JsonTokenType.EndArray or JsonTokenType.EndObject) closers.Pop();

                bool isBetweenRows = !closers.TryPeek(out byte innermost) || innermost == ']';
                if (!isBetweenRows) continue;
                length = (int)reader.BytesConsumed;
                closing = closers.ToArray();
            }
        }
        catch (JsonException)
        {
            // The caller has reported it.
        }
        return [.. text.AsSpan(0, length), .. closing];
    }
}
