namespace Linxi.Game.Tests;

/// <summary>The requirements and pay of a mission, and the weapons that suit it.</summary>
public sealed class MissionBriefingTests
{
    const string Weak = "M629", Strong = "AK47", SniperRifle = "M21";

    /// <summary>
    /// A game in which every map has three missions of each kind. They ask for more than a plain M629 and less than an AK47.
    /// </summary>
    static GameRun Start(int block = 0)
    {
        var run = new GameRun(FixedBalance.Files);
        Profile.LoadAll();
        SampleCatalogue.Fill();
        foreach (var mission in MissionChoice.All.Select(choice => choice.Config).Distinct())
        {
            mission.SetRecommandWeaponScore(320);
            mission.baseReward = 270;
        }
        ProfileStgData.currentBlock = block;
        return run;
    }

    static ProfileStgData Progress(int map, CMissionName kind, int next, int selected)
    {
        var progress = ProfileStgData.GetStgData(map);
        progress.AddIndex(kind, next - progress.GetIndex(kind));
        progress.SetSelectedIndex(kind, selected);
        return progress;
    }

    [Theory]
    [InlineData(0, CMissionName.MainLine, Weak, Weak, 1.7f, 1.7f)]
    [InlineData(0, CMissionName.MoneyEasy, Weak, Weak, 1.5f, 1.5f)]
    [InlineData(0, CMissionName.Boss, Weak, Strong, 1.25f, 1f)]
    [InlineData(0, CMissionName.MainLine, Strong, Weak, 1f, 1.25f)]
    [InlineData(0, CMissionName.MainLine, Weak, SniperRifle, 1.25f, null)]
    [InlineData(0, CMissionName.MainLine, "", Strong, null, 1f)]
    [InlineData(0, CMissionName.Sniper, Strong, SniperRifle, null, 1f)]
    [InlineData(11, CMissionName.MainLine, Strong, "Tommy", null, 1f)]
    [InlineData(10, CMissionName.MainLine, "shark", "Tommy", null, null)]
    public void A_weapon_is_refused_weakened_or_welcome(int map, CMissionName kind, string gun1, string gun2, float? first,
        float? second)
    {
        using var run = Start(block: 1);
        (Profile.Gun1Name, Profile.Gun2Name) = (gun1, gun2);
        var briefing = MissionBriefing.For(map, kind);
        Assert.Equal((first, second), (Divisor(briefing.Gun1), Divisor(briefing.Gun2)));
        Assert.Equal((first ?? second) == null ? MissionObstacle.NoWeapon : MissionObstacle.None, briefing.Obstacle);
        Assert.Equal(first is not 1 && second is not 1, briefing.IsTooHard);

        static float? Divisor(GunFit gun) => gun.Fits ? gun.Divisor : null;
    }

    [Theory]
    [InlineData(0, CMissionName.MainLine, 250, 12, 1)]
    [InlineData(0, CMissionName.Boss, 270, 14, 2)]
    [InlineData(0, CMissionName.MainLine, 30, 2, 1)]
    [InlineData(0, CMissionName.Sniper, 30, 0, 1)]
    [InlineData(10, CMissionName.MainLine, 30, 0, 1)]
    public void A_cleared_mission_pays_little_or_nothing_when_played_again(int map, CMissionName kind, int reward, int again,
        int energy)
    {
        using var run = Start(block: 1);
        var config = StgDataMapResource.INSTANCE.GetStgHead(map, kind, 1)!;
        config.baseReward = reward;
        Progress(map, kind, next: 1, selected: 1);
        Assert.Equal((reward, energy), (MissionBriefing.For(map, kind).Reward, MissionBriefing.For(map, kind).Rules.EnergyCost));
        Progress(map, kind, next: 2, selected: 1);
        Assert.Equal(again, MissionBriefing.For(map, kind).Reward);
    }

    [Theory]
    [InlineData(0, 0, false, false)]
    [InlineData(2, 1, true, true)]
    [InlineData(2, 2, true, false)]
    [InlineData(3, 2, true, false)]
    public void The_choice_ends_at_the_next_mission(int next, int selected, bool previous, bool following)
    {
        using var run = Start();
        Progress(0, CMissionName.Boss, next, selected);
        var briefing = MissionBriefing.For(0, CMissionName.Boss);
        Assert.Equal((previous, following, 3), (briefing.HasPrevious, briefing.HasNext, briefing.Count));
    }

    [Theory]
    [InlineData(0, 3, 236, 430, 0.9528f, false)]
    [InlineData(0, 21, 272, 610, 2.7197f, true)]
    [InlineData(0, 100, 350, 1400, 271.44f, true)]
    [InlineData(7, 2, 1454, 1810, 12730.8f, false)]
    public void Money_missions_pay_and_ask_more_each_time(int map, int beyond, int cash, float need, float divisor, bool canReset)
    {
        var terms = MoneyMission.Beyond(map, beyond, resetPrice: 100);
        Assert.Equal((cash, need, canReset), (terms.Cash, terms.NeedScore, terms.CanReset));
        Assert.Equal(1, terms.Divisor / divisor, tolerance: 0.001f);
    }

    [Fact]
    public void A_fresh_start_makes_money_missions_easy_again_and_the_next_one_dearer()
    {
        using var run = Start();
        var progress = Progress(0, CMissionName.MoneyEasy, next: 2, selected: 2);
        Assert.Equal((270, 320), (Terms().Cash, Terms().NeedScore));
        progress.moneyEasyMissionIndex = 3;
        Assert.Equal((232, 410, 100), (Terms().Cash, Terms().NeedScore, Terms().ResetPrice));
        progress.moneyEasyMissionIndex = 30;
        Assert.True(Terms().CanReset);
        MoneyMission.Reset(0);
        Assert.Equal((230, 400, 150, false), (Terms().Cash, Terms().NeedScore, Terms().ResetPrice, Terms().CanReset));
        Profile.LoadStgAll();
        Assert.Equal((30, 1),
            (ProfileStgData.GetStgData(0).moneyResetMissionIndex, ProfileStgData.GetStgData(0).moneyResetMissionCount));

        static MoneyMission Terms() => MoneyMission.For(0, StgDataMapResource.INSTANCE.GetStgHead(0, CMissionName.MoneyEasy, 2)!);
    }

    [Theory]
    [InlineData(1, CMissionName.MainLine, MissionObstacle.MapLocked)]
    [InlineData(10, CMissionName.MainLine, MissionObstacle.MapLocked)]
    [InlineData(0, CMissionName.ACTIVITY, MissionObstacle.Unexplored)]
    public void Nothing_is_told_of_a_mission_out_of_reach(int map, CMissionName kind, MissionObstacle obstacle)
    {
        using var run = Start();
        var briefing = MissionBriefing.For(map, kind);
        Assert.Equal((obstacle, true), (briefing.Obstacle, briefing.IsSecret));
    }
}
