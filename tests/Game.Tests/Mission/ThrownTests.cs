/*
 * Checks what zombies throw: how it flies, when it bursts and how much it hurts. Some tests let
 * SetPieces launch it at the hero; the others spawn one at rest with Make and then call Throw or
 * ThrowTrace, which sets its start, aim and speed. Shoot stands for one bullet hit on it.
 */
namespace Linxi.Game.Tests;

public sealed class ThrownTests
{
    static void Shoot(GameItemZombieThrow thrown, float damage = 1) =>
        thrown.Hit(damage, 1, Vector3.UnitX, thrown.Owner.Position, isHitByBullet: true);

    static GameItemZombieThrow Make(string name, float damage)
    {
        var thrown = PrefabResources.Spawn($"Add/{name}", new Vector3(30, 5, 0))!.Require<GameItemZombieThrow>();
        thrown.dmgToHero = damage;
        return thrown;
    }

    [Theory]
    [InlineData("ZombieGrenade")]
    [InlineData("ZombieSpitBall")]
    [InlineData("BossBrick")]
    [InlineData("BossFireHose")]
    [InlineData("BossRock")]
    public void It_hurts_the_hero_once_when_it_arrives_and_never_when_it_is_shot_down_far_away(string name)
    {
        using var run = new MissionRun();
        var thrown = SetPieces.Throw(name);
        thrown.dmgToHero = 10;
        run.Until(() => thrown.isExploded, within: 3);
        // The hero starts with 100, so a single blow of 10 leaves 90.
        Assert.Equal(90, run.Hero.hp);

        var second = SetPieces.Throw(name);
        second.dmgToHero = 10;
        run.Play(0.2f);
        // Ten hits of 1 must bring down each kind in the list, while it is still too far off to
        // hurt him.
        for (int pellet = 0; pellet < 10; pellet++)
            Shoot(second);
        Assert.True(second.isExploded);
        // Eight seconds also give the broken pieces time to vanish, which the last two checks
        // demand.
        run.Play(8);
        Assert.Equal(90, run.Hero.hp);
        Assert.Empty(Scene.All<GameItemZombieThrow>());
        Assert.DoesNotContain(Scene.All<RigidBody>(), body => body.Owner.Name is "up" or "down" or "piece1" or "Break");
    }

    [Theory]
    [InlineData(-20, 5)]
    [InlineData(0, 0)]
    public void It_flies_an_arc_of_a_quarter_of_its_factor(float arc, float height)
    {
        using var run = new MissionRun();
        var grenade = Make("ZombieGrenade", 0);
        // The 20 units take 2 seconds at speed 10. After 1 second it is half way, at X 40, where a
        // factor of -20 has lifted it by 20 / 4 = 5. It is whole at 1.9 seconds and burst at 2.1.
        grenade.Throw(null, new(30, 0, 0), new(50, 0, 0), arc, speed: 10);
        run.Play(1);
        Assert.Near(new(40, height, 0), grenade.Owner.Position, 0.01f);
        run.Play(0.9f);
        Assert.False(grenade.isExploded);
        run.Play(0.2f);
        Assert.True(grenade.isExploded);
    }

    [Fact]
    public void A_grenade_shot_down_near_its_aim_hurts_by_what_is_left_of_its_range()
    {
        using var run = new MissionRun();
        var grenade = Make("ZombieGrenade", 30);
        grenade.Throw(run.Hero.Owner, new(12, 20, 0), new(0, 20, 0), 0, speed: 10);
        run.Play(1);
        Shoot(grenade);
        // One second at speed 10 brings it from X 12 to X 2, two units short of its aim, where 18
        // of its 30 points are left.
        Assert.Equal(100 - 18, run.Hero.hp, 0.2f);
    }

    [Fact]
    public void It_follows_its_target_and_goes_on_to_where_that_was_last()
    {
        using var run = new MissionRun();
        var person = new SceneObject("person") { Position = new(40, 0, 0) };
        var rock = Make("BossRock", 10);
        // A hit before the throw must not burst it.
        Shoot(rock);
        Assert.False(rock.isExploded);
        rock.ThrowTrace(person, new(30, 0, 0), person, new(0, 3, 0), 0, speed: 10);
        run.Play(0.5f);
        person.Position = new(40, 0, 8);
        // This step lets the rock take in the new place before its target is gone. It then ends at
        // that place plus the offset of 3 in height: (40, 3, 8).
        run.Step();
        person.DestroyNow();
        run.Until(() => rock.isExploded, within: 1);
        Assert.Near(new(40, 3, 8), rock.Owner.Position, 0.01f);
    }
}
