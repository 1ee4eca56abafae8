using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>Sniper rifles cost silver, and hardly anything but a sniper mission's first clear pays it.</summary>
public sealed class SniperPayTests
{
    [Fact]
    public void Each_mission_pays_for_the_weapon_that_the_next_one_asks_for()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        foreach (var mission in StgDataMapResource.INSTANCE.dataMap[0].sniper.datas)
        {
            var plan = ProfileGunConfigs.SRifleArray.Select(gun => GunPlan.For(gun, mission.GetRecommandWeaponScore()))
                .OfType<GunPlan>().MinBy(CostOf)!;
            int cost = CostOf(plan);
            Assert.True(cost <= Profile.Silver, $"{mission.configureName}: {plan.Gun} for {cost} of {Profile.Silver} silver");
            plan.Take();
            ProfileGunData.GetGunData(plan.Gun).isOwned = true;
            Profile.UpdateSilver(mission.baseReward - cost);
        }

        // Whoever has cleared them all can have the best one.
        Assert.InRange(Profile.Silver, ProfileGunConfigs.SRifleArray.Max(PriceOf), 1000);
    }

    static int CostOf(GunPlan plan) =>
        (int)plan.Cost + (ProfileGunData.GetGunData(plan.Gun).isOwned ? 0 : PriceOf(plan.Gun));

    static int PriceOf(string gun) => GunDeals.PriceOf(gun, MoneyType.Silver)!.Value.Amount;
}
