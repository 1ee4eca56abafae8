/*
 * Checks what a hit does to a zombie, from flinch and choice of death to the fading of the corpse,
 * and when the zombie's own attacks count. Except for the first test, which aims and fires through
 * the input, hits are given by calling Shoot with a point on the body and a damage. Attacks are
 * provoked by waiting for the animation or by calling its event methods directly. A zombie behind
 * a door serves as a target that stays where it is.
 */
using static Linxi.Game.Tests.Fight;

namespace Linxi.Game.Tests;

public sealed class ZombieDamageTests
{
    [Fact]
    public void The_players_shot_finds_the_head_and_bursts_it_with_its_outline_and_the_lamp_on_its_helmet()
    {
        const int Miner = 70;
        using var run = new MissionRun(
            Script.Zombies(Script.Wave("10,0,0", type: Miner, behaviour: BehindDoor)) + Script.LongWait, weapons: "M21");
        run.Play(1);
        var zombie = Zombies.Single();
        var head = zombie.zombieHeadCollider!;
        var lamp = zombie.Owner.GetBelow<LensFlare>()!;
        // Comes before the shot, so the last check also covers the materials the body has with
        // this effect.
        zombie.AddIFEffect();
        run.PointAt(head.Bounds.Center);
        // The right button stays down for 0.6 seconds before the shot and is not released.
        run.Press(Key.MouseRight);
        run.Play(0.6f);
        run.Tap(Key.MouseLeft);
        run.Until(() => zombie.isDead, within: 4);

        Assert.Equal(("DIE_NOHEAD", false, false), (zombie.anim.State, head.On, lamp.Owner.Active));
        // A material without the mask would go on drawing the head that has burst.
        Assert.All(zombie.zombieBodyRenderer!.SharedMaterials, material => Assert.NotNull(material.GetTexture("_Mask")));
    }

    /// <summary>
    /// The sign of x selects the side and that of y arm or leg: (-1, 1) is the left arm. A mirrored
    /// zombie plays the death of the opposite side for the same hit.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, "DIE_LEFTARM", "DIE_RIGHTARM")]
    [InlineData(1, -1, "DIE_RIGHTLEG", "DIE_LEFTLEG")]
    public void The_limb_that_was_hit_selects_the_death_with_a_mirrored_state_machine_too(float x, float y, string plain,
        string mirrored)
    {
        using var run = new MissionRun(Script.Zombies(Script.Wave("40,0,0", 8, range: 2)) + Script.LongWait);
        run.Play(1);
        // A copy is needed, because the dead leave Zombies after the next step, while their
        // animation is examined after it.
        var victims = Zombies.ToList();
        victims.ForEach(zombie => zombie.Shoot(new Vector2(x, y), 500));
        Assert.Equal(8, Zombies.Count);
        run.Step();
        // Both kinds must occur among the eight, or one of the two expected deaths would go
        // untested.
        Assert.Equal(2, victims.DistinctBy(zombie => zombie.isMirror).Count());
        Assert.All(victims, zombie => Assert.Equal(zombie.isMirror ? mirrored : plain, zombie.anim.State));
    }

    [Theory]
    [InlineData(false, "DIE_NOHEAD_MOVE")]
    [InlineData(true, "DIE_HEAD")]
    public void A_runner_staggers_on_without_its_head_unless_the_game_is_toned_down(bool tonedDown, string death)
    {
        using var run = Against(Runner, out var zombie, "60,0,0");
        Profile.isRiverCrab = tonedDown;
        // From 60 away it is in full run after 3 seconds and far from attacking, which the
        // staggering death requires.
        run.Play(3);
        zombie.Shoot(Head, 500);
        run.Step();
        Assert.Equal(death, zombie.anim.State);
    }

    [Fact]
    public void A_flinch_cancels_the_attack_but_cannot_be_repeated_at_once()
    {
        using var run = Against(Walker, out var zombie, "6,0,0");
        run.Until(() => zombie.anim.State == "ATTACK");
        run.Play(0.2f);
        // Not every hit causes a flinch, so weak shots are repeated until one does. They take 1
        // health each and no time passes between them.
        while (zombie.anim.State != "ATTACKED")
            zombie.Shoot(Trunk, 1);
        run.Play(0.5f);
        Assert.Equal(100, run.Hero.hp);

        // A second flinch now would cancel the new attack too. That the hero is hurt within 0.8
        // seconds shows that these hits caused none.
        for (int i = 0; i < 10; i++)
            zombie.Shoot(Trunk, 1);
        run.Until(() => run.Hero.hp < 100, within: 0.8f);
    }

    [Fact]
    public void Of_two_attacks_within_half_a_second_one_lands_and_none_after_a_cancel()
    {
        using var run = Against(BehindDoor, out var zombie);
        zombie.AnimationFrontAttack(0);
        run.Play(0.4f);
        zombie.AnimationLeftAttack(0);
        // One hit takes 8, so 92 means that the second, 0.4 seconds after the first, was ignored.
        Assert.Equal(92, run.Hero.hp);

        zombie.AttackToWalk();
        run.Play(4);
        // After 4 seconds the pause between hits is long over, so only the cancel can be what
        // stops this one.
        zombie.AnimationHeadAttack(0);
        Assert.Equal(92, run.Hero.hp);
    }

    [Fact]
    public void A_corpse_flashes_and_stops_shots_until_it_dissolves_and_is_destroyed_with_any_shader()
    {
        using var run = Against(BehindDoor, out var zombie);
        var skin = zombie.zombieBodyRenderer!.Material;
        zombie.Shoot(Trunk, 500);
        run.Play(0.1f);
        Assert.Equal(1.5, skin.GetFloat("_SHLightingScale"), 0.1);
        // Now 4.3 seconds after death the flash is over and the corpse still stops shots. At 4.7
        // its collider must be off, and by 5.7 it must be gone.
        run.Play(4.2f);
        Assert.Equal(1, skin.GetFloat("_SHLightingScale"), 0.01);
        Assert.True(zombie.zombieBodyCollider!.On);

        // The dissolving must not depend on the shader, so it is swapped just before that begins.
        skin.Shader = Shader.Find("unlit/opaque");
        run.Play(0.4f);
        Assert.False(zombie.zombieBodyCollider.On);
        run.Until(() => zombie.IsDestroyed, within: 1);
    }

    [Theory]
    [InlineData("8.5,0,1.8", 180)] // its back to a car
    [InlineData("3,0,-5.5", 0)] // and to the kerb
    public void A_corpse_clips_neither_a_car_nor_the_pavement(string at, float yaw)
    {
        using var run = Against(BehindDoor, out var zombie, at);
        zombie.Owner.Euler = new(0, yaw, 0);
        Profile.isRiverCrab = true;
        zombie.Shoot(Head, 500);
        run.Play(2);
        var head = zombie.anim.Bone(HumanoidBone.Head)!.Position;
        // The ray falls from 4 above the head and finds the topmost surface there. A head inside
        // the car would lie below the roof that was hit, giving a negative height and failing the
        // check.
        var ground = Physics.Raycast(head + 4 * Vector3.UnitY, -Vector3.UnitY, 9, LayerMask.Of("Scene"))!.Value.Point;
        Assert.InRange(head.Y - ground.Y, 0.1f, 0.5f);
    }

    [Fact]
    public void Once_the_mission_has_ended_nobody_dies()
    {
        using var run = Against(Walker, out var zombie);
        run.Hero.MissionFailed();
        zombie.Shoot(Head, 500);
        run.Play(0.5f);
        // The shot would have killed it and burst its head a moment earlier.
        Assert.Equal((false, true), (zombie.isDead, zombie.isHeadExist));
    }
}
