namespace Linxi.Game.Tests;

public sealed class WeaponAdviceTests
{
    static void Own(string guns) => Profile.Grant(string.Join(';', guns.Split(',').Select(gun => $"{gun},1")));

    [Theory]
    [InlineData("M629", 500, "M629")]
    [InlineData("AK47", 700, "M4")]
    [InlineData("M4,P90", 900, "M4")]
    [InlineData("AUG,Ghost,AWP", 1000, "Ghost")]
    [InlineData("AUG", 1400, "M249")]
    [InlineData("M60", 1850, "Gatling")]
    [InlineData("M60,Gatling", 9999, "Gatling")]
    public void A_mission_asks_for_the_strongest_weapon_that_can_do_it(string owned, float power, string advised)
    {
        using var run = new GameRun();
        Profile.LoadAll();
        Own(owned);
        var rules = MissionRules.Of(0, CMissionName.MainLine);
        Assert.Equal(advised, WeaponAdvice.For(new(0, CMissionName.MainLine, rules, new()) { NeedScore = power }));
    }

    [Theory]
    [InlineData("M629", "All", 0, "AK47")]
    [InlineData("M629", "All", 3, "M249")]
    [InlineData("SCAR", "All", 3, "M60")]
    [InlineData("MP5", "All", 0, "AK47")]
    [InlineData("Elune", "All", 5, "Gatling")]
    [InlineData("Gatling", "All", 5, null)]
    [InlineData("M60,AWP", "Sniper", 5, "MSR")]
    [InlineData("M60", "Special", 5, "Swift")]
    [InlineData("M60", "SELVA", 5, null)]
    public void A_new_weapon_is_for_sale_and_stronger_than_what_may_go_along(
        string owned, string allowed, int area, string? advised)
    {
        using var run = new GameRun();
        Profile.LoadAll();
        Own(owned);
        var rules = MissionRules.Of(0, CMissionName.ACTIVITY) with { Weapons = [allowed] };
        Assert.Equal(advised, WeaponAdvice.New(rules, power: 0, area));
    }

    [Theory]
    [InlineData("HK416", null)]
    [InlineData("M4", "M4")]
    public void A_spare_weapon_is_advised_only_if_it_can_become_clearly_stronger(string spare, string? advised)
    {
        using var run = new GameRun();
        Profile.LoadAll();
        Own($"AK47,{spare}");
        Profile.Gun1Name = "AK47";
        Array.Fill(ProfileGunData.GetGunData("AK47").levels, GunLevels.MaxLevel);
        Assert.Equal(advised, WeaponAdvice.Own(MissionRules.Of(0, CMissionName.MainLine), ProfileGunData.GetScore("AK47") + 1));
    }
}
