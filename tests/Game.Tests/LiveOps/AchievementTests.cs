namespace Linxi.Game.Tests;

public sealed class AchievementTests
{
    static ProfileAchiveRewardData Row(int index) => ProfileAchiveRewardDatas.listData[index];

    [Fact]
    public void A_whole_line_is_reached_when_its_ten_rewards_were_taken_and_pays_once()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        int gems = Profile.Gold;
        Array.Fill(Profile.achivRewardState, 1, 0, 9);
        Assert.False(Achievements.Reward(Row(10)));
        Assert.Equal((9, 10, RewardState.Far),
            (Achievements.CountOf(Row(10)), Achievements.TargetOf(Row(10)), Achievements.StateOf(Row(10))));
        Profile.achivRewardState[9] = 1;
        Assert.True(Achievements.Reward(Row(10)));
        Assert.False(Achievements.Reward(Row(10)));
        Assert.Equal(gems + KnownReward.Amount($"{Row(10)}", "gold"), Profile.Gold);

        Array.Clear(Profile.achivRewardState);
        Profile.LoadAchiveRewardAll();
        Assert.Equal([10], Profile.achivRewardState.Index().Where(state => state.Item > 0).Select(state => state.Index));
    }

    [Fact]
    public void What_an_old_save_had_taken_stays_taken()
    {
        using var save = new SavedGame();
        save.Start();
        for (int line = 0; line < 4; line++)
            for (int place = 0; place < 11; place++)
                Preferences.Set($"2307b37f9731cf98{line}r{place}c", (line + place) % 2);
        Preferences.Delete("2d45ef8a55df32");
        save.Start();
        int[] taken = [.. Enumerable.Range(0, 80).Select(row => row < 44 ? (row / 11 + row % 11) % 2 : 0)];
        Assert.Equal(taken, Profile.achivRewardState);

        // The old values are read only once.
        Profile.achivRewardState[1] = 0;
        Profile.UpdateAchiveRewardAll();
        save.Start();
        Assert.Equal(0, Profile.achivRewardState[1]);
    }

    [Fact]
    public void A_shot_into_a_head_and_a_grenade_into_the_crowd_count_in_eight_ways()
    {
        var crowd = Script.Zombies(Script.Wave("17,0,0", 12, range: 1), delay: 1);
        using var run = new MissionRun(crowd, beforeLoading: () =>
        {
            Profile.Item1Name = "grenade";
            ProfileItemConfigs.GetItemData("grenade")!.countSafe = 5;
        });
        run.UntilBorn(12);
        foreach (var zombie in Fight.Zombies) zombie.hp = 1;
        run.ShootHeadsUntil(() => Fight.Zombies.Count(zombie => zombie.hp > 0) == 11);
        run.Tap(Key.Digit1);
        End(run);
        Assert.Equal([12, 1, 1, 1, 1, 1, 1, 1],
            Counts("kill", "headshot", "triple", "fiple", "tenple", "item", "headshot_pistol_shotgun", "fullhp"));
    }

    [Theory]
    [InlineData(CMissionName.MainLine, new[] { 0, 0, 1 })]
    [InlineData(CMissionName.Sniper, new[] { 1, 0, 1 })]
    [InlineData(CMissionName.MoneyEasy, new[] { 0, 1, 1 })]
    public void A_won_mission_counts_by_its_kind(CMissionName kind, int[] counts)
    {
        using var run = new MissionRun("", kind: kind);
        End(run);
        Assert.Equal(counts, Counts("sniper", "moneymission", "fullhp"));
    }

    [Fact]
    public void A_head_in_the_scope_counts_for_the_rifle()
    {
        using var range = new ShootingRange("M21");
        var dummy = Dummy.Ahead(40, "EnemyHead", hp: 1);
        range.Aim();
        range.Tap(Key.MouseLeft);
        range.Until(() => dummy.hp <= 0);
        Assert.Equal([1, 0], Counts("headshot_sniper", "headshot_pistol_shotgun"));
    }

    [Fact]
    public void What_is_bought_and_upgraded_counts()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        (Profile.Cash, Profile.Gold) = (100_000, 100_000);
        Assert.True(GunDeals.Buy("AK47", MoneyType.Cash)!.Accept());
        foreach (var part in GunPart.Of(Profile.FirstGun))
            while (part.Status == PartStatus.Idle) Assert.True(part.Buy(MoneyType.Gold)!.Accept());
        Assert.Equal([2, 1, 100_000 - Profile.Cash, 100_000 - Profile.Gold], Counts("gun", "maxgun", "usegold", "usegem"));
    }

    /// <summary>Plays until the mission is won and settled.</summary>
    static void End(MissionRun run)
    {
        Assert.True(run.PlayToEnd());
        run.Until(() => GameMenu.INSTANCE!.endMenu.Rewards != null);
    }

    static int[] Counts(params string[] kinds) =>
        [.. kinds.Select(kind => Achievements.CountOf(ProfileAchiveRewardDatas.listData.First(row => row.achiveType == kind)))];
}
