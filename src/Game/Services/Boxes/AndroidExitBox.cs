/*
 * Builds a confirmation box that calls RealNameController.ExitGame only when accepted.
 */
namespace Linxi.Game;

/// <summary>Asks before the game ends.</summary>
public static class AndroidExitBox
{
    public static void Show()
    {
        // Flushing comes first, as IsSaved is read afterwards to choose the box's text.
        Preferences.Flush();
        new Box
        {
            Title = WordResources.GetWord("box_exit"),
            Text = WordResources.GetWord(Preferences.IsSaved ? "box_exit_text" : "box_exit_unsaved"),
            Picture = "icon_exit",
            Ok = WordResources.GetWord("menu_quit"),
            Cancel = WordResources.GetWord("box_cancel"),
            Accepted = RealNameController.ExitGame,
        }.Show();
    }
}
