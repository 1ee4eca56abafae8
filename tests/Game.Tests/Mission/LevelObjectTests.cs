using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

public sealed class LevelObjectTests
{
    const string Ahead = "14,0,0";

    /// <summary>The objects that the script has placed. The town has crows besides.</summary>
    static IEnumerable<T> Placed<T>() where T : GameItemInteractive => Scene.All<T>().Where(item => item is not FlyingBird);

    static void Hit<T>(float damage, bool isHitByBullet = true) where T : GameItemInteractive
    {
        foreach (var item in Placed<T>().Take(1))
            item.Hit(damage, 0, Vector3.UnitX, item.Owner.Position, isHitByBullet);
    }

    [Theory]
    [InlineData("GiftBox", "5,30", 5, 0, 0)]
    [InlineData("GiftBox", "0,30", 0, 30, 0)]
    [InlineData("ItemBox", "20,bullet,40", 0, 40, 0)]
    [InlineData("ItemBox", "20,cash,7", 7, 0, 0)]
    [InlineData("ItemBox", "20,blood,10", 0, 0, 10)]
    [InlineData("ItemBox", "20,blood,30", 0, 0, 15)]
    [InlineData("ItemBox", "20,socks,3", 0, 0, 0)]
    [InlineData("ItemBox", "20,cash,many", 1, 0, 0)]
    [InlineData("BreakBox", "HP,30", 0, 0, 15)]
    [InlineData("BreakBox", "cash,9,255,0,0", 9, 0, 0)]
    [InlineData("BreakBox", "cash,many", 0, 0, 0)]
    public void A_box_grants_its_goods_at_once_and_only_once(string box, string text, int coins, int bullets, int health)
    {
        using var run = new MissionRun(Item(box, text, Ahead) + LongWait);
        var (item, weapon) = (Assert.Single(Placed<GameItemInteractive>()), run.Weapon);
        run.Hero.hp = 85;
        var expected = (Profile.Cash + coins, weapon.currentBullet + bullets, 85f + health);

        for (int pellet = 0; pellet < 4; pellet++)
            item.Hit(15, 0, Vector3.UnitX, item.Owner.Position, isHitByBullet: true);
        Assert.Equal(expected, (Profile.Cash, weapon.currentBullet, run.Hero.hp));
        run.Play(3);
        Assert.Equal(expected, (Profile.Cash, weapon.currentBullet, run.Hero.hp));
    }

    [Fact]
    public void A_box_of_bullets_fills_the_clip_from_what_he_carries()
    {
        using var run = new MissionRun(Item("BreakBox", "bullet,30", Ahead) + LongWait, weapons: "AK47");
        var rifle = run.Weapon;
        rifle.currentClipBullet = 10;
        rifle.currentBullet = 25;
        Hit<GameItemBreakBox>(1);
        Assert.Equal((25, 25), (rifle.currentClipBullet, rifle.currentBullet));
    }

    [Fact]
    public void What_was_in_a_box_comes_out_of_it_and_killing_it_does_not_move_the_script_on()
    {
        using var run = new MissionRun(Item("BreakBox", "FatGuy_green,2,0,0,255", Ahead) + LongWait);
        Hit<GameItemBreakBox>(1);
        run.Play(1);
        Assert.Equal(["fatguy_green", "fatguy_green"], StgZombieBornDealer.zombies.Select(zombie => zombie.typeName));
        Assert.All(StgZombieBornDealer.zombies, zombie => Assert.InRange(zombie.Owner.Position.X, 10, 18));
        StgZombieBornDealer.zombies.ForEach(zombie => zombie.Kill());
        run.Play(8);
        Assert.Equal((0, false), (StgZombieBornDealer.WaveZombieRemain(), run.Hero.isLoaded));
    }

    [Fact]
    public void A_burning_barrel_explodes_by_itself_sets_off_the_next_kills_what_stands_near_and_fades()
    {
        string barrels = Item("OilBox", "250,12", "50,0,0") + Item("OilBox", "250,12", "56,0,0");
        using var run = new MissionRun(barrels + Zombies(Wave("63,0,0", behaviour: Fight.Eater), blocks: false) + LongWait);
        Hit<GameItemOilBox>(30);
        Assert.Equal(1.4, run.Until(() => Scene.All<GunGrenadeBoom>().Count > 0), 0.1);
        run.Until(() => StgZombieBornDealer.WaveZombieRemain() == 0, within: 3);
        run.Until(() => Scene.All<GameItemOilBox>().Count == 0, within: 10);
    }

    [Theory]
    [InlineData("Subway/Luggage", "260,11,210,200", 4)]
    [InlineData("Sewer/LampBarrel", "250,9,1010,1000", 20)]
    public void What_has_a_fuse_burns_for_the_promised_time_however_hard_it_is_hit(string item, string text, float seconds)
    {
        using var run = new MissionRun(Item(item, text, "50,0,0") + LongWait);
        Hit<GameItemOilBox>(300, isHitByBullet: false);
        run.Play(1);
        Hit<GameItemOilBox>(300);
        Assert.Equal(seconds - 1, run.Until(() => Scene.All<GunGrenadeBoom>().Count > 0), 0.1);
    }

    [Fact]
    public void Barrels_that_a_blast_has_pushed_into_a_doorway_do_not_lock_the_hero_out()
    {
        const float Door = 86;
        string events = Event(0, "<P>78,-4.48,8</P><A>0,90,0</A>")
            + Item("OilBox", "250,12,1000", "83,-4.48,10") + Item("OilBox", "250,12,1000", "83,-4.48,12")
            + Move("98,-4.48,11", delay: 4) + LongWait;
        using var run = new MissionRun(files: (MissionRun.ScriptFile, Whole(events, level: "Sewer01")));
        var barrels = Placed<GameItemOilBox>().ToList();
        foreach (var barrel in barrels)
            barrel.Hit(1, 5, Vector3.UnitX, barrel.Owner.Position + Vector3.UnitY, isHitByBullet: false);
        run.Play(3.5f);
        Assert.All(barrels, barrel => Assert.Equal(Door, barrel.Owner.Position.X, 1.5f));
        run.Until(() => run.Hero.Owner.Position.X > 97, within: 9);
    }

    [Fact]
    public void An_alarm_goes_off_when_its_health_is_used_up_brings_its_waves_and_lures_for_its_time()
    {
        using var run = new MissionRun(Trap("CarAlarm", "6,10", "50,0,-1", Wave("80,0,0")) + Zombies(Wave("70,0,0")));
        var (car, walker) = (Scene.Find("CarAlarm"), StgZombieBornDealer.zombies[0]);
        for (int shot = 0; shot < 3; shot++)
        {
            Assert.NotSame(car, walker.target);
            Hit<GameItemCarCollider>(4);
        }
        Assert.Same(car, walker.target);
        run.Play(1);
        Assert.Equal(2, StgZombieBornDealer.zombies.Count);
        Assert.Equal(5, run.Until(() => walker.target != car), 0.1);
        Hit<GameItemCarCollider>(4);
        Assert.All(StgZombieBornDealer.zombies, zombie => Assert.Same(run.Hero.Owner, zombie.target));
    }

    [Theory]
    [InlineData("CarAlarm")]
    [InlineData("CarInteractive")]
    public void Lured_zombies_beat_on_the_car_from_outside(string name)
    {
        using var run = new MissionRun(Item(name, "30,1", "50,0,0") + Zombies(Wave("62,0,1", count: 3, range: 1)));
        run.Play(1);
        Hit<GameItemInteractive>(5);
        var car = Scene.Find(name)!.Require<NavObstacle>();
        float Gap(ZombieAbs zombie) => Vector3.Distance(zombie.Owner.Position, car.Nearest(zombie.Owner.Position));

        run.Until(() => StgZombieBornDealer.zombies.Exists(zombie => zombie.state == ZombieAbs.STATE_ATTACK), within: 9);
        Assert.All(StgZombieBornDealer.zombies, zombie => Assert.InRange(Gap(zombie), 0.5f, 9));
    }

    [Fact]
    public void The_leaves_of_a_lift_door_stand_on_the_ground_where_their_colliders_are()
    {
        using var run = new MissionRun(Item("LiftDoor", "", Ahead) + LongWait);
        Assert.All(Scene.Find("LiftDoor")!.Children, leaf =>
        {
            var (seen, hit) = (leaf.GetBelow<MeshRenderer>()!.Bounds, leaf.Require<Collider>().Bounds);
            Assert.Equal(0, seen.Min.Y, 0.1);
            Assert.Near(seen.Center, hit.Center, 0.1f);
        });
    }

    [Theory]
    [InlineData("LiftDoor", "door_slide", "55,0,3", true)]
    [InlineData("LiftDoor", "door_slide", "55,0,0", false)]
    [InlineData("BreakThing", "box_broken", "55,0,3", true)]
    [InlineData("BreakThing", "box_broken", "55,0,0", false)]
    public void A_trigger_lets_out_what_waits_behind_a_door_in_its_range(string door, string sound, string at, bool opens)
    {
        string waiting = Zombies(Wave("55,0.3,16", type: 7, behaviour: Fight.BehindDoor), blocks: false);
        string trigger = Item(door + "Trigger", "", at, delay: 2);
        using var run = new MissionRun(Item(door, "", "55,0.3,11.22") + waiting + trigger + LongWait);
        var nurse = Assert.Single(StgZombieBornDealer.zombies);
        Assert.True(nurse.IsWaiting);
        bool isHeard = false;
        for (int step = 0; step < 5 * Time.StepsPerSecond; step++)
        {
            run.Step();
            isHeard |= AudioMixer.Playing.Any(source => source.Clip!.Name.StartsWith(sound));
        }
        Assert.Equal((opens, opens), (!nurse.IsWaiting, isHeard));
    }

    [Fact]
    public void A_later_trigger_still_wakes_who_waits_when_the_boards_are_long_gone()
    {
        const string At = "55,0,3";
        string waiting = Zombies(Wave("55,0.3,16", type: 7, behaviour: Fight.BehindDoor), blocks: false);
        using var run = new MissionRun(Item("BreakThing", "", "55,0.3,11.22") + Item("BreakThingTrigger", "", At) + waiting
            + Item("BreakThingTrigger", "", At, delay: 12) + LongWait);
        run.Play(11);
        var nurse = Assert.Single(StgZombieBornDealer.zombies);
        Assert.True(nurse.IsWaiting);
        run.Play(3);
        Assert.False(nurse.IsWaiting);
    }

    [Fact]
    public void Only_the_first_shot_at_the_drum_calls_its_zombies()
    {
        using var run = new MissionRun(Trap("TestPrefabBornZombie", "", Ahead, Wave("40,0,0", count: 2)) + LongWait);
        run.Play(1);
        Assert.Empty(StgZombieBornDealer.zombies);
        Hit<GameItemTestPrefabBornZombie>(1);
        Hit<GameItemTestPrefabBornZombie>(1);
        run.Play(2);
        Assert.Equal(2, StgZombieBornDealer.zombies.Count);
    }
}
