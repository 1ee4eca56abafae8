namespace Linxi.Game;

/// <summary>Today's tasks.</summary>
[MenuScreen(1008, "tasks")]
public sealed class MenuDailyTask : MenuPopup
{
    /// <summary>In the order of the table.</summary>
    public List<MenuDailyTaskItem> items = [];

    public override void Show()
    {
        Profile.CheckDay();
        base.Show();
        // The mark on the mission screen tells only of what has been reached since.
        Profile.dailyRewardUnlockNumber = DailyTasks.RewardUnlockNumber();
        Profile.UpdateDailyTask();
    }

    public override void Refresh()
    {
        foreach (var (item, task) in items.Zip(DailyTasks.All))
            item.Show(task);
    }
}
