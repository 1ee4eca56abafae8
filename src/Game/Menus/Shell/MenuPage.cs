namespace Linxi.Game;

/// <summary>A screen that fills the window. One page is open at a time.</summary>
public abstract class MenuPage : MenuAbs
{
    public override void BackClick()
    {
        AudioManager.INSTANCE.Play("UI/back");
        Menu.INSTANCE!.GoBack();
    }
}
