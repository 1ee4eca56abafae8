using System.Text.RegularExpressions;

namespace Linxi.Game;

/// <summary>Removes personal data from a text that others may see on the screen.</summary>
static partial class PrivateText
{
    const string Hidden = "***";

    /// <summary>Matches numbers of phones and of identity cards, old and new.</summary>
    [GeneratedRegex(@"(?<!\d)(1[3-9]\d{9}|\d{15}(\d{2}[\dXx])?)(?!\d)")]
    private static partial Regex Numbers { get; }

    public static string Hide(string text)
    {
        if (Profile.userID != "") text = text.Replace(Profile.userID, Hidden, StringComparison.OrdinalIgnoreCase);
        return Numbers.Replace(text, Hidden);
    }
}
