namespace Linxi.Game.Tests;

static class KnownReward
{
    /// <summary>Everything in a reward string of the game's tables exists and can be had.</summary>
    public static void Check(string reward) => Assert.All(RewardItem.Parse(reward), item =>
    {
        bool isWeapon = ProfileGunConfigs.IsAvailable(item.IsSkin ? item.Info : item.Kind);
        bool isMoney = item.Kind is "cash" or "gold" or "silver" or "cap";
        Assert.True(isWeapon || item.Amount > 0 && (isMoney || ProfileItemConfigs.GetItemData(item.Kind) != null), $"{item}");
    });

    /// <summary>In gems: items at their price, and a hundred coins a gem.</summary>
    public static double Worth(string reward) => RewardItem.Parse(reward).Sum(item => item.Kind switch
    {
        "cash" => item.Amount!.Value / 100.0,
        "gold" => item.Amount!.Value,
        _ => item.Amount!.Value * ProfileItemConfigs.GetItemData(item.Kind)!.cost,
    });
}
