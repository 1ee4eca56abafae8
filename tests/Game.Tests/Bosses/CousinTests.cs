/*
 * Fights the boss whose graph nodes throw, move, snarl and attack, and checks what interrupts him
 * and what is left when an act ends early. Each test begins a fight from a node graph, drives it
 * by conditions with a time limit, and reads the boss through Cousin, which casts the shared Boss
 * to his own class. Damage is checked by what the hero has left of his 100 points.
 */
using static Linxi.Game.Tests.BossFight;
using static Linxi.Game.Tests.GraphRun;

namespace Linxi.Game.Tests;

public sealed class CousinTests
{
    static ZombieFirehoseBoss Cousin => (ZombieFirehoseBoss)Boss;

    [Fact]
    public void Hits_never_spoil_his_throw_and_stop_him_only_after_it()
    {
        using var run = Begin("""
            <FirehoseBossThrowNode name="first" startThrowTime="30" throwDamage="15" next="again"/>
            <FirehoseBossThrowNode name="again" throwDamage="15" next="run"/>
            <FirehoseBossMoveNode name="run" bossPosition="110 0 0"/>
            """, "BossFirehose", at: 55);
        // Shoot returns false, so it never fulfils the condition itself. It only fires one more
        // shot whenever the condition is checked and the awaited event has not come yet.
        run.Until(() => Cousin.isFireHoseThrowed || Shoot(), within: 4);
        run.Until(() => Node("run").isActive || Shoot(), within: 4);
        run.Play(3);
        // Both throws hit in spite of the shots: 100 - 15 - 15 = 70.
        Assert.Equal(70, run.Hero.hp);
        Assert.True(Cousin.currentSpeed > 8);
        run.Play(2);
        // The same shot that could not spoil a throw brings him from a run of more than 8 to a
        // standstill.
        Shoot();
        Assert.Equal(0, Cousin.currentSpeed);

        bool Shoot()
        {
            Cousin.Shoot(Fight.Trunk, 1);
            return false;
        }
    }

    [Fact]
    public void His_roar_is_only_heard_and_ends_when_it_is_stopped()
    {
        using var run = Begin("""<FirehoseBossSnarlNode name="first" startSnarlInterval="0.5"/>""", "BossFirehose");
        run.Play(2);
        Assert.False(run.IsCalm());
        Assert.Equal((100, false), (run.Hero.hp, run.Rig.cameraShake.On));
        Node("first").ForceStop();
        run.Until(run.IsCalm, within: 0.5f);
    }

    [Fact]
    public void Killed_with_the_hose_in_his_hands_he_drops_it_and_the_mission_goes_on()
    {
        // The node names itself as its successor, so it would go on attacking, and it is his death
        // that must let the mission end.
        using var run = Begin("""<FirehoseBossAttackNode name="first" attackCount="2" dmg="10" next="first"/>""", "BossFirehose");
        run.Until(() => run.Hero.hp < 100, within: 12);
        Assert.Equal(90, run.Hero.hp);
        Cousin.KillBoss();
        run.Play(0.5f);
        Assert.False(Cousin.Owner.Find("firehose_break")!.Active);
        Assert.True(run.PlayToEnd(within: 12));
    }
}
