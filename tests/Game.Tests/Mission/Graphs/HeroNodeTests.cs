/*
 * Checks the graph nodes that place the hero, turn his view and change his score. Playing adds a
 * last node named "end" to the given ones, and the tests wait for IsAtEnd, which tells that the
 * nodes before it have finished. As a turn takes time, they then play on for a while before they
 * measure the angle between the camera and its target.
 */
namespace Linxi.Game.Tests;

/// <summary>The graph nodes that place the hero, turn his view and score for him.</summary>
public sealed class HeroNodeTests
{
    /// <summary>
    /// False too while there is no node of that name.
    /// </summary>
    static bool IsAtEnd => Scene.Find("end")?.Require<LogicNode>().isActive == true;

    /// <summary>
    /// The delay of 99 keeps "end" active and with it the graph running, long enough for the
    /// checks. Each graph passed in must lead to "end" itself.
    /// </summary>
    static MissionRun Playing(string nodes) => GraphRun.Playing($"""{nodes} <ZombieCleanNode name="end" delayTime="99"/>""");

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(180)]
    public void He_is_placed_and_his_view_ends_on_its_target_whichever_way_he_stands(float yaw)
    {
        using var run = Playing($"""
            <HeroBornNode name="born" isStartHere="true" heroBornPosition="40 0 0" heroEular="0 {yaw} 0" next="look"/>
            <HeroRotateNode name="look" lookTarget="50 14 6" next="end"/>
            """);
        run.Until(() => IsAtEnd);
        Assert.Equal((new Vector3(40, 0, 0), true), (run.Hero.Owner.Position, run.Hero.agent.On));
        run.Play(1);
        // The angle is taken from the camera's own position, since the camera does not stand at
        // the hero's feet.
        Assert.InRange(run.Rig.mainCameraTrans.Forward.AngleTo(new Vector3(50, 14, 6) - run.Rig.mainCameraTrans.Position), 0,
            0.5f);
    }

    [Fact]
    public void Wherever_he_looked_before_he_is_placed_with_the_view_that_the_node_names()
    {
        // He first looks elsewhere, so that any rest of the earlier view would show. The yaw of
        // 276 is more than half a turn and equals -84.
        using var run = Playing("""
            <HeroRotateNode name="aside" isStartHere="true" lookTarget="-50 20 6" next="born"/>
            <HeroBornNode name="born" heroBornPosition="40 0 0" heroEular="-10 276 0" next="end"/>
            """);
        run.Until(() => IsAtEnd);
        run.Play(1);
        Assert.InRange(run.Rig.mainCameraTrans.Forward.AngleTo(Quaternion.FromEuler(-10, 276, 0).Rotate(Vector3.UnitZ)), 0, 0.5f);
    }

    [Fact]
    public void He_turns_to_the_boss_while_there_is_one()
    {
        using var run = Playing("""
            <HeroRotateToBossNode name="look" isStartHere="true" delayTime="0.5" next="again"/>
            <HeroRotateToBossNode name="again" delayTime="1" next="end"/>
            """);
        var boss = new SceneObject("boss") { Position = new(-20, 8, 15) };
        // Has to be set before the first node's delay of 0.5 has passed, because that node then
        // looks for the boss.
        LogicRoot.bossInstance = boss.Add(new StandingBoss());
        run.Until(() => GraphRun.Node("again").isActive);
        // Shorter than the second node's delay of 1, so the view is measured and the boss removed
        // before that node acts.
        run.Play(0.6f);
        var view = run.Rig.mainCameraTrans.Forward;
        Assert.InRange(view.AngleTo(boss.Position - run.Rig.mainCameraTrans.Position), 0, 0.5f);
        boss.DestroyNow();
        run.Until(() => IsAtEnd);
        run.Play(1);
        // With the boss gone, the second node must finish and leave the view where it was.
        Assert.InRange(view.AngleTo(run.Rig.mainCameraTrans.Forward), 0, 0.5f);
    }

    [Fact]
    public void Points_are_added_and_taken_in_whole_numbers()
    {
        using var run = Playing("""
            <Variable id="prize" number="20.9"/>
            <AddScoreNode name="win" isStartHere="true" scoreAmount="$prize" next="lose"/>
            <AddScoreNode name="lose" scoreAmount="-5" next="nothing"/>
            <AddScoreNode name="nothing" next="end"/>
            """);
        run.Until(() => IsAtEnd);
        // 20.9 counts as 20, the loss of 5 leaves 15, and the node without an amount changes
        // nothing.
        Assert.Equal(15, StgZombieBornDealer.actScore);
        Assert.Contains(Scene.All<GameMenuGetScoreEffect>(), popUp => popUp.label.Text == "[ff0000]-5");
    }

    [Fact]
    public void A_dash_to_where_there_is_no_ground_ends_at_once()
    {
        using var run =
            Playing("""<HeroSpecialMoveNode name="dash" isStartHere="true" heroMovePosition="0 400 0" next="end"/>""");
        run.Until(() => IsAtEnd, within: 1);
        // The dash must not begin a movement that can never arrive, and the hero must be free
        // afterwards. A warning tells the designer why.
        Assert.True(run.Hero.agent.On && run.Rig.canMove.IsOpen && GameMenu.INSTANCE!.gameController.canControl.IsOpen);
        Assert.Contains(run.Warnings, warning => warning.Contains("no ground"));
    }

    /// <summary>
    /// A boss that does nothing. Both of its positions are that of its object, so the test knows
    /// exactly where the hero should look.
    /// </summary>
    sealed class StandingBoss : Component, BossInterface
    {
        public Vector3 BossPosition() => Owner.Position;
        public Vector3 BossUpPosition() => Owner.Position;
        public float BossHpPercent() => 1;
        public void SetBossPower(float hp, float damage, float score, float size) { }
        public void RegistHpCut(Action<float> hpAmount, Action<float> hpPercent, GetMinHpDmg? getMinHpDmg = null) { }
        public void ClearHpCutEvent(Action<float> hpAmount, Action<float> hpPercent) { }
    }
}
