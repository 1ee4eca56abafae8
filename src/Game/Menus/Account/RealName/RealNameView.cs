namespace Linxi.Game;

/// <summary>Shows the messages of the real-name rules, on the first screen and in the menu.</summary>
public sealed class RealNameView : Component
{
    static RealNameMessage? message;
    static Box? shown;

    protected override void Created() => (RealNameController.Told, RealNameController.Asked) = (Tell, MenuRealName.Open);

    protected override void Step()
    {
        RealNameController.INSTANCE?.SetMenuOpen(Menu.INSTANCE != null);
        if (shown is { IsEnded: false }) shown.Text = message!.Text();
    }

    // Called repeatedly as long as the message applies.
    static void Tell(RealNameMessage next)
    {
        string text = next.Text();
        if (MenuRealName.IsOpen || shown is { IsEnded: false } && shown.Text == text) return;
        if (AdvanceMessage.Show(text, priority: next.Accepted == null ? 0 : 1, next.Accepted) is { } box)
            (message, shown) = (next, box);
    }
}
