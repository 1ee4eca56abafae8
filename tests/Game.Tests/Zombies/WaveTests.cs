/*
 * Plays short scripted missions to check how waves of zombies spawn, wait, wake up, crowd together
 * and count as dead. A test builds its script as text, hands it to a MissionRun and then drives
 * game time with Play, Step or Until before it asserts on the live Zombies. Until stops in the
 * step where its condition first holds and returns the seconds that took, so the order of these
 * calls sets the moment that is examined. Some tests replace data tables through the files
 * argument, and the last one loads such a table without a mission.
 */
using static Linxi.Game.Tests.Fight;

namespace Linxi.Game.Tests;

public sealed class WaveTests
{
    const string Types = "GameData/ZombieData/TypeItems.txt", Behaviours = "GameData/ZombieData/BehaviourItems.txt";

    [Fact]
    public void A_wave_spawns_one_by_one_in_its_square_with_health_in_single_precision()
    {
        using var run = new MissionRun(
            Script.Zombies(Script.Wave("50,0,0", 5, behaviour: Croucher, range: 2, gap: 0.5f), delay: 1));
        run.Until(() => Zombies.Count == 1);
        // Five zombies with a gap of 0.5 have four gaps between them, so the fifth comes 4 x 0.5 =
        // 2 seconds after the first.
        Assert.Equal(2, run.Until(() => Zombies.Count == 5), 0.1);
        run.Play(1);
        // The comparison has no tolerance, so a health that is off by a rounding error fails here.
        Assert.Equal([70, 70, 70, 70, 70], Zombies.Select(zombie => zombie.hp));
        Assert.All(Zombies, zombie => Assert.InRange(zombie.preAgentPos.X, 48, 52));
        Assert.All(Zombies, zombie => Assert.InRange(zombie.preAgentPos.Z, -2, 2));
    }

    [Fact]
    public void Who_comes_walking_begins_where_nobody_sees_him_and_a_sleeper_lies_where_he_was_put()
    {
        // Walkers and sleeper share one spawn point, so only their behaviour can explain a
        // different starting place. LongWait keeps the script from ending meanwhile.
        using var run = new MissionRun(
            Script.Zombies(Script.Wave("16,0,0", 5) + Script.Wave("16,0,0", behaviour: Sleeper), delay: 1) + Script.LongWait);
        run.Until(() => Zombies.Count == 6);
        var eye = run.Rig.mainCameraTrans.Position;
        // Seen means that the point 2 above the zombie's position lies in front of the camera and
        // between its left and right edges, with no collider of the Scene layer between it and the
        // eye. Height in the picture is not tested.
        bool IsSeen(ZombieAbs zombie)
        {
            var chest = zombie.Owner.Position + 2 * Vector3.UnitY;
            return run.Rig.sceneCamera.WorldToViewport(chest) is { X: > 0 and < 1, Z: > 0 }
                && Physics.Raycast(eye, chest - eye, Vector3.Distance(chest, eye), LayerMask.Of("Scene")) == null;
        }
        Assert.Equal([typeof(ZombieLay)], Zombies.Where(IsSeen).Select(zombie => zombie.GetType()));
    }

    /// <summary>
    /// The cases are a table without a row for behaviour 1, a row for it with an unknown kind, a
    /// type that names a missing model, and an empty type table.
    /// </summary>
    [Theory]
    [InlineData(Behaviours, "2|WalkerFast|runs|1|1")]
    [InlineData(Behaviours, "1|Tightrope|has no kind|1|1")]
    [InlineData(Types, "1|msghost_none|100|8|0.4|2.4")]
    [InlineData(Types, "")]
    public void Zombies_that_cannot_be_spawned_are_logged_and_count_as_dead_but_not_as_kills(string table, string text)
    {
        using var run = new MissionRun(
            Script.Item("EventDelay", "1") + Script.Zombies(Script.Wave("14,0,0", 3)), files: (table, text));
        run.ExpectsErrors = true;
        int kills = 0;
        StgZombieBornDealer.zombieDieAct += _ => kills++;
        // The script can only go on once the three failed spawns count as dead. If they did not,
        // the mission would hang and miss the 5 seconds.
        Assert.True(run.PlayToEnd(within: 5));
        Assert.Equal(3, run.TakeErrors().Count(error => error.Contains("type 1 and behaviour 1")));
        Assert.Equal(0, kills);
        // A spawn that fails must leave no half-built body behind in the scene.
        Assert.Empty(Scene.All<Animator>());
    }

    [Fact]
    public void Even_in_the_first_mission_a_model_is_preloaded_and_not_read_at_its_spawn()
    {
        const string Body = "Prefabs/Zombie/msghost_pale";
        using var run = new MissionRun(Script.Zombies(Script.Wave("14,0,0"), delay: 3), files:
            [(Types, "1|msghost_pale|100|8|0.4|2.4"), (Body + ".xml", """<Object template="Zombie/mswalker_grey"/>""")]);
        // The prefab is deleted before the first step is played, so the spawn 3 seconds later
        // succeeds only if the model was loaded while the mission was being set up.
        File.Delete(Assets.Locate(Body, ".xml")!.Location);
        run.Until(() => Zombies.Count == 1);
    }

    [Fact]
    public void Its_attack_can_be_cancelled_and_it_can_be_enraged_in_the_step_of_its_spawn()
    {
        using var run = new MissionRun(Script.Zombies(Script.Wave("14,0,0"), delay: 1));
        run.Until(() => Zombies.Count > 0);
        // Until returns in the very step of the spawn, so both calls reach the zombie before it
        // has been through a step of its own.
        Zombies[0].AttackToWalk();
        Zombies[0].CallToRage();
        run.Step();
        Assert.InRange(Zombies[0].desireSpeed, 2, 4);
        Assert.DoesNotContain(run.Warnings, warning => warning.Contains("machine"));
    }

    [Fact]
    public void Spawned_inside_a_house_it_moves_to_the_nearest_walkable_ground_and_attacks()
    {
        using var run = Against(Runner, out var zombie, "5,0,-14");
        // A search radius of 0.01 finds ground only if the zombie already stands on the navigation
        // mesh, so it was moved there at its spawn.
        Assert.NotNull(Navigation.Nearest(zombie.Owner.Position, 0.01f));
        run.Until(() => run.Hero.hp < 100, within: 15);
    }

    [Theory]
    [InlineData(Wanderer)]
    [InlineData(Eater)]
    [InlineData(Sleeper)]
    [InlineData(BehindDoor)]
    public void An_idle_wave_out_of_sight_that_blocks_the_script_is_woken(int behaviour)
    {
        using var run = new MissionRun(Script.Zombies(Script.Wave("55,0.3,17", behaviour: behaviour)));
        // At 28 seconds the zombie must still be idle. That it hurts the hero later shows that it
        // was woken, since nobody shoots at it.
        run.Play(28);
        Assert.True(Zombies.Single().IsWaiting);
        run.Until(() => run.Hero.hp < 100, within: 90);
    }

    [Fact]
    public void Idle_zombies_that_do_not_block_the_script_are_not_woken()
    {
        using var run = new MissionRun(
            Script.Zombies(Script.Wave("55,0.3,17", behaviour: Sleeper), blocks: false) + Script.LongWait);
        // 70 seconds is well past the 28 at which a blocking wave is still idle, so a wake-up by
        // mistake would have time to show.
        run.Play(70);
        Assert.True(Zombies.Single().IsWaiting);
    }

    [Fact]
    public void Sleepers_are_left_in_peace_while_others_fight_and_woken_when_nobody_else_is_left()
    {
        // The sleeper comes first and therefore stays at index 0, with the current walker at index
        // 1. ZombieClean holds the script until the zombies are gone.
        using var run = new MissionRun(Script.Zombies(Script.Wave("55,0.3,17", behaviour: Sleeper), blocks: false)
            + Script.Zombies(Script.Wave("40,0,0", 4, gap: 18), blocks: false) + Script.Item("ZombieClean"));
        run.Until(() => Zombies.Count == 2);
        var sleeper = Zombies[0];
        // A walker is killed about 2 seconds after it appears and the next comes 18 seconds after
        // the last, so the sleeper is alone for about 16 seconds at a time. That is too short to
        // wake it.
        for (int fallen = 0; fallen < 4; fallen++)
        {
            run.Until(() => Zombies.Count == 2, within: 20);
            run.Play(2);
            Assert.True(sleeper.IsWaiting);
            Zombies[1].Kill();
            // A dead zombie stays in the list until the game has stepped. Without these steps the
            // next wait for a count of 2 could be met by the corpse.
            run.Step(2);
        }
        // After the last kill the sleeper is alone for good: it still waits at 26 seconds and must
        // be awake by about 32.
        run.Play(26);
        Assert.True(sleeper.IsWaiting);
        run.Until(() => !sleeper.IsWaiting, within: 6);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_zombie_without_a_path_stops_at_the_obstacle_and_counts_as_dead(bool blocks)
    {
        using var run = new MissionRun(
            Script.Zombies(Script.Wave("40,0,0", behaviour: Runner), blocks) + Script.Item("ZombieClean"));
        // The obstacle is 60 long and lies across the way at x = 28, between the spawn at 40 and
        // the hero, which leaves no way round.
        new SceneObject("wall") { Position = new(28, 0, 0) }.Add(new NavObstacle { Size = new(1, 4, 60) });
        run.Play(20);
        Assert.Equal(0, Zombies.Single().currentSpeed);
        // ZombieClean would hold the mission for ever if the stranded zombie did not count as
        // dead, whether its wave blocks or not.
        Assert.True(run.PlayToEnd(within: 25));
        Assert.Contains(run.Warnings, warning => warning.Contains("cannot come"));
    }

    [Fact]
    public void A_horde_passes_the_barricade_and_surrounds_the_hero_without_overlapping()
    {
        string waves = Script.Wave("41,0,0", 15, range: 4, gap: 0.1f)
            + Script.Wave("50,0,0", 15, behaviour: Runner, range: 4, gap: 0.1f);
        using var run = new MissionRun(Script.Zombies(waves));
        run.Play(4);
        // The condition also refills the hero's health at each check. Otherwise the first arrivals
        // would end the mission before the horde has closed in.
        run.Until(() =>
        {
            run.Hero.hp = 100;
            return Zombies.All(zombie => zombie.DistanceToGoal < 9);
        }, within: 70);
        Assert.Equal(30, Zombies.Count);
        // There is not room for all 30 at the hero, so some attack while the others stand behind
        // them, still within 9.
        Assert.InRange(Zombies.Count(zombie => zombie.state == ZombieAbs.STATE_ATTACK), 8, 17);
        Assert.All(Zombies, zombie => Assert.InRange(zombie.DistanceToGoal, 3, 9));
        // Leaving out a zombie's distance to itself keeps the minimum from being 0. Counting each
        // pair twice does not change it.
        var gaps = from a in Zombies from b in Zombies where a != b select Vector3.Distance(a.Owner.Position, b.Owner.Position);
        Assert.InRange(gaps.Min(), 1.1f, 2);
    }

    [Fact]
    public void In_a_crowd_hardly_anybody_walks_on_the_spot()
    {
        using var run = new MissionRun(Script.Zombies(Script.Wave("12,0,0", 24, behaviour: Runner, range: 3)));
        var walkingOnTheSpot = new List<int>();
        for (int sample = 0; sample < 24; sample++)
        {
            run.Hero.hp = 100;
            run.Play(0.5f);
            // A zombie walks on the spot if its animated speed exceeds the real velocity of its
            // agent by more than 1. Over 24 samples in 12 seconds, 2 of the 24 zombies may do so
            // on average.
            walkingOnTheSpot.Add(Zombies.Count(zombie => zombie.currentSpeed - zombie.agent.Velocity.Length() > 1));
        }
        Assert.InRange(walkingOnTheSpot.Average(), 0, 2);
    }

    [Fact]
    public void Tables_keep_what_can_be_read_of_a_row()
    {
        // Row 1 has an unreadable number, row 2 ends early, row 3 has no numeric key, row 4 has
        // only a key and row 5 repeats the key 7.
        using var run = new GameRun((Types, "7|first_a|10|bad|3|4\n8|second_b\nseven|third_c|1|1|1|1\n9\n7|again_d|1|1|1|1"));
        ZombieTypeManager.LoadAll();
        Assert.Contains("TypeItems.txt:3", Assert.Single(run.TakeErrors()));
        // Reading stops at "bad", so the readable 3 and 4 behind it become 0 as well, and the
        // later row with the key 7 does not replace this one.
        Assert.Equal(new ZombieTypeItem(7, "first_a", 10, 0, 0, 0), ZombieTypeManager.GetZombieType(7));
        Assert.Equal(new ZombieTypeItem(8, "second_b", 0, 0, 0, 0), ZombieTypeManager.GetZombieType(8));
        // The row with only a key gives no item of its own, and looking up 9 yields the item of
        // the first row instead of null.
        Assert.Equal("first_a", ZombieTypeManager.GetZombieType(9)!.name);
    }
}
