namespace Linxi.Game;

/// <summary>Asks before the game ends.</summary>
public static class AndroidExitBox
{
    public static void Show()
    {
        new Box
        {
            Title = WordResources.GetWord("box_exit"),
            Text = WordResources.GetWord("box_exit_text"),
            Picture = "icon_exit",
            Ok = WordResources.GetWord("menu_quit"),
            Cancel = WordResources.GetWord("box_cancel"),
            Accepted = RealNameController.ExitGame,
        }.Show();
        Preferences.Flush();
    }
}
