namespace Linxi.Game;

/// <summary>The player's result in an area's last activity.</summary>
public sealed class MissionActHistoryData
{
    internal sealed class Reward
    {
        public string rewardType = "", rewardInfo = "";
    }

    /// <summary>The unclaimed rewards for the player's place: a list as JSON text.</summary>
    public string historyRewards = "";
    public required int preRank, preScore, preScoreTotal;

    /// <summary>The unclaimed rewards as a reward string.</summary>
    public string GetRewardString() => string.Join(';', (Json.ReadOrNull<Reward[]>(historyRewards) ?? []).OfType<Reward>()
        .Select(reward => $"{reward.rewardType},{reward.rewardInfo}"));
}
