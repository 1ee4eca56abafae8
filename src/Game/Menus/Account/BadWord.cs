using System.Text;

namespace Linxi.Game;

/// <summary>
/// The words that no player's name may contain. Their list ships scrambled, so that nobody reads it by accident.
/// </summary>
public static class BadWord
{
    const string ListPath = "GameData/China/badword";
    const int SkipModulus = 118, SkipInstead = 72;

    static string[]? set;

    public static bool ContainBad(string text)
    {
        set ??= Load();
        return Array.Exists(set, word => text.Contains(word, StringComparison.Ordinal));
    }

    static string[] Load()
    {
        if (Assets.Get<TextAsset>(ListPath)?.Text is not { } scrambled) return [];
        try
        {
            string words = Encoding.UTF8.GetString(SimpleDecode(Convert.FromBase64String(scrambled.Trim())));
            return [.. words.Split(',').Where(word => !string.IsNullOrWhiteSpace(word)).Distinct()];
        }
        catch (FormatException)
        {
            Log.Warning("The list of forbidden words is damaged");
            return [];
        }
    }

    /// <summary>
    /// Removes the leading noise, whose length the key's first part tells, and XORs the rest with its second part.
    /// </summary>
    static byte[] SimpleDecode(byte[] bytes)
    {
        string[] key = ChinaConfigure.data.wordKey.Split(',');
        if (key is not [{ Length: > 6 } first, { Length: > 0 } second]) return [];
        int skip = first[6] % SkipModulus is > 0 and var remainder ? remainder : SkipInstead;
        byte[] pad = Encoding.UTF8.GetBytes(second);
        return [.. bytes.Skip(skip).Select((value, index) => (byte)(value ^ pad[index % pad.Length]))];
    }
}
