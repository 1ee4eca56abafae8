namespace Linxi.Game;

/// <summary>
/// The scene "_prototype": the menu as it was first sketched. It holds no data, and shares nothing with the real one.
/// </summary>
public sealed class DemoMenu : Component
{
    public DemoMain main;
    public DemoTopbar topbar;
    public DemoFirstpage firstpage;
    public DemoArsenal arsenal;
    public DemoUpgrade upgrade;
    public DemoMission mission;

    public static DemoMenu? INSTANCE { get => field.Alive(); private set; }

    protected override void Created() => INSTANCE = this;
}
