namespace Linxi.Game;

/// <summary>Leads to the three pages behind it.</summary>
public sealed class DemoFirstpage : DemoPage
{
    protected override int State => DemoTopbar.FIRSTPAGE;

    public void ArsenalClick() => Leave(Menu.arsenal.Show);

    public void UpgradeClick() => Leave(Menu.upgrade.Show);

    public void MissionClick() => Leave(Menu.mission.Show);

    // Its buttons can still be hit on their way out.
    void Leave(Action showNext)
    {
        if (DemoTopbar.state != State) return;
        Hide();
        showNext();
    }
}
