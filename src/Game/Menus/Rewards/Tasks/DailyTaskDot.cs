namespace Linxi.Game;

/// <summary>More tasks have been done than when the player last looked, and a reward waits.</summary>
public sealed class DailyTaskDot : RedDot
{
    protected override bool IsDue => Profile.dailyRewardUnlockNumber < DailyTasks.RewardUnlockNumber() && DailyTasks.canReward();
}
