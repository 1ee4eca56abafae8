/*
 * Shows the energy against its maximum and a countdown to the next gain, and redraws when Step
 * finds that Profile.Energy differs from the value last shown.
 */
namespace Linxi.Game;

/// <summary>Shows the energy and when more comes, and offers something to eat.</summary>
[MenuScreen(1004, "energy")]
public sealed class MenuEnergy : MenuPopup
{
    public Label energyLabel;
    public Countdown next;
    public Button eat;

    int shown;

    public override void Refresh()
    {
        shown = Profile.Energy;
        energyLabel.Text = $"{Profile.Energy}/{Profile.EnergyMax}";
        next.Until = EnergyRecovery.NextAt;
        eat.Usable = Profile.Energy < Profile.EnergyMax;
    }

    public void EatClick()
    {
        // This pop-up is told to close before the box opens.
        CloseClick();
        MessageBox.Show(MessageBox.TAG_EAT_FOOD);
    }

    protected override void Step()
    {
        if (shown != Profile.Energy) Refresh();
    }
}
