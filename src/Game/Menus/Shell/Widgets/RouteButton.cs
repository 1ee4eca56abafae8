namespace Linxi.Game;

/// <summary>Makes its button open a screen. The button is hidden while no screen answers the route.</summary>
public sealed class RouteButton : Component
{
    public string route = "";
    public string sound = "UI/button1";

    protected override void Created()
    {
        Check();
        Owner.Require<Button>().Clicked += Follow;
    }

    /// <summary>Shows or hides the button. Call it when the route may have opened or closed, such as that of an offer.</summary>
    public void Check() => Owner.Active = MenuScreens.Find(route) != null;

    void Follow()
    {
        AudioManager.INSTANCE.Play(sound);
        Menu.INSTANCE?.Go(route);
    }
}
