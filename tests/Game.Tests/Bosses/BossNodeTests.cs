/*
 * Runs small graphs against a boss, mostly the butcher, and checks the nodes that count his
 * losses, set his power or react to his death. Begin adds a node named born that brings the boss
 * and then leads to first. The tests drive him with Shoot and KillBoss and read from the active
 * nodes how the graph has taken it. LogicRoot.bossInstance is static, so one test makes sure that
 * it does not outlive a mission.
 */
using static Linxi.Game.Tests.BossFight;
using static Linxi.Game.Tests.GraphRun;

namespace Linxi.Game.Tests;

/// <summary>The graph nodes for any boss, and what his death does to the graph.</summary>
public sealed class BossNodeTests
{
    [Fact]
    public void No_hit_takes_more_than_a_thirtieth_and_each_waiting_node_counts_for_itself()
    {
        using var run = Begin("""
            <SelectNode name="first" next="points|share"/>
            <BossHpCutNode name="points" hpAmount="300" next="after"/>
            <BossHpCutNode name="share" isPercent="true" hpPercent="0.1" next="after"/>
            <ZombieCleanNode name="after"/>
            """);
        run.Play(0.2f);
        var butcher = Boss;
        // He starts with 6000, so a hit is cut to 200 and the first two take 200 + 150 = 350,
        // which leaves 5650. That is past the 300 points but short of the share, a tenth or 600.
        // The next hit makes 550, and the last 610.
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
        // Begins the same node again through the successor of born. It waits for 300: if the hit
        // before the restart still counted, or the one after it counted twice, the sum would be
        // 400 and the graph would move on.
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
        // The floor is 100 points, or 0.3 of 1000 = 300 if isPercent is set. From 150 a hit of 80
        // counts 50, from 310 a hit of 50 counts 10, and from 900 it counts in full. At or below
        // the floor the result is 0, not a negative number.
        var node = new BossHpCutNode { isMinHpSet = true, isPercent = isPercent, minHpAmount = 100, minHpPercent = 0.3f };
        Assert.Equal(counts, node.GetMinHpDmg(1000, hp, damage));
    }

    [Fact]
    public void Killed_before_any_node_has_driven_him_he_ends_the_graph_of_the_first_that_looks_for_him()
    {
        // The delay of 12 seconds keeps every node that needs a boss from starting before he is
        // dead and gone. Roar and again lead to each other, so the graph could not end by its own
        // course; it ends when roar looks for him in vain.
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
        // The cut asks for a loss of 99999, which he can't suffer, so only his death can finish
        // that node. PlayToEnd succeeds only if the nodes left without a boss finish and lead on
        // to won.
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
        // The zero size and the later zero health change nothing, so the scale stays 1 and the
        // health 3000, and one error is reported in all. The damage of 4 also outlasts the second
        // node, which does not mention it.
        Assert.Equal((3000, 3000, 4, 1, true), (Boss.hp, Boss.totalHp, Boss.attackDmg, Boss.Scale, Boss.noHurt));
        Assert.Single(run.TakeErrors());
        // He is proof against harm only while the node is active, so stopping it has to take that
        // back.
        Node("strong").ForceStop();
        Assert.False(Boss.noHurt);
    }

    [Fact]
    public void The_next_mission_knows_nothing_of_the_last_boss()
    {
        using var run = Begin("""<ButcherMoveNode name="first" bossPosition="90 0 0"/>""");
        MissionRun.Choice().Start(["M629"]);
        // Waits for the old hero to disappear first. Otherwise the next condition would be met at
        // once by the hero of the last mission, and the test would look too early.
        run.Until(() => HeroController.INSTANCE == null);
        run.Until(() => HeroController.INSTANCE != null);
        Assert.Null(LogicRoot.bossInstance);
    }

    [Fact]
    public void He_reports_what_he_really_loses_to_those_who_still_listen()
    {
        using var run =
            Begin("""<SetBossPowerNode name="first" bossHp="100" next="wait"/> <ZombieCleanNode name="wait"/>""", "chineseboss");
        run.Play(0.2f);
        var boss = Boss;
        List<float> amounts = [], fractions = [], once = [];
        boss.RegistHpCut(amounts.Add, fractions.Add);
        boss.RegistHpCut(First, once.Add);
        // Of his 100 the first hit takes 30, the second only the 70 that are left, and the third
        // finds him dead and reports nothing. The fractions 0.3 and 0.7 add up to the whole.
        foreach (float damage in new[] { 30f, 200, 5 })
            boss.Shoot(Fight.Trunk, damage);
        Assert.Equal([30f, 70], amounts);
        Assert.Equal([0.3f, 0.7f], fractions);
        Assert.Equal([30f], once);

        void First(float lost)
        {
            once.Add(lost);
            // Removes both listeners while the loss is still being reported. The list holds just
            // 30, so the fraction of 0.3 no longer reaches once.Add. The new delegate for once.Add
            // matches the registered one because both have the same target and method.
            boss.ClearHpCutEvent(First, once.Add);
        }
    }

    [Fact]
    public void Some_nodes_wait_for_a_boss_of_their_own_kind_and_others_do_not()
    {
        // The boss here is the butcher, so none of the four nodes finds its own kind. The spider's
        // node gives up and leads on to after, while the other three stay active without reaching
        // never. Four errors are expected in all.
        using var run = Begin("""
            <SelectNode name="first" delayTime="1" next="spider|dumpling|mandarin|cousin"/>
            <JiayeziTransportNode name="spider" next="after"/>
            <DuanWuStampNode name="dumpling" next="never"/> <ChineseBossCallNode name="mandarin" next="never"/>
            <FirehoseBossSnarlNode name="cousin" next="never"/> <ZombieCleanNode name="never"/> <ZombieCleanNode name="after"/>
            """);
        run.ExpectsErrors = true;
        run.Play(1.5f);
        Assert.Equal((true, false), (Node("after").isActive, Node("never").isActive));
        Assert.All(["dumpling", "mandarin", "cousin"], name => Assert.True(Node(name).isActive));
        Assert.Equal(4, run.TakeErrors().Length);
    }

    [Fact]
    public void The_bar_and_the_graph_follow_the_boss_who_came_last()
    {
        using var run = Begin("""
            <BossDieContinueNode name="first" next="second"/>
            <ZombieBornNode name="second" delayTime="3" next="wait">
              <ZombieWave type="ms_dumpling" behaviour="duanwuboss" at="40 0 0"/>
            </ZombieBornNode>
            <ZombieCleanNode name="wait"/>
            """);
        run.Play(0.5f);
        Boss.KillBoss();
        var bar = BossHpUI.INSTANCE!;
        Assert.False(bar.Owner.Active);
        run.Until(() => Boss is ZombieDuanWuBoss, within: 4);
        run.Step();
        // The bar that was hidden at the first boss's death is used again for the second and is
        // full, although its last owner had lost everything.
        Assert.Equal((bar, true, 1), (BossHpUI.INSTANCE, bar.Owner.Active, bar.bloodView.fillSprite.FillAmount));
        Boss.hp /= 2;
        run.Step();
        Assert.Equal(0.5f, bar.bloodView.fillSprite.FillAmount, 0.01f);
        // The front of the bar follows the loss within a step, while the strip behind it still
        // shows nearly the old value and sinks later.
        Assert.InRange(bar.bloodView.bottomFillSprite.FillAmount, 0.9f, 1);
    }
}
