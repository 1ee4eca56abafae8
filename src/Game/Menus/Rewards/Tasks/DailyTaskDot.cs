namespace Linxi.Game;

/// <summary>The dot on the daily tasks while a reward waits that the player hasn't seen there.</summary>
public sealed class DailyTaskDot : RedDot
{
    protected override bool IsDue => Profile.dailyRewardUnlockNumber < DailyTasks.RewardUnlockNumber() && DailyTasks.canReward();
}
