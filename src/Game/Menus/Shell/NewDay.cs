/*
 * Resets daily tasks and video allowances when the current day differs from that of
 * Profile.lastGameDate, which then takes the current time.
 */
namespace Linxi.Game;

/// <summary>Begins the daily tasks and allowances anew.</summary>
public sealed class NewDay : MenuStart
{
    public override int Order => 0;

    public override void Run()
    {
        if (TimeData.DayOf(Profile.lastGameDate) == TimeData.DayOf(Clock.Utc)) return;
        Profile.lastGameDate = Clock.Utc;
        Profile.UpdateBase();
        Profile.ResetDailyTask();
        Profile.ResetVideoMulti();
    }
}
