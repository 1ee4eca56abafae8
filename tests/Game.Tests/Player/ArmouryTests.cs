/*
 * Judges the weapons by the scores of ProfileGunData and by what they do on a shooting range. The
 * range tests carry two weapons at once and take them in turn, so each weapon must be left idle
 * and unaimed before the next is taken. Aim therefore undoes its own zoom, and MeasureDamage waits
 * for the end of the last reload.
 */
using static Linxi.Game.GameWeaponGun;

namespace Linxi.Game.Tests;

/// <summary>Every weapon of the catalogue, fired, reloaded, aimed and changed by mouse and keys.</summary>
public sealed class ArmouryTests
{
    /// <summary>
    /// Indexed by the area numbers in Areas. A weapon of area 1 must start between 521 - 30 = 491
    /// and 521 + 55 = 576, and end between 906 + 20 = 926 and 906 + 130 = 1036.
    /// </summary>
    static readonly int[] AreaEnds = [521, 906, 1190, 1438, 1720, 2200];

    /// <summary>
    /// One entry for each of the LEVEL_NUM upgrades, all at the highest level.
    /// </summary>
    static readonly int[] Full = [.. Enumerable.Repeat(GunLevels.MaxLevel, GunLevels.LEVEL_NUM)];

    // The weapons by the area for which they are made. The snipers have scores of their own.
    public static TheoryData<int, string> Areas => new()
    {
        { 0, "M629 M1911 AK47 MP5 HK416 Xmas1300 FN" },
        { 1, "DE M4 Famas P90 SPAS12 Swift Tommy" },
        { 2, "M92F AUG G36 MP7 Ghost Xm1014 Shark 3Crown" },
        { 3, "M93R SCAR M249 MadMax SELVA Cakra" },
        { 4, "P99 M60 UTS15 Dragon MGL-140" },
        { 5, "Gatling KSG Death Elune" },
    };

    public static TheoryData<string, string> Pairs()
    {
        using var run = new GameRun();
        var pairs = new TheoryData<string, string>();
        // Chunk leaves a single name at the end of an odd list, and pair[^1] then pairs it with
        // itself. The tests call Distinct so that such a weapon is tried once.
        foreach (string[] pair in ProfileGunConfigs.allArray.Chunk(2))
            pairs.Add(pair[0], pair[^1]);
        return pairs;
    }

    [Theory]
    [MemberData(nameof(Areas))]
    public void A_weapon_starts_near_the_end_of_the_area_before_its_own_and_ends_above_its_own(int area, string weapons)
    {
        using var run = new GameRun();
        Assert.All(weapons.Split(' '), weapon =>
        {
            if (area > 0) Assert.InRange(ProfileGunData.GetScore(weapon), AreaEnds[area - 1] - 30, AreaEnds[area - 1] + 55);
            Assert.InRange(ProfileGunData.GetScore(weapon, Full), AreaEnds[area] + 20, AreaEnds[area] + 130);
        });
    }

    [Theory]
    [InlineData("AK47", 370, 600)]
    [InlineData("M4", 560, 1000)]
    [InlineData("AUG", 900, 1292)]
    [InlineData("M249", 1180, 1555)]
    [InlineData("M60", 1485, 1840)]
    [InlineData("Gatling", 1700, 2260)]
    [InlineData("M21", 384, 524)]
    [InlineData("LeeEnfield", 430, 570)]
    [InlineData("AWP", 500, 680)]
    [InlineData("MSR", 600, 780)]
    [InlineData("M82A1", 680, 860)]
    public void The_rifles_by_which_missions_are_balanced_keep_about_these_scores(string weapon, int bought, int full)
    {
        // An eighth more or less damage needs no new balance.
        const int Drift = 17;
        using var run = new GameRun();
        Assert.InRange(ProfileGunData.GetScore(weapon), bought - Drift, bought + Drift);
        Assert.InRange(ProfileGunData.GetScore(weapon, Full), full - Drift, full + Drift);
    }

    [Theory]
    [MemberData(nameof(Pairs))]
    public void Each_fires_as_its_sheet_says_reloads_aims_and_gives_way_to_the_other(string first, string second)
    {
        using var range = new ShootingRange($"{first},{second}", files: FixedBalance.ShippedWeapons);
        // The dummy has far more health than the clips can take, so its death doesn't cut the
        // damage short.
        var dummy = Dummy.Ahead(12, hp: 1e9f);
        foreach (string name in new[] { first, second }.Distinct())
        {
            range.Take(name);
            Aim(range);
            MeasureDamage(range, dummy);
        }
    }

    [Theory]
    [MemberData(nameof(Pairs))]
    public void A_held_trigger_gives_the_rate_of_the_sheet(string first, string second)
    {
        const int Shots = 41;
        using var range = new ShootingRange($"{first},{second}", files: FixedBalance.ShippedWeapons);
        foreach (string name in new[] { first, second }.Distinct())
        {
            range.Take(name);
            if (range.Gun is GameWeaponShotgunAbs or GameWeaponSniper or GameWeaponBow) continue;
            // The clip holds more than the 41 shots, so no reload falls between them.
            range.Rounds = (1000, 1000);
            range.Shots.Clear();
            range.Press(Key.MouseLeft);
            range.Until(() => range.Shots.Count == Shots, within: 60);
            range.Release(Key.MouseLeft);
            // Shots holds step numbers, which RealDelta turns into seconds. 41 shots enclose 40
            // intervals, hence Shots - 1 below: a baseFrate of 0.1 must take 4 seconds, give or
            // take a hundredth.
            float seconds = (range.Shots[^1] - range.Shots[0]) * Time.RealDelta;
            Assert.True(Math.Abs(seconds / (Shots - 1) / range.Gun.Stats.baseFrate - 1) < 0.01f,
                $"{name} {(Shots - 1) / seconds} instead of {1 / range.Gun.Stats.baseFrate}");
        }
    }

    static void Aim(ShootingRange range)
    {
        range.Aim();
        // Both halves of the pair follow canBeAimed: a gun without an aim must stay unaimed and
        // keep the wide view.
        Assert.Equal((range.Gun.canBeAimed, range.Gun.canBeAimed), (range.Gun.isAimed, range.Fov < 45));
        if (range.Gun.isAimed) range.Aim();
        Assert.Equal((false, 45), (range.Gun.isAimed, range.Fov));
    }

    // Measures from the first shot of a clip to the first of the next.
    static void MeasureDamage(ShootingRange range, Dummy dummy)
    {
        var stats = range.Gun.Stats;
        dummy.Hits.Clear();
        range.Shots.Clear();
        range.Press(Key.MouseLeft);
        float dealt = 0, seconds = 0;
        // Runs until one shot more than a clip holds, so the time covers the whole clip and the
        // reload after it. The trigger stays down, since the gun has to fire on by itself after
        // the reload.
        for (; range.Shots.Count <= stats.clipCapacity; seconds += Time.RealDelta)
        {
            // Read before the step, so the damage of the step that fires the next clip's first
            // shot is left out.
            dealt = dummy.Damage;
            range.Step();
        }
        range.Release(Key.MouseLeft);

        bool isPump = range.Gun is GameWeaponShotgun;
        float perShot = stats.baseDmg
            * (range.Gun is GameWeaponShotgunAbs ? 5 : range.Gun.IsLauncher ? GunBulletGrenade.Strength : 1);
        // A pump gun is loaded round by round, so its reload time counts once for each round of
        // the clip.
        float reload = stats.baseReloadTime * (isPump ? stats.clipCapacity : 1);
        // With 10 damage, a clip of 30, 0.1 seconds a shot and a reload of 2 seconds, this is 300
        // / (3 + 2) = 60 a second, and 45 to 75 passes.
        float expected = perShot * stats.clipCapacity / (stats.clipCapacity * stats.baseFrate + reload);
        Assert.InRange(dealt / seconds / expected, 0.75f, 1.25f);
        range.Until(() => range.Gun.state == State.IDLE, within: 10);
    }
}
