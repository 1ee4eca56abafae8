/*
 * Passes its arguments to InputBox.Show in that method's order, adding LongestName as the limit.
 */
namespace Linxi.Game;

/// <summary>Asks the player for a name.</summary>
public static class AndroidInputNameBox
{
    public const int LongestName = 16;

    public static void Show(string current, string title, string content, Action<string> submit, Action? cancel = null) =>
        InputBox.Show(title, content, submit, cancel, current, LongestName);
}
