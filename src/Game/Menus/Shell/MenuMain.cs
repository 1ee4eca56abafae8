namespace Linxi.Game;

/// <summary>The title page.</summary>
[MenuScreen(0, "main", View = "Town")]
public sealed class MenuMain : MenuPage
{
    public override void BackClick()
    {
        AudioManager.INSTANCE.Play("UI/back");
        ActivityMessage.SendClickRequest("EXIT", act: _ => AndroidExitBox.Show());
    }
}
