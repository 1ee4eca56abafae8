namespace Linxi.Game;

/// <summary>Shows the remaining time of an offer, in red towards the end. It is hidden for an offer without an end.</summary>
public sealed class SaleClock : Component
{
    const int WarningRemain = 7200;

    public Label timeLabel;

    int? shown;

    /// <param name="seconds">The seconds left, or null to hide the clock.</param>
    public void Show(int? seconds)
    {
        if (seconds == shown && Owner.Active == (seconds != null)) return;
        shown = seconds;
        Owner.Active = seconds != null;
        if (seconds is { } left) timeLabel.Text = Text(left);
    }

    public static string Text(int seconds) =>
        (seconds <= WarningRemain ? StyleSheet.Tag("danger") : "") + CommonTools.FormatTime(seconds);
}
