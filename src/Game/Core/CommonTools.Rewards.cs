namespace Linxi.Game;

// Reward strings such as "cash,500;gold,10;P90,P90;texture,AK47". Profile.Grant gives them to the player.
public static partial class CommonTools
{
    /// <summary>Joins two rewards, with the amounts of each kind summed. Skins and weapons stay separate.</summary>
    public static string AddReward(string rewardA, string rewardB)
    {
        if (string.IsNullOrWhiteSpace(rewardA)) return rewardB;
        if (string.IsNullOrWhiteSpace(rewardB)) return rewardA;
        var kinds = RewardItem.Parse($"{rewardA};{rewardB}").GroupBy(item => item.IsSkin ? item.ToString() : item.Kind);
        return string.Join(';', kinds.Select(Merge));

        static RewardItem Merge(IEnumerable<RewardItem> same)
        {
            var first = same.First();
            if (first.IsSkin || first.IsNamedTwice) return first;
            return first with { Info = same.Aggregate(0, (sum, item) => Add(sum, item.Amount ?? 1)).ToString() };
        }
    }

    /// <summary>Sums of goods stop at the largest number instead of becoming debts.</summary>
    public static int Add(int a, int b) => int.CreateSaturating((long)a + b);

    public static string RemoveUnusedRewardString(string reward) =>
        string.Join(';', RewardItem.Parse(reward).Where(item => item.Info.Length > 0 && item.Amount != 0));
}
