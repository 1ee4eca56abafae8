/*
 * Tests the butcher's throw, his roar and the drawing of new blades, through the health of the
 * hero, the shaking of the camera and the blades in the scene. Timings matter: the intervals in
 * the nodes decide whether a hit or a second node falls before or after his own action.
 */
using static Linxi.Game.Tests.BossFight;
using static Linxi.Game.Tests.GraphRun;

namespace Linxi.Game.Tests;

public sealed class ButcherTests
{
    [Fact]
    public void Hit_while_he_aims_he_drops_his_blades_and_left_alone_he_throws_them()
    {
        using var run = Begin("""<ButcherFollowThrowNode name="first" startAttackInterval="3" attackInterval="3"/>""", at: 40);
        run.Play(1);
        // The throw is due only after 3 seconds, so this hit at 1 second finds him aiming. Both
        // blades fall to the ground and the hero keeps his 100; the later, undisturbed throw costs
        // him 6.
        Boss.Shoot(Fight.Trunk, 50);
        run.Step(2);
        Assert.Equal(2, Scene.All<ZombieBossButcherBlade>().Count);
        run.Play(4);
        Assert.Equal(100, run.Hero.hp);
        run.Until(() => run.Hero.hp < 95, within: 4);
        Assert.Equal(94, run.Hero.hp);
    }

    [Fact]
    public void Enough_damage_breaks_his_roar_and_in_a_pause_it_does_not_shake_the_view()
    {
        using var run = Begin("""<ButcherSnarlNode name="first" duration="8" next="after"/> <ZombieCleanNode name="after"/>""");
        run.Until(() => run.Rig.cameraShake.On, within: 5);
        run.Play(0.5f);
        GameMenu.INSTANCE!.ShowPauseMenu();
        run.Step(2);
        // Taken when the pause has already begun. The view must stay exactly there, even if the
        // shaking had moved it.
        var view = run.Rig.cameraShake.Owner.LocalPosition;
        run.Play(0.3f);
        Assert.Equal(view, run.Rig.cameraShake.Owner.LocalPosition);
        GameMenu.INSTANCE.pauseMenu.Hide();

        float before = run.Hero.hp;
        run.Play(1);
        Assert.InRange(before - run.Hero.hp, 8, 12);
        // Four hits of 200, or 800 together, end the roar long before its 8 seconds are over.
        for (int i = 0; i < 4; i++)
            Boss.Shoot(Fight.Trunk, 200);
        run.Until(() => Node("after").isActive, within: 1.5f);
        run.Until(run.IsCalm, within: 1);
    }

    [Fact]
    public void With_empty_hands_he_draws_new_blades_before_anything_else()
    {
        using var run = Begin("""
            <ButcherFollowThrowNode name="first" startAttackInterval="0.2"/>
            <ButcherAttackNode name="strike" isStartHere="true" delayTime="1.6" startAttackInterval="9"/>
            """, at: 10);
        var blade = Boss.Owner.Find("L Hand")!.GetBelow<MeshRenderer>()!.Owner;
        // Catches the second node just after its start, while the hand is still empty from the
        // throw. The blade must be back within 4 seconds, well before the 9 that this node waits
        // to attack.
        run.Until(() => Node("strike").timer is > 0 and < 0.1f && !blade.Active, within: 2);
        run.Until(() => blade.Active, within: 4);
    }
}
