/*
 * Parses goods into pairs of kind and info, and keeps the written text for ToString.
 */
using System.Text.Json.Serialization;

namespace Linxi.Server;

/// <summary>Goods, written "cash,500;gold,10;texture,AK47".</summary>
[JsonConverter(typeof(ParsingConverter<Reward>))]
sealed record Reward(string Text, List<(string Kind, string Info)> Items) : IParsedFromText<Reward>
{
    public static Reward Parse(string text)
    {
        var items = text.Split(';').Select(item => item.Split(',')).ToList();
        // An empty text or a trailing ";" leaves an item with a single part, so both are refused.
        if (items.Any(item => item.Length != 2 || item.Any(string.IsNullOrWhiteSpace)))
            throw new FormatException("expected a reward such as \"cash,500;gold,10\"");
        return new(text, [.. items.Select(item => (item[0], item[1]))]);
    }

    public override string ToString() => Text;
}
