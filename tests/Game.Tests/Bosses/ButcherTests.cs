using static Linxi.Game.Tests.BossFight;

namespace Linxi.Game.Tests;

public sealed class ButcherTests
{
    [Fact]
    public void No_hit_takes_more_than_a_thirtieth_and_each_waiting_node_counts_for_itself()
    {
        using var run = Begin("""
            <SelectNode name="first" next="points|share"/>
            <BossHpCutNode name="points" hpAmount="300" next="after"/> <BossHpCutNode name="share" isPercent="true" hpPercent="0.1" next="after"/>
            <ZombieCleanNode name="after"/>
            """);
        run.Play(0.2f);
        var butcher = Boss;
        butcher.Shoot(Fight.Trunk, 9999);
        butcher.Shoot(Fight.Trunk, 150);
        Assert.Equal((5650, false, true), (butcher.hp, Node("points").isActive, Node("share").isActive));
        butcher.Shoot(Fight.Trunk, 200);
        Assert.True(Node("share").isActive);
        butcher.Shoot(Fight.Trunk, 60);
        Assert.False(Node("share").isActive);
    }

    [Fact]
    public void A_stopped_node_no_longer_counts_and_one_begun_again_counts_each_hit_once()
    {
        using var run = Begin("""<BossHpCutNode name="first" hpAmount="300" next="after"/> <ZombieCleanNode name="after"/>""");
        run.Play(0.2f);
        Node("first").ForceStop();
        Boss.Shoot(Fight.Trunk, 200);
        Node("born").next[0].Begin(null);
        run.Step(2);
        Boss.Shoot(Fight.Trunk, 200);
        Assert.False(Node("after").isActive);
    }

    [Theory]
    [InlineData(false, 150, 80, 50)]
    [InlineData(false, 100, 80, 0)]
    [InlineData(false, 60, 10, 0)]
    [InlineData(true, 310, 50, 10)]
    [InlineData(true, 900, 50, 50)]
    public void A_floor_lets_him_lose_no_more_than_what_is_above_it(bool isPercent, int hp, int damage, int counts)
    {
        var node = new BossHpCutNode { isMinHpSet = true, isPercent = isPercent, minHpAmount = 100, minHpPercent = 0.3f };
        Assert.Equal(counts, node.GetMinHpDmg(1000, hp, damage));
    }

    [Fact]
    public void Hit_while_he_aims_he_drops_his_blades_and_left_alone_he_throws_them()
    {
        using var run = Begin("""<ButcherFollowThrowNode name="first" startAttackInterval="3" attackInterval="3"/>""", at: 40);
        run.Play(1);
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
        var view = run.Rig.cameraShake.Owner.LocalPosition;
        run.Play(0.3f);
        Assert.Equal(view, run.Rig.cameraShake.Owner.LocalPosition);
        GameMenu.INSTANCE.pauseMenu.Hide();

        float before = run.Hero.hp;
        run.Play(1);
        Assert.InRange(before - run.Hero.hp, 8, 12);
        for (int i = 0; i < 4; i++)
            Boss.Shoot(Fight.Trunk, 200);
        run.Until(() => Node("after").isActive, within: 1.5f);
        run.Until(run.IsCalm, within: 1);
    }

    [Fact]
    public void Killed_before_any_node_has_driven_him_he_ends_the_graph_of_the_first_that_looks_for_him()
    {
        using var run = Begin("""
            <ActionNode name="first" delayTime="12" next="roar"/>
            <ButcherSnarlNode name="roar" next="again"/> <ButcherMoveNode name="again" next="roar"/>
            """);
        Boss.KillBoss();
        run.Play(9);
        Assert.Null(LogicRoot.bossInstance);
        Assert.True(run.PlayToEnd(within: 15));
    }

    [Fact]
    public void His_death_can_leave_the_graph_running_and_what_looks_for_him_then_finishes()
    {
        using var run = Begin("""
            <BossDieContinueNode name="first" next="strike|cut|gone"/> <ButcherAttackNode name="strike" next="roar"/>
            <BossHpCutNode name="cut" hpAmount="99999" next="all"/> <OnBossDieNode name="gone" next="all"/>
            <ButcherSnarlNode name="roar" next="all"/> <SelectNode name="all" next="won"/> <EndNode name="won"/>
            """);
        run.Play(1);
        Boss.KillBoss();
        run.Play(1);
        Assert.True(Node("gone").isActive);
        Assert.True(run.PlayToEnd(within: 15));
    }

    [Fact]
    public void A_graph_sets_his_power_and_cannot_make_him_a_ghost()
    {
        using var run = Begin("""
            <SetBossPowerNode name="first" bossHp="3000" bossDamage="4" bossSize="0" next="nothing"/>
            <SetBossPowerNode name="nothing" delayTime="0.5" bossHp="0" next="strong"/> <BossStrongNode name="strong"/>
            """);
        run.ExpectsErrors = true;
        run.Until(() => Node("strong").isActive);
        run.Play(0.1f);
        Assert.Equal((3000, 3000, 4, 1, true), (Boss.hp, Boss.totalHp, Boss.attackDmg, Boss.Scale, Boss.noHurt));
        Assert.Single(run.TakeErrors());
        Node("strong").ForceStop();
        Assert.False(Boss.noHurt);
    }

    [Fact]
    public void The_next_mission_knows_nothing_of_the_last_boss()
    {
        using var run = Begin("""<ButcherMoveNode name="first" bossPosition="90 0 0"/>""");
        MissionRun.Choice().Start(["M629"]);
        run.Until(() => HeroController.INSTANCE == null);
        run.Until(() => HeroController.INSTANCE != null);
        Assert.Null(LogicRoot.bossInstance);
    }
}
