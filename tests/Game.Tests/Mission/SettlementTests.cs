using static Linxi.Game.CMissionName;

namespace Linxi.Game.Tests;

public sealed class SettlementTests : IDisposable
{
    const string Record = "Call message RECORD,";

    static readonly MissionResult Story =
        new() { IsWon = true, Reward = 300, BaseReward = 100, Kills = 40, SpecialKills = 2, Headshots = 9 };
    static readonly MissionResult BossFight = Story with { Kind = Boss, Kills = 100, SpecialKills = 10, Headshots = 0 };
    static readonly MissionResult Sniping =
        Story with { Kind = Sniper, Reward = 5, Kills = 4, SpecialKills = 3, Headshots = 1, SpecialHeadshots = 2 };
    static readonly MissionResult Trial = Story with { Kind = WeaponLearn, Score = 250 };

    static readonly Dictionary<string, (MissionResult Tally, string Paid)> Examples = new()
    {
        ["story"] = (Story, "315 coins, 10 exp"),
        ["story lost"] = (Story with { IsWon = false }, "15 coins"),
        ["story with medals"] = (Story with { MedalCoins = 7 }, "322 coins, 10 exp"),
        ["a half goes to the even"] = (new() { BaseReward = 250, Kills = 5, Headshots = 3 }, "4 coins"),
        ["money"] = (Story with { Kind = MoneyEasy }, "315 coins, 3 exp"),
        ["boss"] = (BossFight, "340 coins, 30 exp"),
        ["boss lost"] = (BossFight with { IsWon = false }, "2 coins"),
        ["sniper"] = (Sniping, "380 coins, 5 silver, 10 exp"),
        ["sniper lost"] = (Sniping with { IsWon = false }, "380 coins"),
        ["trial"] = (Trial, "325 coins, 3 exp"),
        ["trial lost"] = (Trial with { IsWon = false }, ""),
        ["caps"] = (Trial with { IsCapMission = true, Reward = 5 }, "250 coins, 5 caps, 3 exp"),
        ["caps lost"] = (Trial with { IsCapMission = true, Reward = 5, IsWon = false }, "250 coins, 3 exp"),
        ["caps again"] = (Trial with { IsCapMission = true, Reward = 0 }, "2 coins, 3 exp"),
        ["downloadable"] = (Story with { IsDlc = true, Map = 10, Reward = 30 }, "30 gems, 1 silver, 10 exp"),
        ["downloadable, no story"] = (BossFight with { IsDlc = true, Map = 10 }, ""),
        ["activity"] = (Trial with { Kind = ACTIVITY, IsWon = false }, "3 exp"),
    };

    readonly SavedGame game = new SavedGame().Start();

    public static TheoryData<string> ExampleNames => [.. Examples.Keys];

    static ProfileStgData Town => ProfileStgData.GetStgData(0);

    static IEnumerable<string> Records =>
        Log.Recent.Select(line => line.Text).Where(text => text.StartsWith(Record)).Select(text => text[Record.Length..]);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(15, true)]
    [InlineData(16, false)]
    public void The_day_of_a_trial_ends_at_midnight_at_UTC_8(int hourInUtc, bool isSameDay)
    {
        using var save = new TempFolder();
        HeadlessRun At(int day, int hour)
        {
            var date = new DateTime(2026, 1, day, hour, 0, 0, DateTimeKind.Utc);
            var run = new HeadlessRun(GameSetup.Options() with { SaveFolder = save.Path, StartDate = date });
            Profile.LoadAll();
            return run;
        }

        using (At(day: 5, hour: 17)) Settlement.Settle(Trial);
        using (At(day: 6, hourInUtc))
            Assert.Equal(isSameDay, ServerClock.DayOf(ProfileStgData.weaponLearnDate) == ServerClock.Today);
    }

    [Theory]
    [MemberData(nameof(ExampleNames))]
    public void Each_kind_of_mission_pays_in_its_own_currency(string example)
    {
        Settlement.Settle(Examples[example].Tally);
        int exp = Constants.missionExpAdd;

        game.Start();
        (int Amount, string Name)[] gains =
        [
            (Profile.Cash - 800, "coins"), (Profile.Gold, "gems"), (Profile.Silver - 10, "silver"),
            (Profile.Cap, "caps"), (exp, "exp"),
        ];
        var paid = gains.Where(gain => gain.Amount != 0).Select(gain => $"{gain.Amount} {gain.Name}");
        Assert.Equal(Examples[example].Paid, string.Join(", ", paid));
    }

    [Fact]
    public void A_first_clear_moves_on_and_a_replay_only_pays()
    {
        Settlement.Settle(Story);
        Assert.Equal((1, 1), (Town.mainMissionIndex, Town.selectedMainMissionIndex));

        Town.SetSelectedIndex(MainLine, 0);
        Assert.Equal(new MissionRewards(300, 12, 3), Settlement.Settle(Story));
        Assert.Equal((1, 1), (Town.mainMissionIndex, Constants.missionExpAdd));
        Assert.Equal(["MISSION_COMPLETE,0", "FIRST_FINISH_MISSION,0"], Records);
    }

    [Fact]
    public void The_boss_appears_with_the_eleventh_win_and_the_last_mission_is_cleared_once()
    {
        int missions = StgDataMapResource.INSTANCE.MissionLength(0, MainLine);
        for (int win = 1; win <= missions + 1; win++)
        {
            MissionReturn.bossAppear = MissionReturn.asksForRating = false;
            Settlement.Settle(Story with { HeroHealth = 50 });
            Assert.Equal((win == 11, Math.Min(win, missions)), (MissionReturn.bossAppear, Town.mainMissionIndex));
            Assert.Equal(win == 8, MissionReturn.asksForRating);
        }
    }

    [Theory]
    [InlineData(0, "0-5")]
    [InlineData(20, "20-25")]
    [InlineData(100000, "1000-100000")]
    public void A_boss_opens_the_next_map_and_pays_next_to_nothing_the_second_time(int moneyMissions, string band)
    {
        Town.moneyEasyMissionIndex = moneyMissions;
        Settlement.Settle(BossFight);
        Assert.True(MissionReturn.bossDefeat);
        Assert.Equal([$"MISSION_BOSS_COMPLETE,0;{band}"], Records);

        game.Start();
        Assert.Equal((1, 1), (ProfileStgData.currentBlock, Profile.bossKillCount));
        Assert.Equal(new MissionRewards(300, 1, 1), Settlement.Settle(BossFight));
    }

    [Theory]
    [InlineData(MoneyEasy, "x---x-")]
    [InlineData(MainLine, "-x-x-x")]
    [InlineData(Boss, "xxxxxx")]
    public void Offers_follow_losses_in_each_kinds_own_rhythm(CMissionName kind, string rhythm)
    {
        foreach (char beat in rhythm)
        {
            MissionReturn.showPack = false;
            Settlement.Settle(Story with { Kind = kind, IsWon = false });
            Assert.Equal(beat == 'x', MissionReturn.showPack);
        }
    }

    [Fact]
    public void A_lost_mission_still_counts_its_deeds()
    {
        Settlement.Settle(Sniping with { IsWon = false, HeroHealth = 100 });

        game.Start();
        Assert.Equal((4, 4, 1, 3), (Profile.killCount, Profile.dailyCount, Profile.headshotCount, Profile.specialKillCount));
        Assert.Equal((1, 0), (Profile.noHurtMissionCount, Profile.sniperMissionCount));
    }

    [Fact]
    public void A_mission_that_ends_after_midnight_counts_for_the_new_day()
    {
        (Profile.lastGameDate, Profile.dailyCount) = (Clock.Utc.AddDays(-1), 90);
        Settlement.Settle(Story);
        Settlement.Settle(Story);
        Assert.Equal(80, Profile.dailyCount);
    }

    [Theory]
    [InlineData("Dragon", "", "M21", "AK47")]
    [InlineData("M629", "Dragon", "M629", "")]
    [InlineData("M629", "", "M629", "")]
    public void A_lent_weapon_is_given_back(string first, string second, string firstAfter, string secondAfter)
    {
        Profile.Grant("AK47,1;M21,1");
        (Profile.Gun1Name, Profile.Gun2Name) = (first, second);
        Settlement.Settle(Trial);

        game.Start();
        Assert.Equal((firstAfter, secondAfter), (Profile.Gun1Name, Profile.Gun2Name));
    }
}
