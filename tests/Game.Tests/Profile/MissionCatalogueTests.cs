namespace Linxi.Game.Tests;

public sealed class MissionCatalogueTests
{
    const string Table = "GameData/StageData/DATA_MAP.json";

    static StgDataMapResource Catalogue => StgDataMapResource.INSTANCE;

    [Fact]
    public void A_weapon_that_just_meets_the_score_of_a_story_mission_kills_one_to_three_walkers_a_second()
    {
        using var run = new GameRun();
        Assert.True(Catalogue.MissionLength(0, CMissionName.MainLine) > 0);
        Assert.All(Catalogue.dataMap.SelectMany(map => map.mainLine.datas), mission =>
        {
            float damagePerSecond = 10 * MathF.Pow(2, (mission.GetRecommandWeaponScore() - 106) / 100);
            Assert.InRange(damagePerSecond / mission.GetWeaponDamageReduce(), 100, 330);
        });
    }

    [Fact]
    public void A_bad_mission_leaves_a_gap_so_that_the_others_keep_their_numbers()
    {
        using var run = new GameRun((Table, """
            {"dataMap": [{"mapName": "Town", "unknown": 1, "boss": 7, "mainLine": {"datas": [
                {"configureName": "a"},
                {"configureName": "b", "baseReward": 1.5},
                {"configureName": "c", "title": "skipped"}]}}]}
            """));
        Assert.Equal(["a", "", "c"], Catalogue.dataMap[0].mainLine.datas.Select(mission => mission.configureName));
        var locations = run.TakeErrors().Select(error => error.Split(": ")[0]).Distinct();
        Assert.Equal([$"content/{Table}:3", $"content/{Table}:1"], locations);
    }

    [Fact]
    public void A_table_that_is_no_json_leaves_the_game_running()
    {
        using var run = new GameRun((Table, "{\"dataMap\": [\n{\"mapName\" \"Town\"}]}"));
        Profile.LoadAll();
        Assert.Equal(-1, Catalogue.MissionLength(0, CMissionName.MainLine));
        Assert.StartsWith($"content/{Table}:2: ", Assert.Single(run.TakeErrors()));
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(99, 0)]
    [InlineData(0, -1)]
    [InlineData(0, 99)]
    public void A_mission_that_does_not_exist_is_none(int map, int index)
    {
        using var run = new GameRun();
        Assert.Null(Catalogue.GetStgHead(map, CMissionName.MainLine, index));
    }

    [Theory]
    [InlineData("""{"configureName": "c" "baseReward": 1}, {"configureName": "d"}]}}]}""")]
    [InlineData("""{"configureName": "c", "baseRew""")]
    [InlineData("]}}]}")]
    public void A_syntax_error_keeps_the_missions_before_it(string rest)
    {
        const string Sound = """
            {"dataMap": [{"mapName": "镇", "mainLine": {"datas": [
            {"configureName": "a"}, {"configureName": "b"},
            """;
        using var run = new GameRun((Table, $"{Sound}\n{rest}"));
        Assert.Equal(["a", "b"], Catalogue.dataMap[0].mainLine.datas.Select(mission => mission.configureName));
        Assert.StartsWith($"content/{Table}:3: ", Assert.Single(run.TakeErrors()));
    }
}
