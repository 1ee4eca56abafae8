namespace Linxi.Game;

/// <summary>The time that an event has left, red near its end. It counts down only while it can be seen.</summary>
public sealed class EventClock : Component
{
    const int WarningSeconds = 600;

    public Label timeLabel;

    /// <summary>Called when the event is over.</summary>
    public Action? ended { get; set; }

    NoticeProgressData? watched;
    string name = "";

    public void Watch(NoticeProgressData? shown)
    {
        if (shown == watched) return;
        TickCounter.RemoveActions(name, TickAction, EndAction);
        watched = shown;
        name = shown?.CountDown() ?? "";
        TickCounter.AddEndAction(name, EndAction);
        TickCounter.AddTickAction(name, TickAction);
    }

    protected override void Disabled() => Watch(null);

    void TickAction(int seconds, string time) =>
        timeLabel.Text = (seconds <= WarningSeconds ? StyleSheet.Tag("danger") : "") + time;

    void EndAction() => ended?.Invoke();
}
