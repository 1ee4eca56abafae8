/*
 * Binds a row to the task that MenuDailyTask passes in: Show displays progress while the state is
 * Far and the button once it is Ready, and RewardClick collects that same task.
 */
namespace Linxi.Game;

/// <summary>One task with its progress, or the button that collects its reward.</summary>
public sealed class MenuDailyTaskItem : Component
{
    public Claimable tile;
    public Sprite icon;
    public Label titleLabel, rewardLabel, progLabel;
    public Bar progBar;
    public Button rewardObj;

    DailyTask task = null!;

    public void Show(DailyTask shown)
    {
        task = shown;
        var state = task.Status;
        tile.Show(state);
        titleLabel.Text = WordResources.Format($"task_{task.kind}", task.target);
        rewardLabel.Text = RewardRow.Text(task.reward);
        // Whole-number division rounds down, so 2 of 3 shows 66%, and 100% needs the full target.
        progLabel.Text = $"{(long)task.Current * 100 / task.target}%";
        progBar.Value = (float)task.Current / task.target;
        progBar.Owner.Active = progLabel.Owner.Active = state == RewardState.Far;
        rewardObj.Owner.Active = state == RewardState.Ready;
    }

    public void RewardClick()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        if (!DailyTasks.Reward(task)) return;
        rewardObj.Owner.Active = false;
        tile.Take();
    }
}
