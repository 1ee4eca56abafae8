namespace Linxi.Game;

/// <summary>A picture card that leads to another screen. It hides when that doesn't exist or has nothing to offer.</summary>
public sealed class FailedTip : Component
{
    public Image picture;
    public Label detailLabel;

    string way = "";

    public void Show(string to, string gun = "", bool isDue = true)
    {
        way = to;
        Owner.Active = isDue && MenuScreens.Find(to) != null;
        if (gun == "") return;
        picture.Texture = MenuWeaponLoader.Picture(gun);
        detailLabel.Text = gun.ToUpperInvariant();
    }

    public void Click()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        Menu.INSTANCE!.Go(way);
    }
}
