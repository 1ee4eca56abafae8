namespace Linxi.Game;

/// <summary>The reward for one range of ranks.</summary>
public sealed class MenuMissionActRankItem : Component
{
    const int Medals = 3;
    const float GoodsLeft = 132;

    public Sprite medalSprite;
    public Label rankLabel;
    public RewardRow reward;

    /// <param name="preRankReward">The range before this one, or null for the first.</param>
    public void Set(MissionActRankRewardData? preRankReward, MissionActRankRewardData rankReward)
    {
        int value = rankReward.rankValueNumber, before = preRankReward?.rankValueNumber ?? 0;
        bool isRange = preRankReward?.IsPercentage == rankReward.IsPercentage && value - before >= 2;
        string word = (rankReward.IsPercentage ? "act_percent" : "act_place") + (isRange ? "_range" : "");
        rankLabel.Text = WordResources.Format(word, value, rankReward.IsPercentage ? before : before + 1);
        bool hasMedal = !rankReward.IsPercentage && !isRange && value is > 0 and <= Medals;
        medalSprite.Owner.Active = hasMedal;
        if (hasMedal) medalSprite.Image = $"rank_{value}";
        reward.Show($"{rankReward}");
        reward.AlignLeft(GoodsLeft);
    }
}
