namespace Linxi.Game;

/// <summary>An urgent message whose text may change while it is shown. A less important one never replaces it.</summary>
public static class AdvanceMessage
{
    static Box? shown;
    static int currentPriority;

    public static bool CanShow(int priority) => shown is not { IsEnded: false } || priority >= currentPriority;

    /// <returns>The box, whose text may be changed, or null while a more important message is shown.</returns>
    public static Box? Show(string text, int priority, Action? onOk = null)
    {
        if (!CanShow(priority)) return null;
        shown?.Close();
        currentPriority = priority;
        return shown = MessageBox.Show(MessageBox.TAG_ADVANCE_MESSAGE, message: text, onOk: onOk);
    }
}
