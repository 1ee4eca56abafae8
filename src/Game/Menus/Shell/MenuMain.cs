/*
 * Shows the mail and more-game buttons as the configuration allows and passes clicks on. Refresh
 * decides which are visible; isShown, once set by Show, is not cleared here.
 */
namespace Linxi.Game;

/// <summary>The title page.</summary>
[MenuScreen(0, "main", View = "Town")]
public sealed class MenuMain : MenuPage
{
    public SceneObject btnMail, btnMoreGame;
    public Grid rightGrid;

    /// <summary>Since the program has started.</summary>
    public static bool isShown { get; private set; }

    public override void Show()
    {
        isShown = true;
        base.Show();
    }

    public override void Refresh()
    {
        btnMail.Active = ChinaConfigure.data.supportAddress != "";
        btnMoreGame.Active = ChinaConfigure.HaveMoreGame;
        // Comes after both Active flags, so that the grid is arranged with the buttons' new
        // visibility.
        rightGrid.Arrange();
    }

    public override void BackClick()
    {
        AudioManager.INSTANCE.Play("UI/back");
        // The exit box opens from the callback of the request, not directly on the click.
        ActivityMessage.SendClickRequest("EXIT", act: _ => AndroidExitBox.Show());
    }

    public void MailClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        MailController.SendMail();
    }

    public void ClickMoreGame()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        ActivityMessage.SendClickRequest("MOREGAME");
    }
}
