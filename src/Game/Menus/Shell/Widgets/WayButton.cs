namespace Linxi.Game;

/// <summary>Makes its button open a screen. Without a screen that answers, there is no button.</summary>
public sealed class WayButton : Component
{
    public string way = "";
    public string sound = "UI/button1";

    protected override void Created()
    {
        Check();
        Owner.Require<Button>().Clicked += Follow;
    }

    /// <summary>Call when the way may have opened or closed since, such as that to an offer.</summary>
    public void Check() => Owner.Active = MenuScreens.Find(way) != null;

    void Follow()
    {
        AudioManager.INSTANCE.Play(sound);
        Menu.INSTANCE?.Go(way);
    }
}
