/*
 * Checks how single zombies of the various behaviours approach, wait, react to hits, fall and die.
 * Most tests call Against, which starts a mission and hands out the one zombie to watch. They then
 * shoot it directly with Shoot, let time pass with Play or Until, and compare its state, animation
 * and head height. Several limits are times measured from the previous call, so an added step or a
 * changed order shifts what they measure.
 */
using static Linxi.Game.Tests.Fight;

namespace Linxi.Game.Tests;

public sealed class ZombieBehaviourTests
{
    public static TheoryData<int> Behaviours => [.. Enumerable.Range(1, 18)];

    [Theory]
    [MemberData(nameof(Behaviours))]
    public void Every_behaviour_reaches_the_hero_faces_him_attacks_dies_and_dissolves(int behaviour)
    {
        // Behaviours from Faller upwards come down from above, so they start 12 units up.
        string at = behaviour >= Faller ? "14,12,0" : "14,0,0";
        // The remainder spreads the behaviours over the types 1 to 11: behaviour 10 gets type 11,
        // 11 gets type 1 and 18 gets type 8. The seed differs per behaviour but is the same in
        // each run.
        using var run = Against(behaviour, out var zombie, at, type: behaviour % 11 + 1, seed: behaviour);
        // Idle behaviours would otherwise wait where they are and never reach the hero in time.
        zombie.WakeUp();
        run.Until(() => run.Hero.hp < 100, within: 30);
        Assert.Equal(100 - zombie.attackDmg, run.Hero.hp, 0.01);
        Assert.InRange(zombie.DistanceToGoal, 3.5f, 4.5f);
        Assert.InRange(zombie.Owner.Forward.AngleTo(run.Hero.Owner.Position - zombie.Owner.Position), 0, 20);
        // Only these two attack from low down. The other crawler has stood up by the time it
        // strikes.
        Assert.Equal(behaviour is Croucher or FallCrawler, zombie.HeadHeight() < 2.3f);

        // Only a second hit passes this limit. With a damage of 8 the first leaves 92, the limit
        // is 88 and the second leaves 84.
        run.Until(() => run.Hero.hp < 100 - 1.5f * zombie.attackDmg, within: zombie.attackInterval + 0.5f);

        zombie.Shoot(Trunk, zombie.hp);
        run.Play(2.5f);
        Assert.Empty(Zombies);
        Assert.InRange(zombie.HeadHeight(), 0, 0.8f);
        // The 2.5 seconds already played count too, so the body is gone between 5.3 and 5.7
        // seconds after the shot.
        Assert.InRange(run.Until(() => zombie.IsDestroyed), 2.8f, 3.2f);
    }

    [Theory]
    [InlineData(Walker, 1, 2)]
    [InlineData(Runner, 4, 5)]
    [InlineData(Sprinter, 4.5, 6)]
    [InlineData(Crawler, 0.5, 1)]
    [InlineData(FallCrawler, 0.5, 1)]
    public void Each_behaviour_moves_at_its_own_speed(int behaviour, float least, float most)
    {
        // From 60 away even a sprinter at 6 a second covers only 42 in the 7 seconds, so nobody
        // arrives and stops during the measurement.
        using var run = Against(behaviour, out var zombie, "60,0,0");
        run.Play(5);
        float before = zombie.DistanceToGoal;
        run.Play(2);
        // The way covered in 2 seconds is halved to give the speed per second. The first 5 seconds
        // are left out so that getting started does not count.
        Assert.InRange((before - zombie.DistanceToGoal) / 2, least - 0.05f, most + 0.05f);
    }

    [Fact]
    public void A_wanderer_roams_until_a_hit_sets_it_off_at_once_and_wakes_its_neighbours()
    {
        using var run = new MissionRun(
            Script.Zombies(Script.Wave("35,0,0", 2, behaviour: Wanderer) + Script.Wave("75,0,0", 1, behaviour: Wanderer)));
        run.Play(12);
        Assert.All(Zombies, zombie => Assert.True(zombie.IsWaiting));
        // The two that spawn around x = 35 come first and the one around x = 75 last, even after
        // they have roamed.
        var byDistance = Zombies.OrderBy(zombie => zombie.DistanceToGoal).ToArray();
        var (shot, neighbour, far) = (byDistance[0], byDistance[1], byDistance[2]);

        shot.Shoot(Trunk, 1);
        // No step lies between the shot and this check, so the one that was hit must change its
        // state within Shoot itself, while its neighbour follows only after a delay.
        Assert.Equal([ZombieAbs.STATE_MOVE, ZombieWander.STATE_WANDER_ROT], [shot.state, neighbour.state]);
        Assert.InRange(run.Until(() => neighbour.state == ZombieAbs.STATE_MOVE), 1, 4.1f);
        Assert.True(far.IsWaiting);
    }

    [Fact]
    public void An_eater_gets_up_at_the_first_hit_and_chases_at_the_second()
    {
        using var run = Against(Eater, out var zombie);
        zombie.Shoot(Trunk, 10);
        run.Play(0.5f);
        // The first hit costs health and brings it to its feet, but leaves it in a waiting state.
        // Only the second sends it after the hero.
        Assert.Equal((90, ZombieWander.STATE_WANDER_ROT, "STAND"), (zombie.hp, zombie.state, zombie.anim.State));
        zombie.Shoot(Trunk, 10);
        Assert.Equal(ZombieAbs.STATE_MOVE, zombie.state);
    }

    [Fact]
    public void A_lying_zombie_takes_no_harm_and_gives_no_kill_until_it_stands()
    {
        using var run = Against(Sleeper, out var zombie);
        zombie.Shoot(Head, 500);
        // The first shot does no harm but starts the getting up. Protection still holds at 1.4
        // seconds and must have ended by 1.6.
        run.Play(1.4f);
        zombie.Shoot(Head, 500);
        // Either shot would have been deadly to a zombie that can be hurt, so full health proves
        // that both were ignored.
        Assert.Equal((100, true), (zombie.hp, zombie.noHurt));

        run.Play(0.2f);
        Assert.False(zombie.noHurt);
        zombie.Shoot(Trunk, 30);
        Assert.Equal(70, zombie.hp);
    }

    [Fact]
    public void A_door_zombie_stays_even_when_shot_until_it_is_called()
    {
        using var run = Against(BehindDoor, out var zombie);
        zombie.Shoot(Trunk, 1);
        run.Play(5);
        // The position is compared instead of the state, because what matters is that it has not
        // left its spawn at x = 14.
        Assert.Equal(14, zombie.Owner.Position.X, 0.01);
    }

    [Theory]
    [InlineData(Eater, "DIE_BODY")]
    [InlineData(Crawler, "DIE_GROUND")]
    [InlineData(FallStander, "DIE_GROUND")]
    public void On_the_ground_nobody_flinches_or_stands_up_to_die(int behaviour, string death)
    {
        using var run = Against(behaviour, out var zombie);
        run.Play(0.9f);
        // A hit does not make a zombie flinch each time, so several weak ones are needed to show
        // that this one does not. Together they take only 8 health.
        for (int i = 0; i < 8; i++)
            zombie.Shoot(Trunk, 1);
        Assert.NotEqual("ATTACKED", zombie.anim.State);
        zombie.Shoot(Trunk, 500);
        run.Play(0.3f);
        Assert.Equal(death, zombie.anim.State);
        Assert.InRange(zombie.HeadHeight(), 0, 2.1f);
    }

    [Fact]
    public void A_crawler_shot_on_its_way_up_falls_from_where_it_is()
    {
        using var run = Against(Crawler, out var zombie, "6,0,0");
        // Waits for the moment when the crawler has risen partly, which it does close to the hero.
        run.Until(() => zombie.HeadHeight() > 2.5f);
        zombie.Shoot(Trunk, 500);
        run.Play(0.25f);
        Assert.Equal("DIE_GROUND", zombie.anim.State);
        // A quarter of a second after death the head is still high, so the body was not snapped to
        // the ground when the death animation began.
        Assert.InRange(zombie.HeadHeight(), 2, 3.4f);
    }

    [Theory]
    [InlineData(Walker)]
    [InlineData(Croucher)]
    [InlineData(FallCrawler)]
    public void Before_its_first_attack_lands_it_has_been_heard_and_seen(int behaviour)
    {
        using var run = Against(behaviour, out var zombie, "7,0,0");
        // This matches both ATTACK and CRAWL_ATTACK, but not the flinch ATTACKED.
        run.Until(() => zombie.anim.State!.EndsWith("ATTACK"));
        Assert.Contains(AudioMixer.Playing, source => source.Clip!.Name.StartsWith("born"));
        var (camera, head) = (run.Rig.sceneCamera, zombie.anim.Bone(HumanoidBone.Head)!);
        float seen = 0;
        run.Until(() =>
        {
            // The condition doubles as a stopwatch: it adds up the time for which the head is
            // above the lower edge of the picture, from the start of the attack until it lands.
            if (camera.WorldToViewport(head.Position).Y > 0.05f) seen += Time.Delta;
            return run.Hero.hp < 100;
        });
        Assert.InRange(seen, 0.45f, 1);
    }

    [Theory]
    [InlineData("44,12,9.3", 0.3)] // the pavement
    [InlineData("8.5,12,4.6", 0.0)] // the roof of a car, and from there the road beside it
    [InlineData("60,12,400", null)] // nothing below, and no walkable ground within 100
    public void A_faller_always_lands_and_then_stands_on_walkable_ground(string at, double? height)
    {
        using var run = Against(Faller, out var zombie, at);
        Assert.InRange(run.Until(() => zombie.agent.On), 0, 1);
        Assert.NotNull(Navigation.Nearest(zombie.Owner.Position, 0.01f));
        // The car's case expects 0 because the zombie ends on the road, not on the roof. With null
        // only the check for walkable ground applies.
        if (height is { } ground) Assert.Equal(ground, zombie.Owner.Position.Y, 0.31);
    }

    [Fact]
    public void A_faller_lands_on_the_collider_below_and_not_on_the_navigation_mesh_beside()
    {
        using var run = Against(Faller, out var zombie, "8.5,12,4.6");
        run.Until(() => zombie.agent.On);
        // The impact effect lies at the height of the car's roof, although the zombie itself goes
        // on to the road at 0.
        Assert.InRange(Scene.Find("HitGround")!.Position.Y, 1.5f, 4);
    }

    [Fact]
    public void Shot_or_called_off_in_the_air_a_faller_still_comes_down()
    {
        using var run = Against(FallStander, out var zombie, "14,12,0");
        // Called while it is still falling, followed by a deadly shot 0.3 seconds later. Neither
        // may stop the fall and leave it hanging in the air.
        zombie.AttackToWalk();
        run.Play(0.3f);
        zombie.Shoot(Trunk, 500);
        run.Play(1);
        Assert.Equal(0, zombie.Owner.Position.Y, 0.05);
    }
}
