namespace Linxi.Game;

/// <summary>The time that is left of an offer, red towards its end. An offer without an end has no clock.</summary>
public sealed class SaleClock : Component
{
    const int warningRemain = 7200;

    public Label timeLabel;

    int? shown;

    /// <param name="seconds">Null hides it.</param>
    public void Show(int? seconds)
    {
        if (seconds == shown && Owner.Active == (seconds != null)) return;
        shown = seconds;
        Owner.Active = seconds != null;
        if (seconds is { } left) timeLabel.Text = Text(left);
    }

    public static string Text(int seconds) =>
        (seconds <= warningRemain ? StyleSheet.Tag("danger") : "") + CommonTools.FormatTime(seconds);
}
