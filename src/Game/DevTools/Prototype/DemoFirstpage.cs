namespace Linxi.Game;

/// <summary>The prototype's first page, which leads to three others.</summary>
public sealed class DemoFirstpage : DemoPage
{
    protected override int State => DemoTopbar.FIRSTPAGE;

    public void ArsenalClick() => Leave(Menu.arsenal.Show);

    public void UpgradeClick() => Leave(Menu.upgrade.Show);

    public void MissionClick() => Leave(Menu.mission.Show);

    // The buttons can still be clicked while they leave.
    void Leave(Action showNext)
    {
        if (DemoTopbar.state != State) return;
        Hide();
        showNext();
    }
}
