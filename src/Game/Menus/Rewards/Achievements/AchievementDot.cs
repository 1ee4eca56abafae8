namespace Linxi.Game;

/// <summary>An achievement's reward waits.</summary>
public sealed class AchievementDot : RedDot
{
    protected override bool IsDue => Achievements.canReward;
}
