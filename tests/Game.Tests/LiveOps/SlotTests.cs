namespace Linxi.Game.Tests;

/// <summary>The draws and prizes of the slot machine, without its reels.</summary>
public sealed class SlotTests : IDisposable
{
    const int Spins = 100_000;

    /// <summary>The number of a spin that is neither scripted nor one that may win a weapon.</summary>
    const int PlainSpin = 8;

    readonly SavedGame game = new SavedGame().Start();

    public void Dispose() => game.Dispose();

    static void Own(string gun) => ProfileGunData.GetGunData(gun).isOwned = true;

    [Fact]
    public void A_hundred_thousand_spins_match_their_tables_and_return_what_they_should()
    {
        var counts = Enumerable.Range(0, SlotDatas.Reels).Select(_ => new Dictionary<SlotDataItem, int>()).ToArray();
        double worth = 0, gems = 0;
        var chance = new Rng(5);
        for (int i = 0; i < Spins; i++)
        {
            var spin = SlotSpin.Draw(PlainSpin, chance);
            foreach (var (reel, item) in spin.Items.Index()) counts[reel][item] = counts[reel].GetValueOrDefault(item) + 1;
            worth += KnownReward.Worth(spin.Reward) / Spins;
            var gold = RewardItem.Parse(spin.Reward).Where(item => item.Kind == "gold");
            gems += gold.Sum(item => item.Amount!.Value) / (double)Spins;
        }
        Assert.InRange(worth, 45, 55);
        Assert.InRange(gems, 1, worth / 2);
        for (int reel = 0; reel < SlotDatas.Reels; reel++)
            foreach (var row in SlotDatas.Of(reel))
            {
                double share = row.weight / (double)SlotDatas.Total, spread = 5 * Math.Sqrt(Spins * share * (1 - share));
                Assert.InRange(counts[reel].GetValueOrDefault(row), Spins * share - spread, Spins * share + spread);
                Assert.False(row.IsWeapon || row.IsFactor && reel == SlotDatas.Reels - 1);
            }
    }

    [Fact]
    public void Spins_of_certain_numbers_have_fixed_rewards()
    {
        var chance = new Rng(1);
        Assert.Equal("gold,40", SlotSpin.Draw(0, chance).Reward);
        Assert.Equal("M60,M60", SlotSpin.Draw(30, chance).Reward);
        Own("M60");
        Own("AWP");
        Assert.Equal("", SlotSpin.Draw(30, chance).Weapon);
        Assert.Equal("gold,360", SlotSpin.Draw(50, chance).Reward);
        Assert.Equal("gold,200;gold,800", SlotSpin.Draw(100, chance).Reward);
        for (int i = 0; i < 50; i++)
            foreach (int number in new[] { 3, 20 })
                Assert.InRange(RewardItem.Parse(SlotSpin.Draw(number, chance).Reward).Single().Amount!.Value, 100, 120);
    }

    [Theory]
    [InlineData(0, 0, 1, 2, 3, 8, 15)]
    [InlineData(0.02, 0, 4, 7, 16, 29, 31, 50)]
    [InlineData(0.02, 0.01, 51, 99, 500)]
    public void Weapons_come_as_often_as_they_should(double machineGuns, double sniperRifles, params int[] numbers)
    {
        const int Draws = 20_000;
        var chance = new Rng(3);
        foreach (int number in numbers)
        {
            var weapons = Enumerable.Range(0, Draws).Select(_ => SlotSpin.Draw(number, chance).Weapon).ToList();
            Assert.InRange(weapons.Count(weapon => weapon == "M60"), Draws * machineGuns * 0.8, Draws * machineGuns * 1.2);
            Assert.InRange(weapons.Count(weapon => weapon == "AWP"), Draws * sniperRifles * 0.7, Draws * sniperRifles * 1.3);
        }
    }

    [Fact]
    public void Price_prize_and_count_reach_the_disk_together_and_the_last_spin_of_a_day_is_the_last()
    {
        SlotMachine.SetPlayed(49);
        (Profile.Gold, Profile.dailyCasinoCount) = (100, 1);
        Own("M60");
        Assert.True(SlotMachine.Spin(_ => { }).Accept());
        game.Run.Step();
        game.Start(game.OnDisk);
        Assert.Equal((100 - 60 + 360, 0, 50), (Profile.Gold, Profile.dailyCasinoCount, SlotMachine.gemSpinTimes));
        Assert.False(SlotMachine.Spin(_ => { }).Accept());
    }

    [Fact]
    public void Weights_that_miss_their_sum_are_reported_and_the_first_row_takes_the_rest()
    {
        const string Table =
            """[{"name": "cash", "count": "1", "weight": "10000"}, {"name": "gold", "count": 2, "weight": 50000}]""";
        using var run = new GameRun(("GameData/Configs/Slot2.json", Table)) { ExpectsErrors = true };
        var chance = new Rng(2);
        int first = Enumerable.Range(0, 10_000).Count(_ => SlotDatas.Draw(1, chance).name == "cash");
        Assert.InRange(first, 4_800, 5_200);
        Assert.Contains("60000", string.Join('\n', run.TakeErrors().Concat(run.Warnings)));
    }
}
