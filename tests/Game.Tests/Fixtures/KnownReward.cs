namespace Linxi.Game.Tests;

static class KnownReward
{
    /// <summary>Checks that everything in a reward string exists and can be had.</summary>
    public static void Check(string reward) => Assert.All(RewardItem.Parse(reward), item =>
    {
        bool isWeapon = ProfileGunConfigs.IsAvailable(item.IsSkin ? item.Info : item.Kind);
        bool isMoney = item.Kind is "cash" or "gold" or "silver" or "cap";
        Assert.True(isWeapon || item.Amount > 0 && (isMoney || ProfileItemConfigs.GetItemData(item.Kind) != null), $"{item}");
    });

    /// <summary>The amount of one kind in a reward string.</summary>
    public static int Amount(string reward, string kind) =>
        RewardItem.Parse(reward).Where(item => item.Kind == kind).Sum(item => item.Amount ?? 0);

    /// <summary>The worth of a reward in gems: items at their price, and a hundred coins a gem.</summary>
    public static double Worth(string reward) => RewardItem.Parse(reward).Sum(Worth);

    /// <inheritdoc cref="Worth(string)"/>
    public static double Worth(RewardItem item) => item.Amount!.Value * item.Kind switch
    {
        "cash" => 0.01,
        "gold" => 1,
        _ => ProfileItemConfigs.GetItemData(item.Kind)!.cost,
    };
}
