/*
 * Cleans the name a player types, masks it if it contains a forbidden word, and inserts or
 * overwrites the player's stored name.
 */
using System.Globalization;
using System.Text;

namespace Linxi.Server;

/// <summary>The names that players show to each other.</summary>
sealed class Players(Database database, string[] forbiddenWords)
{
    const int LongestName = 16;
    const string Hidden = "***";

    public string SetName(RequestContext context)
    {
        Name(context.Player, context.Text);
        return Reply.Done;
    }

    public void Name(byte[] player, string typed) => database.Execute($"""
        INSERT INTO players (player, name) VALUES ({player}, {Clean(typed)}) ON CONFLICT DO UPDATE SET name = excluded.name
        """);

    // The game's labels use square brackets for colour markup.
    string Clean(string typed)
    {
        // Counting runes instead of chars keeps the cut at 16 from splitting a surrogate pair.
        string name = string.Concat(typed.EnumerateRunes()
            .Where(sign => sign.Value is not ('[' or ']'))
            .Where(sign => Rune.GetUnicodeCategory(sign) is not (UnicodeCategory.Control or UnicodeCategory.Format))
            .Take(LongestName));
        // The check needs the cleaned name: "b[a]d" has become "bad" by now and matches that word.
        return Array.Exists(forbiddenWords, name.Contains) ? Hidden : name;
    }
}
