namespace Linxi.Game;

/// <summary>The dot on the achievements while a reward can be taken.</summary>
public sealed class AchievementDot : RedDot
{
    protected override bool IsDue => Achievements.canReward;
}
