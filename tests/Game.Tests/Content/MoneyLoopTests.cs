using System.Text.Json;

namespace Linxi.Game.Tests;

/// <summary>Money comes from playing alone: whatever can be bought again and again gives back less money than it takes.</summary>
public sealed class MoneyLoopTests : IDisposable
{
    const int SpinPrice = 60, MostSpins = 300;

    readonly GameRun run = new();

    public MoneyLoopTests() => Profile.LoadAll();

    public void Dispose() => run.Dispose();

    /// <summary>The average worth of a spin in gems, without weapons, which cannot be sold.</summary>
    static double PlainSpin() => (
        from first in SlotDatas.Of(0)
        from second in SlotDatas.Of(1)
        from third in SlotDatas.Of(2)
        let chance = new[] { first, second, third }.Aggregate(1.0, (product, row) => product * row.weight / SlotDatas.Total)
        select chance * Money(new SlotSpin(first, second, third).Reward)).Sum();

    /// <summary>The worth of the coins and gems in a reward and its boxes, in gems of a hundred coins each.</summary>
    static double Money(string reward) => RewardItem.Parse(reward).Sum(item => item.Kind switch
    {
        "cash" => item.Amount!.Value / 100.0,
        "gold" => item.Amount!.Value,
        "cap" => throw new InvalidOperationException("Bottle caps can be bought, and the exchange gives money for them"),
        "boxcopper" or "boxsilver" or "boxgold" => item.Amount!.Value * InBox(item.Kind),
        _ => 0,
    });

    static double InBox(string box)
    {
        var bag = PrefabResources.Get($"UI/{box}_record")!.Get<ProfileBoxRecord>()!;
        return bag.rewardStrs.Zip(bag.startTimes, (reward, times) => times * Money(reward)).Sum() / bag.startTimes.Sum();
    }

    [Fact]
    public void The_slot_machine_wins_in_the_long_run_and_in_the_short()
    {
        foreach (string gun in ProfileGunConfigs.allArray) ProfileGunData.GetGunData(gun).isOwned = true;
        var chance = new Rng(1);
        double balance = 0, plain = PlainSpin();
        for (int spin = 1; spin <= MostSpins; spin++)
        {
            bool isScripted = spin is 3 or 20 or 50 or 100;
            balance += (isScripted ? Money(SlotSpin.Draw(spin, chance).Reward) : plain) - SpinPrice;
            Assert.True(balance < 0, $"{balance:0} gems after {spin} spins");
        }
    }

    [Theory]
    [InlineData("boxcopper")]
    [InlineData("boxsilver")]
    [InlineData("boxgold")]
    public void A_box_holds_less_money_than_it_costs(string box) =>
        Assert.InRange(InBox(box), 0, ItemDeals.PriceOf(ProfileItemConfigs.GetItemData(box)!).Amount * 0.6);

    [Fact]
    public void Events_that_reward_spending_leave_the_slot_machine_its_win()
    {
        string calendar = File.ReadAllText(Path.Combine(GameSetup.Options().ContentFolders[0], "server", "notices.json"));
        using var notices = JsonDocument.Parse(calendar, new() { CommentHandling = JsonCommentHandling.Skip });
        var events = notices.RootElement.EnumerateArray()
            .Where(notice => notice.TryGetProperty("kind", out var kind) && kind.GetString() == "consume").ToList();
        Assert.NotEmpty(events);
        double returned = PlainSpin() / SpinPrice;
        foreach (var steps in events.Select(notice => notice.GetProperty("steps")))
        {
            double rewards = 0;
            foreach (var step in steps.EnumerateArray())
            {
                int spent = step.GetProperty("amount").GetInt32();
                rewards += Money(step.GetProperty("reward").GetString()!);
                Assert.InRange(rewards + spent * returned, 0, spent);
            }
        }
    }

    [Fact]
    public void A_replay_pays_no_gems_and_fewer_coins_than_any_money_mission_of_its_area()
    {
        ProfileStgData.currentBlock = Constants.MAP_NUMBER;
        for (int map = 0; map < StgDataMapResource.INSTANCE.dataMap.Count; map++)
            foreach (var kind in new[] { CMissionName.MainLine, CMissionName.Boss, CMissionName.Sniper })
                for (int i = 0; i < StgDataMapResource.INSTANCE.MissionLength(map, kind); i++)
                {
                    var (coins, gems, silver) = Replay(map, kind, i);
                    Assert.Equal((0, 0), (gems, silver));
                    Assert.InRange(coins, 0, map < Constants.MAP_NUMBER ? MoneyMission.Beyond(map, 0, 0).Cash : 0);
                }
    }

    /// <summary>The pay of a well played mission that was won before.</summary>
    static (int Coins, int Gems, int Silver) Replay(int map, CMissionName kind, int index)
    {
        var progress = ProfileStgData.GetStgData(map);
        progress.AddIndex(kind, StgDataMapResource.INSTANCE.MissionLength(map, kind) - progress.GetIndex(kind));
        progress.SetSelectedIndex(kind, index);
        var mission = MissionBriefing.For(map, kind);
        var (coins, gems, silver) = (Profile.Cash, Profile.Gold, Profile.Silver);
        int kills = kind == CMissionName.Sniper ? 20 : 60;
        Settlement.Settle(new()
        {
            IsWon = true, Kind = kind, Map = map, IsDlc = map >= Constants.DLC_OFFSET,
            Reward = mission.Reward, BaseReward = mission.Config.baseReward, Kills = kills, Headshots = kills / 2,
        });
        return (Profile.Cash - coins, Profile.Gold - gems, Profile.Silver - silver);
    }
}
