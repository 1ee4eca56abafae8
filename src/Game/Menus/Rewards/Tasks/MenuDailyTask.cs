namespace Linxi.Game;

/// <summary>The screen of today's tasks.</summary>
[MenuScreen(1008, "tasks")]
public sealed class MenuDailyTask : MenuPopup
{
    /// <summary>The rows, in the order of the task table.</summary>
    public List<MenuDailyTaskItem> items = [];

    public override void Show()
    {
        Profile.CheckDay();
        base.Show();
        // The dot on the mission screen then only shows for tasks that are completed later.
        Profile.dailyRewardUnlockNumber = DailyTasks.RewardUnlockNumber();
        Profile.UpdateDailyTask();
    }

    public override void Refresh()
    {
        foreach (var (item, task) in items.Zip(DailyTasks.All))
            item.Show(task);
    }
}
