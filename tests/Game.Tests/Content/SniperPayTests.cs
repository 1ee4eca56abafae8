namespace Linxi.Game.Tests;

/// <summary>Sniper rifles cost silver, and hardly anything but a sniper mission's first clear pays it.</summary>
public sealed class SniperPayTests
{
    /// <summary>A rifle at the part levels that bring it to a score, and what is still to be paid for them.</summary>
    sealed record Rifle(string Gun, int[] Levels, int Cost);

    [Fact]
    public void Each_mission_pays_for_the_weapon_that_the_next_one_asks_for()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        foreach (var mission in StgDataMapResource.INSTANCE.dataMap[0].sniper.datas)
        {
            var rifle = ProfileGunConfigs.SRifleArray.Select(gun => Upgraded(gun, mission.GetRecommandWeaponScore()))
                .OfType<Rifle>().MinBy(rifle => rifle.Cost)!;
            Assert.True(rifle.Cost <= Profile.Silver, $"{mission.configureName}: {rifle} with {Profile.Silver} silver");
            ProfileGunData.SetGunData(rifle.Gun, new ProfileGunData { isOwned = true, levels = rifle.Levels });
            Profile.UpdateSilver(mission.baseReward - rifle.Cost);
        }

        // Who has cleared them all can have the best one.
        Assert.InRange(Profile.Silver, ProfileGunConfigs.SRifleArray.Max(PriceOf), 1000);
    }

    static int PriceOf(string gun) => GunDeals.PriceOf(gun, MoneyType.Silver)!.Value.Amount;

    /// <summary>Null if the rifle can't reach the score.</summary>
    static Rifle? Upgraded(string gun, float score)
    {
        var owned = ProfileGunData.GetGunData(gun);
        int[] levels = [.. owned.levels];
        float cost = owned.isOwned ? 0 : PriceOf(gun);
        while (ProfileGunData.GetScore(gun, levels) < score)
        {
            if (levels.All(level => level == GunLevels.MaxLevel)) return null;
            int part = Enumerable.Range(0, levels.Length).Where(part => levels[part] < GunLevels.MaxLevel).MaxBy(GainForSilver);
            cost += PriceOfNext(part);
            levels[part]++;
        }
        return new(gun, levels, (int)cost);

        float PriceOfNext(int part) => GunDataResources.GetGun(gun)!.Get(levels[part] + 1, (GunAccessType)part)!.upgradeCash;

        float GainForSilver(int part)
        {
            int[] next = [.. levels];
            next[part]++;
            return (ProfileGunData.GetScore(gun, next) - ProfileGunData.GetScore(gun, levels)) / PriceOfNext(part);
        }
    }
}
