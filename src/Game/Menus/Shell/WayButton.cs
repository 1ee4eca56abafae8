namespace Linxi.Game;

/// <summary>Makes its button open a screen. Without a screen that answers, there is no button.</summary>
public sealed class WayButton : Component
{
    public string way = "";
    public string sound = "UI/button1";

    protected override void Created()
    {
        Owner.Active = MenuScreens.Find(way) != null;
        Owner.Require<Button>().Clicked += Follow;
    }

    void Follow()
    {
        AudioManager.INSTANCE.Play(sound);
        Menu.INSTANCE?.Go(way);
    }
}
