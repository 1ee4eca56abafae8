namespace Linxi.Game;

/// <summary>The button that starts a mission, with the energy that it costs.</summary>
public sealed class MenuMissionStartButton : Component
{
    public Label costLabel;

    public void SetEnabled(bool enable, int energy)
    {
        Owner.Require<Button>().Usable = enable;
        costLabel.Text = $"{energy}";
    }
}
