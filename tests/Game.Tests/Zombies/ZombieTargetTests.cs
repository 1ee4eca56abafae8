/*
 * Checks the targets that zombies attack in place of the hero: their health, how their loss fails
 * the mission, and which of several is chosen. Script items create them in most tests, and the
 * static list ZombieTarget.targets is where the tests find them. The barricade is tested in a real
 * mission, the choice between targets without any script.
 */
using static Linxi.Game.Tests.Fight;

namespace Linxi.Game.Tests;

public sealed class ZombieTargetTests
{
    /// <summary>
    /// The text begins with the health. If it is unreadable or 0, these items fall back to 20, and
    /// an expected null stands for the target's own maximum. A pane fails the mission 3 seconds
    /// after it breaks, the others at once.
    /// </summary>
    [Theory]
    [InlineData("ZombieTarget", "", null, 0)]
    [InlineData("ZombieTargetPerson", "", null, 0)]
    [InlineData("ZombieTargetNull", "30", 30f, 0)]
    [InlineData("ZombieTargetNull", "many", 20f, 0)]
    [InlineData("ZombieTargetBreaks", "10,255,0,255", 10f, 3)]
    [InlineData("ZombieTargetBreaks", "0", 20f, 3)]
    public void Zombies_go_for_the_target_and_its_loss_fails_the_mission(
        string item, string text, float? health, float secondsLater)
    {
        using var run = new MissionRun(
            Script.Item(item, text, "10,0,-2") + Script.Zombies(Script.Wave("30,0,0", behaviour: Runner)));
        run.Play(0.5f);
        var target = Assert.Single(ZombieTarget.targets);
        Assert.Equal(health ?? target.maxBlood, target.blood);
        run.Until(() => target.blood <= 0);
        Assert.Equal(secondsLater, run.Until(() => run.Hero.isLoaded), 0.1);
        // The hero is unharmed, so the mission was lost through the target alone.
        Assert.Equal((false, 100), (Constants.IsMissionComplete, run.Hero.hp));
    }

    [Fact]
    public void A_person_flinches_at_each_hit_and_falls_at_the_last()
    {
        using var run = new MissionRun(
            Script.Item("ZombieTargetPerson", at: "10,0,-2") + Script.Zombies(Script.Wave("16,0,0", behaviour: Runner)));
        // The pattern demands exactly one target. Until stops in the step of the first hit, when
        // the flinch must already be playing.
        run.Until(() => ZombieTarget.targets is [var target] && target.blood < target.maxBlood);
        var person = ZombieTarget.targets[0].Owner.Require<Animator>();
        Assert.Equal("ATTACKED", person.State);
        Assert.False(run.PlayToEnd());
        run.Play(0.95f);
        Assert.InRange(person.Bone(HumanoidBone.Head)!.Position.Y, 0, 0.8f);
    }

    [Fact]
    public void The_barricade_is_attacked_from_outside_although_a_path_leads_round_it()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        MissionChoice.Named("Town_00_07").Start(["M629"]);
        run.Until(() => ZombieTarget.targets is [var wall] && wall.blood < wall.maxBlood / 2, within: 60);
        // The spawn side has the larger x, so a zombie that had taken the way round would be found
        // at a smaller one.
        Assert.All(Zombies, zombie => Assert.True(zombie.Owner.Position.X > ZombieTarget.targets[0].Owner.Position.X));
    }

    /// <summary>
    /// One target stands well in front of the hero and one right beside him, where zombies may
    /// already be close when it disappears.
    /// </summary>
    [Theory]
    [InlineData("14,0,0")]
    [InlineData("2,0,0")]
    public void When_the_target_is_gone_the_hero_is_the_goal(string targetPosition)
    {
        using var run = new MissionRun(
            Script.Item("ZombieTargetNull", "999", targetPosition) + Script.Zombies(Script.Wave("30,0,0", behaviour: Runner)));
        // With 999 health the target outlives the first hit, so it is the test that removes it and
        // the mission is not lost.
        run.Until(() => ZombieTarget.targets is [{ blood: < 999 }]);
        ZombieTarget.targets[0].Owner.DestroyNow();
        // The flag stays true after the target is gone, so it does not tell whether one is left to
        // attack.
        Assert.True(ZombieTarget.isExist);
        run.Until(() => Zombies.Single().Owner.Position.X < 4.1f);
        float health = run.Hero.hp;
        run.Until(() => run.Hero.hp < health);
        Assert.InRange(Zombies.Single().Owner.Position.X, 3, 4.1f);
    }

    [Fact]
    public void The_own_floor_counts_more_than_distance_and_the_newer_of_two_equals_wins()
    {
        using var run = new GameRun();
        // The first is under 3 away but 2 higher up, the others are 40 away on the floor of the
        // origin. Tuple elements are evaluated from left to right, so the one at -40 is shown last
        // and wins the tie.
        var (_, _, newer) = (Target(new(0, 2, 2)), Target(new(40, 0, 0)), Target(new(-40, 0, 0)));
        Assert.Same(newer, ZombieTarget.Get(Vector3.Zero));

        static ZombieTarget Target(Vector3 position)
        {
            var target = new SceneObject("target") { Position = position }.Add<ZombieTarget>();
            target.Show();
            return target;
        }
    }

    [Fact]
    public void The_colour_of_a_pane_is_written_from_0_to_255()
    {
        using var run = new MissionRun(Script.Item("ZombieTargetBreaks", "10,255,0,51", "10,0,0") + Script.LongWait);
        // After the health of 10 come red, green and blue, divided by 255: 255 gives 1, 0 gives 0
        // and 51 gives 0.2.
        Assert.Equal(new Color(1, 0, 0.2f), Scene.All<CShatterTool>().Single().vertexColor);
    }
}
