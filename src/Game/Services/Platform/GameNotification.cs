/*
 * Keeps a list of due times while the game is minimized and passes each reminder to the platform
 * when its time comes. Minimizing fills the list afresh, and restoring empties it and withdraws
 * what was shown.
 */
namespace Linxi.Game;

/// <summary>Reminds a player who has minimized the game of full energy and of the next daily reward.</summary>
public sealed class GameNotification : Component
{
    readonly List<(double Due, string Word)> reminders = [];

    protected override void Step()
    {
        if (Input.Happened(InputKind.Minimised)) Pause();
        if (Input.Happened(InputKind.Restored)) Cancel();
        // FindIndex gives -1 if nothing is due, which ends the step; otherwise one reminder is
        // sent per step.
        if (reminders.FindIndex(reminder => Clock.Uptime >= reminder.Due) is not (>= 0 and var due)) return;
        IPlatform.Current?.Remind(WordResources.GetWord(reminders[due].Word));
        reminders.RemoveAt(due);
    }

    void Pause()
    {
        Preferences.Flush();
        Cancel();
        var now = ServerClock.Now;
        int missing = Profile.EnergyMax - Profile.Energy;
        // Counts to the next midnight of the server clock: 5400 seconds at 22:30.
        if (Profile.notification1Enable) Add((now.Date.AddDays(1) - now).TotalSeconds, "reminder_daily");
        if (Profile.notificationEnable && missing > 0) Add(missing * EnergyRecovery.SecondsPerEnergy, "reminder_energy");
    }

    void Add(double delay, string word) => reminders.Add((Clock.Uptime + delay, word));

    void Cancel()
    {
        reminders.Clear();
        IPlatform.Current?.Remind(null);
    }
}
