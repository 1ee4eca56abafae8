namespace Linxi.Game;

/// <summary>How the player did in an area's last activity.</summary>
public sealed class MissionActHistoryData
{
    internal sealed class Reward
    {
        public string rewardType = "", rewardInfo = "";
    }

    /// <summary>A list as JSON text: what the place has earned and nobody has claimed.</summary>
    public string historyRewards = "";
    public required int preRank, preScore, preScoreTotal;

    /// <summary>As a reward string.</summary>
    public string GetRewardString() => string.Join(';', (Json.ReadOrNull<Reward[]>(historyRewards) ?? []).OfType<Reward>()
        .Select(reward => $"{reward.rewardType},{reward.rewardInfo}"));
}
