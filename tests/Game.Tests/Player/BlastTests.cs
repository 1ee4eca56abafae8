/*
 * Sets off grenades, explosions and oil barrels near dummies or zombies and checks damage, kill
 * counts and the way bodies fly. Most tests place their targets first and then step the range,
 * since an explosion spawned from a prefab does its work in the steps after it. Kills are read
 * from the counters of StgZombieBornDealer, hits and damage from the dummies themselves.
 */
namespace Linxi.Game.Tests;

public sealed class BlastTests
{
    static readonly Vector3 Far = new(60, 0, 0);

    [Fact]
    public void A_grenade_hurts_less_with_distance_and_counts_whom_it_kills_once()
    {
        using var range = new ShootingRange();
        (float Distance, float Hp)[] cases = [(5, 500), (8, 60), (8, 61), (20, 500), (21, 500)];
        var dummies = Array.ConvertAll(cases, each => Dummy.At(Far + Vector3.UnitZ * each.Distance, each.Hp));
        var boss = Dummy.At(Far, hp: 1);
        boss.dangerLevel = 1000;

        GameGrenadeNormal.Throw(Far, Vector3.UnitX, 0, "Add/GrenadeNormal")!.Boom();

        // The damage falls evenly from 100 by 5 a metre: 75 at 5 and 60 at 8. At 20 it has reached
        // zero but still counts as a hit, while at 21 nothing arrives.
        Assert.Equal([75, 60, 60, 0, 0], dummies.Select(dummy => MathF.Round(dummy.Damage, 2)));
        Assert.Equal([1, 1, 1, 1, 0], dummies.Select(dummy => dummy.Hits.Count));
        // Only the dummy with 60 health is counted, as it takes exactly 60; the one with 61
        // survives. The boss at the centre adds to neither count.
        Assert.Equal((1, 0), (StgZombieBornDealer.normalKillCount, StgZombieBornDealer.specialKillCount));
        Assert.True(dummies[1].isLogicKilled);
    }

    [Fact]
    public void A_thrown_grenade_lands_ahead_and_explodes_with_its_three_children()
    {
        using var range = new ShootingRange(before: () => ShootingRange.Carry("grenade"));
        range.Tap(Key.Digit1);
        var grenade = Scene.All<GameGrenadeNormal>().Single();
        range.Until(() => grenade.IsDestroyed, within: 2.5f);
        Assert.InRange(grenade.Owner.Position.X, 25, 40);

        // Asked right after the parent is gone, before the children have had a step in which to
        // explode.
        Assert.Equal(3, Scene.All<GameGrenadeNormal>().Count(child => child.isChild));
        range.Until(() => Scene.All<GameGrenadeNormal>().Count == 0, within: 3);
    }

    [Fact]
    public void A_grenade_without_a_contact_is_removed_silently()
    {
        using var range = new ShootingRange();
        var grenade = GameGrenadeNormal.Throw(new(500, 0, 0), Vector3.UnitX)!;
        // Until returns the seconds that it waited: with nothing to touch, the grenade lasts 10
        // seconds.
        Assert.Equal(10, range.Until(() => grenade.IsDestroyed), 0.05f);
        Assert.Empty(Scene.All<GameGrenadeNormal>());
    }

    [Fact]
    public void An_explosion_deals_half_its_damage_at_the_edge_whatever_the_height()
    {
        using var range = new ShootingRange();
        Dummy[] dummies = [Dummy.At(Far, hp: 100), Dummy.At(Far + new Vector3(0, 30, 7.5f)), Dummy.At(Far + Vector3.UnitZ * 15)];
        var boom = PrefabResources.Spawn("Effect/OilBox_Explosion", Far)!.Get<GunGrenadeBoom>()!;
        List<string> told = [];
        // The handlers are attached before the first step of the explosion, or its calls would be
        // missed.
        boom.killZombieAct += danger => told.Add($"kill {danger}");
        boom.hitZombieAct += () => told.Add("hit");
        range.Play(0.5f);

        // The middle dummy is 7.5 away on the ground and 30 up. It takes the 75 of halfway to the
        // edge at 15, so the height doesn't enter the distance.
        Assert.Equal([100, 75, 50], dummies.Select(dummy => dummy.Damage));
        Assert.Equal(["kill 5", "hit"], told);
    }

    [Fact]
    public void A_blast_in_their_backs_throws_all_that_it_kills_towards_the_hero()
    {
        using var range = new ShootingRange(events: Script.Zombies(Script.Wave("50,0,0", count: 8, range: 4), blocks: false, delay: 1));
        range.UntilBorn(8);
        range.Play(3);
        // ToList fixes the heads now, so the comparison after the blast is between the same bodies
        // in the same order.
        var heads = StgZombieBornDealer.zombies.Select(zombie => zombie.zombieHeadCollider!.Owner).ToList();
        var before = heads.ConvertAll(head => head.Position.X);

        var boom = PrefabResources.Spawn("Effect/OilBox_Explosion", new(60, 0, 0))!.Get<GunGrenadeBoom>()!;
        boom.boomDmg = 10_000;
        boom.boomRange = 40;
        range.Play(1);
        // The blast is at x = 60, behind the zombies around 50, so a flight towards the hero
        // lowers x and gives a positive difference.
        Assert.All(heads.Zip(before, (head, x) => x - head.Position.X), flown => Assert.InRange(flown, 3.3f, 7));
    }

    [Fact]
    public void A_shot_barrel_sets_off_its_neighbour_which_kills_beyond_the_first_ones_reach()
    {
        string barrels = Script.Item("OilBox", "250,12,1,1", "12,0,0", blocks: false)
            + Script.Item("OilBox", "250,12,50,40", "18,0,0", blocks: false);
        using var range = new ShootingRange(events: barrels);
        // The dummy is 28 - 12 = 16 from the first barrel and 28 - 18 = 10 from the second. Its
        // single hit shows that only one of the two blasts reached it.
        var dummy = Dummy.At(new(28, 0, 0), hp: 100);
        // Dividing by DegreesPerCount turns degrees into mouse counts, here for a view 10 degrees
        // down at the barrel.
        range.Send(InputEvent.MouseMoved(new Vector2(0, -10) / range.Rig.DegreesPerCount));
        range.Shoot();
        Assert.Equal((1, 1), (dummy.Hits.Count, StgZombieBornDealer.normalKillCount));
    }

    [Fact]
    public void A_blast_counts_neither_a_sleeper_that_it_cannot_hurt_nor_a_kill_that_was_counted_before()
    {
        using var range = new ShootingRange();
        Dummy.At(Far, hp: 1).MakeUnhurt();
        Dummy.At(Far, hp: 1).isLogicKilled = true;
        PrefabResources.Spawn("Effect/OilBox_Explosion", Far);
        range.Step(2);
        // The one with health gone is the dummy already marked as killed, which must not be
        // counted again; the unhurt one keeps its health.
        Assert.Equal((1, 0), (Fight.Zombies.Count(zombie => zombie.hp <= 0), StgZombieBornDealer.normalKillCount));
    }
}
