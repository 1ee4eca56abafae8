namespace Linxi.Game;

/// <summary>A day on the month card.</summary>
public sealed class MonthCardHole : Component
{
    public Label dayLabel;
    public RewardStamp punch;
    public SceneObject next;

    public void Show(int day, bool isPunched, bool isDue)
    {
        bool isTaken = isPunched && next.Active;
        dayLabel.Text = $"{day}";
        dayLabel.Owner.Active = !isPunched;
        next.Active = isDue;
        if (isTaken) punch.Press();
        else punch.Owner.Active = isPunched;
    }
}
