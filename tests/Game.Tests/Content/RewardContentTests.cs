namespace Linxi.Game.Tests;

/// <summary>The tables of what is given for playing and for coming back.</summary>
public sealed class RewardContentTests : IDisposable
{
    readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void Three_weeks_of_daily_rewards_rise_to_a_large_seventh_day()
    {
        Assert.Equal(21, ProfileDailyRewardDatas.datas.Count);
        Assert.All(ProfileDailyRewardDatas.datas, day => KnownReward.Check($"{day}"));
        double before = 0;
        foreach (var week in ProfileDailyRewardDatas.datas.Select(day => KnownReward.Worth($"{day}")).Chunk(7))
        {
            Assert.True(week.Distinct().Order().SequenceEqual(week), $"A day is worth less than the one before: {string.Join(", ", week)}");
            Assert.True(week[6] > 2 * week[5] && week.Sum() > before);
            before = week.Sum();
        }
    }

    [Fact]
    public void Daily_tasks_have_places_of_their_own_tiles_and_words()
    {
        Assert.Distinct(DailyTasks.All.Select(task => task.index));
        Assert.All(DailyTasks.All, task => Assert.InRange(task.index, 0, Profile.DailyTaskPlaces - 1));
        var screen = Assets.Get<Template>("Menu/MenuDailyTask")!.Root;
        Assert.Equal(DailyTasks.All.Count, screen.GetAllBelow<MenuDailyTaskItem>().Count);
        Assert.All(DailyTasks.All, task =>
        {
            KnownReward.Check(task.reward);
            Assert.NotEqual("", WordResources.GetWord($"task_{task.kind}"));
        });
    }

    [Fact]
    public void Every_achievement_can_be_reached_and_none_shares_its_place_in_the_save()
    {
        var rows = ProfileAchiveRewardDatas.listData;
        Assert.Equal(ProfileAchiveRewardDatas.MaxRows, rows.DistinctBy(row => (row.achiveType, row.achiveCount)).Count());
        Assert.Equal(17, rows.DistinctBy(row => row.achiveType).Count());
        int weapons =
            Enumerable.Range(0, 5).SelectMany(ProfileGunConfigs.GetGunArray).Distinct().Count(gun => !GunDeals.IsPackaged(gun));
        Assert.All(rows, row =>
        {
            KnownReward.Check($"{row}");
            Assert.True(Achievements.IsCounted(row.achiveType), row.achiveType);
            Assert.Equal(row.index % Achievements.Columns == Achievements.Columns - 1, row.achiveType == Achievements.WholeLine);
            Assert.NotEqual("", WordResources.GetWord($"achievement_{row.achiveType}"));
            if (row.achiveType is "gun" or "maxgun") Assert.InRange(row.achiveCount, 1, weapons);
        });
        Assert.All(rows.GroupBy(row => row.achiveType),
            kind => Assert.Equal(kind.Select(row => row.achiveCount).Order(), kind.Select(row => row.achiveCount)));
    }

    [Fact]
    public void A_second_achievement_of_one_kind_and_target_is_reported()
    {
        const string Twice = """[{"achiveType": "kill", "achiveCount": 5}, {"achiveType": "kill", "achiveCount": 5}]""";
        using var damaged = new GameRun(("GameData/Configs/AchiveRewardConfigs.json", Twice)) { ExpectsErrors = true };
        Assert.Equal(2, ProfileAchiveRewardDatas.listData.Count);
        Assert.Contains("another achievement \"kill\" of 5", Assert.Single(damaged.TakeErrors()));
    }
}
