using static Linxi.Game.CMissionName;
using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

public sealed class ActivityScoreTests
{
    const string Bonus = "5,2";

    static List<ZombieAbs> Living => StgZombieBornDealer.zombies;

    [Fact]
    public void A_barrel_saved_for_a_crowd_pays_for_all_of_it_and_for_the_streak()
    {
        using var run = new MissionRun(
            Item("ScoreBonus", Bonus)
                + Item("OilBox", "1000,12,100,75", "20,0,2") + Zombies(Wave("20,0,-1", count: 3), blocks: false, delay: 1) + LongWait,
            kind: ACTIVITY);
        run.UntilBorn(3);
        Scene.All<GameItemOilBox>()[0].Hit(1000, 0, Vector3.UnitX, default, isHitByBullet: false);
        run.Play(0.5f);
        Assert.Equal(3 * 5 + 3 * 2, StgZombieBornDealer.actScore);
    }

    [Theory]
    [InlineData(ACTIVITY, "AK47", 10, 5)]
    [InlineData(ACTIVITY, "AWP", 55, 20)]
    [InlineData(MainLine, "AK47", 0, 0)]
    public void A_head_is_worth_more_than_a_body(CMissionName kind, string weapon, int head, int body)
    {
        using var run = new MissionRun(
            Item("ScoreBonus", Bonus) + Zombies(Wave("20,0,0", count: 2), blocks: false) + LongWait, weapons: weapon, kind: kind);
        run.Until(() => Living.Count == 2);
        Shoot(Living[0].zombieHeadCollider!);
        Assert.Equal(head, StgZombieBornDealer.actScore);
        Shoot(Living[0].zombieBodyCollider!);
        Assert.Equal(head + body, StgZombieBornDealer.actScore);

        void Shoot(Collider spot)
        {
            var aim = spot.Bounds.Center;
            Marksmanship.Shoot("Weapon/Bullet/BulletNormal", aim - Vector3.UnitX * 2, aim, distance: 2, accuracy: 100,
                damage: 10_000);
            run.Play(0.5f);
        }
    }

    [Theory]
    [InlineData("RivalAR", "AK47", 5)]
    [InlineData("RivalSR", "AWP", 20)]
    public void A_rival_is_scored_like_the_hero_and_shows_it_over_his_head(string rival, string weapon, int kill)
    {
        using var run = new MissionRun(
            Item(rival, at: "4,0,2") + Zombies(Wave("24,0,0", count: 3), blocks: false) + LongWait,
            weapons: weapon, kind: ACTIVITY);
        var mark = Scene.All<PlayerScore>()[0];
        Assert.EndsWith(":0", mark.label.Text);
        Scene.All<GamePersonAR>()[0].accuracy = 100;
        run.Until(() => Living.Count == 3);
        run.Until(() => Living.Count == 0);
        run.Step();
        Assert.InRange(mark.current, 3 * kill, 3 * Constants.SNIPER_ACTIVITY_HEAD_SHOT);
        Assert.Equal($"{WordResources.GetWord(mark.playerName)}:{StgZombieBornDealer.actScoreOther}", mark.label.Text);
    }
}
