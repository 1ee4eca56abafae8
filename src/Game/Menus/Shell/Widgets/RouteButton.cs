namespace Linxi.Game;

/// <summary>Makes its button open a screen. Without a screen that answers, there is no button.</summary>
public sealed class RouteButton : Component
{
    public string route = "";
    public string sound = "UI/button1";

    protected override void Created()
    {
        Check();
        Owner.Require<Button>().Clicked += Follow;
    }

    /// <summary>Call when the route may have opened or closed since, such as that to an offer.</summary>
    public void Check() => Owner.Active = MenuScreens.Find(route) != null;

    void Follow()
    {
        AudioManager.INSTANCE.Play(sound);
        Menu.INSTANCE?.Go(route);
    }
}
