/*
 * Wraps a Box with an input field and passes the typed text to a callback when the player accepts.
 */
namespace Linxi.Game;

/// <summary>Asks the player for a line of text.</summary>
public static class InputBox
{
    public static void Show(string title, string content, Action<string> submit, Action? cancel = null, string current = "",
        int limit = 32)
    {
        // Assigned first so that the lambda can capture it; Input is read only on acceptance,
        // after any edits.
        Box box = null!;
        box = new Box
        {
            Title = title,
            Text = content,
            Input = current,
            InputLimit = limit,
            Ok = WordResources.GetWord("box_ok"),
            Cancel = WordResources.GetWord("box_cancel"),
            Accepted = () => submit(box.Input!),
            Cancelled = cancel,
        };
        box.Show();
    }
}
