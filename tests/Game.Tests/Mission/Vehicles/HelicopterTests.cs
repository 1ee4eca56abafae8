/*
 * Checks the helicopter in two ways. The first tests spawn one with Hovering in a bare run and
 * call MoveToPosition themselves, counting its callbacks. The others play a graph of XML nodes in
 * a mission, wait until a named node is active and then look at the hero. What they look at is
 * partly static: LogicRoot.helicopter is the one that flies, and HeroSeat.Taken is the seat he
 * holds, or null.
 */
using static Linxi.Game.Tests.GraphRun;
using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

/// <summary>The helicopter, flown by code and by graphs, empty and with the hero in its door.</summary>
public sealed class HelicopterTests
{
    /// <summary>
    /// The hero is born aboard at X 50, flies to X 10 at height 20, is set down at X 6 and walks to
    /// X 9. Each node hands on to the one in its "next".
    /// </summary>
    const string Ride = """
        <HelicopterBornNode name="born" isStartHere="true" helicopterBornPosition="50 20 0" helicopterBornRotation="0 180 0"
                            heroBornOnHelicopter="true" next="out"/>
        <HelicopterMoveNode name="out" helicopterMovePosition="10 20 0" isSlide="true" speed="8" next="down"/>
        <HeroBornNode name="down" heroBornPosition="6 0 0" heroEular="0 90 0" next="walk"/>
        <HeroMoveNode name="walk" heroMovePosition="9 0 0" next="won"/>
        <EndNode name="won"/>
        """;

    /// <summary>
    /// Read it only after a born node has run; before that, and after the helicopter is destroyed,
    /// there is none.
    /// </summary>
    static Helicopter Flying => LogicRoot.helicopter!;
    static SceneObject Rotor => Flying.propellor;

    static Helicopter Hovering(float heading = 0) =>
        PrefabResources.Spawn("Item/Others/helicopter_1", new(0, 30, 0),
            Quaternion.FromEuler(0, heading, 0))!.Require<Helicopter>();

    // At rest it once always began to turn left, and never came round to the right.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_arrives_from_rest_wherever_the_place_lies_and_turns_as_told(bool isSlide)
    {
        using var run = new GameRun();
        // Eight bearings, each with a fresh helicopter that heads 30 degrees, so places to its
        // left and to its right both occur.
        for (int bearing = -180; bearing < 180; bearing += 45)
        {
            var helicopter = Hovering(heading: 30);
            // The place lies 70 away on the level and 10 above the start at height 30, so it has
            // to climb as well.
            var target = new Vector3(0, 40, 0) + Quaternion.FromEuler(0, bearing, 0).Rotate(new(0, 0, 70));
            int arrivals = 0;
            // The heading asked for is square to the line of flight, so a helicopter that merely
            // kept its course would fail.
            helicopter.MoveToPosition(target, new(0, bearing + 90, 0), 25, isSlide, fisMoveRotate: true, () => arrivals++);
            run.Until(() => arrivals > 0);
            Assert.InRange(Vector3.Distance(helicopter.position, target), 0, 2);
            // Six more seconds let it finish its turn and would also show a second arrival, which
            // the count below forbids.
            run.Play(6);
            // Angles that differ by a full turn are equal. For bearing 135 the goal is 225, which
            // may be read as -135: -135 - 135 - 90 = -360, wrapped to 0.
            Assert.InRange(Math.Abs(Geometry.Wrap180(helicopter.rotation.Y - bearing - 90)), 0, 2.1f);
            // With the heading left out only pitch and roll remain, and at rest it must hang
            // level.
            Assert.InRange((helicopter.rotation with { Y = 0 }).Length(), 0, 1);
            Assert.Equal((1, Helicopter.STATE.Stay), (arrivals, helicopter.state));
            helicopter.Owner.DestroyNow();
        }
    }

    [Fact]
    public void A_new_flight_replaces_the_old_one_which_never_arrives()
    {
        using var run = new GameRun();
        var helicopter = Hovering();
        List<string> ends = [];
        // The flight of 200 units takes about 8 seconds at speed 25, so it is still far from its
        // end when the second one starts. The second callback is the one for a flight that is
        // given up.
        helicopter.MoveToPosition(new(0, 30, 200), default, 25, false, false, () => ends.Add("first"),
            () => ends.Add("given up"));
        run.Play(2);
        helicopter.MoveToPosition(new(0, 60, 0), default, 1, false, false, () => ends.Add("second"));
        run.Until(() => ends.Count == 2);
        // Two more seconds give a stray callback the chance to show itself in the list.
        run.Play(2);
        Assert.Equal(["given up", "second"], ends);
    }

    [Fact]
    public void Its_dust_lies_on_the_ground_and_thins_out_with_height()
    {
        using var run = new GameRun();
        var helicopter = Hovering();
        var smoke = helicopter.Owner.GetBelow<HelicopterSmoke>()!;
        float strength = 1;
        // The expected strength falls in a straight line: 1 at lowDist, 0.5 half way and 0 at
        // highDist.
        foreach (float height in new[] { smoke.lowDist, (smoke.lowDist + smoke.highDist) / 2, smoke.highDist })
        {
            // The first helicopter served only to read the two distances. The array is built
            // before the loop begins, so it may go now.
            helicopter.Owner.DestroyNow();
            helicopter = PrefabResources.Spawn("Item/Others/helicopter_1", new(9, height, 4))!.Require<Helicopter>();
            smoke = helicopter.Owner.GetBelow<HelicopterSmoke>()!;
            run.Step();
            Assert.Near(new(9, 0, 4), smoke.Owner.Position, 0.1f);
            Assert.Equal(strength, smoke.dust.Tint.A, 0.02f);
            strength -= 0.5f;
        }
    }

    [Fact]
    public void The_hero_rides_looks_round_and_shoots_and_walks_on_when_he_is_set_down()
    {
        using var run = Playing(Ride);
        run.Until(() => Node("out").isActive);
        // While he rides, both his agent and the rotor object are off; both must be on again once
        // he is set down.
        Assert.False(run.Hero.agent.On || Rotor.Active);
        var start = run.Hero.Owner.Position;
        run.Play(1);
        foreach (var direction in new Vector3[] { new(-30, -12, 9), new(-30, -12, -9) })
        {
            // PointAt is called anew at each test of the condition, as the view has to be brought
            // round while the helicopter moves.
            run.Until(() => run.PointAt(run.Rig.mainCameraTrans.Position + direction) < 1);
            int bullets = run.Weapon.currentClipBullet;
            run.Tap(Key.MouseLeft);
            run.Play(0.3f);
            Assert.Equal(bullets - 1, run.Weapon.currentClipBullet);
        }
        // The flight leads from X 50 to X 10, so he can have come at most 40 units.
        Assert.InRange(start.X - run.Hero.Owner.Position.X, 1, 40);

        run.Until(() => Node("walk").isActive);
        Assert.Equal((null, true, true), (run.Hero.Owner.Parent, run.Hero.agent.On, Rotor.Active));
        Assert.Near(new(6, 0, 0), run.Hero.Owner.Position, 0.3f);
        Assert.True(run.PlayToEnd(within: 10));
        Assert.Equal(9, run.Hero.Owner.Position.X, 0.6f);
    }

    [Fact]
    public void He_boards_after_the_view_that_the_player_ends()
    {
        using var run = Playing("""
            <HelicopterBornNode name="born" isStartHere="true" helicopterBornPosition="20 9 0" next="aboard"/>
            <HelicopterAboardNode name="aboard" duration="1" showWord="Town_00_09_lift" isPause="true" next="up"/>
            <HelicopterMoveNode name="up" helicopterMovePosition="20 20 0"/>
            """);
        run.Until(() => CameraFocusUI.INSTANCE is { clickToContinue.ActiveInScene: true });
        // He must not board while the view still waits for the player, so a second passes before
        // the seat is checked.
        run.Play(1);
        Assert.Null(HeroSeat.Taken);
        run.Tap(Key.Space);
        run.Until(() => Node("up").isActive);
        Assert.Equal(Flying.heroPosition, HeroSeat.Taken);
    }

    [Fact]
    public void The_event_that_places_him_takes_him_off_his_seat()
    {
        const string Up = """
            <HelicopterBornNode name="born" isStartHere="true" helicopterBornPosition="20 9 0" heroBornOnHelicopter="true"/>
            """;
        // The script starts the graph, waits, and then places him by an event at X 2 with heading
        // 90, which looks along positive X.
        using var run = new MissionRun(
            Item("Graph", delay: 1) + Item("EventDelay", "2") + Event(0, "<P>2,0,0</P><A>0,90,0</A>") + LongWait,
            files: Graph(Up));
        run.Until(() => HeroSeat.Taken != null);
        run.Until(() => HeroSeat.Taken == null);
        Assert.Equal((null, true, true), (run.Hero.Owner.Parent, run.Hero.agent.On, Rotor.Active));
        Assert.Near(new(2, 0, 0), run.Hero.Owner.Position, 0.1f);
        Assert.Near(Vector3.UnitX, run.Rig.mainCameraTrans.Forward, 0.05f);
    }

    [Fact]
    public void A_flight_stops_the_node_of_the_one_it_replaces_and_without_a_helicopter_the_graph_goes_on()
    {
        // The first node moves a helicopter that doesn't exist yet and must simply hand on.
        // "far|near" then starts two flights, the second a second later.
        using var run = Playing("""
            <HelicopterMoveNode name="none" isStartHere="true" next="born"/>
            <HelicopterBornNode name="born" helicopterBornPosition="0 30 0" next="far|near"/>
            <HelicopterMoveNode name="far" helicopterMovePosition="400 30 0" next="never"/>
            <HelicopterMoveNode name="near" delayTime="1" helicopterMovePosition="0 40 0" next="won"/>
            <ActionNode name="never" delayTime="99"/> <EndNode name="won"/>
            """);
        run.Until(() => Node("far").isActive);
        // After 1.5 seconds the near flight has begun and must have ended the node of the far one.
        run.Play(1.5f);
        Assert.Equal((false, true), (Node("far").isActive, Node("near").isActive));
        Assert.True(run.PlayToEnd(within: 10));
        // This node would stay active for 99 seconds, so had the far flight handed on, it would
        // still show here.
        Assert.False(Node("never").isActive);
    }

    [Fact]
    public void The_hero_outlives_the_helicopter()
    {
        using var run = Playing("""
            <HelicopterBornNode name="born" isStartHere="true" helicopterBornPosition="20 20 0" heroBornOnHelicopter="true"/>
            """);
        run.Until(() => HeroSeat.Taken != null);
        Flying.Owner.Destroy();
        // A few steps are enough for him to be freed and stand on the ground below, from a height
        // of 20.
        run.Step(3);
        Assert.Equal((null, null), (LogicRoot.helicopter, run.Hero.Owner.Parent));
        Assert.Equal(20, run.Hero.Owner.Position.X, 2f);
        Assert.Equal(0, run.Hero.Owner.Position.Y, 0.5f);
        // His death must still end the mission, and PlayToEnd reports a loss as false.
        run.Hero.Hit(9999, isRight: true);
        Assert.False(run.PlayToEnd(within: 10));
    }

    [Fact]
    public void Who_cannot_reach_him_in_the_air_is_not_counted_as_dead()
    {
        using var run = Playing("""
            <HelicopterBornNode name="born" isStartHere="true" helicopterBornPosition="40 20 0" heroBornOnHelicopter="true"
                                next="wave"/>
            <ZombieBornNode name="wave" KillAllToNext="true" next="won">
              <ZombieWave type="mswalker_grey" behaviour="WalkerFast" count="2" gap="0.1" at="40 0.3 0" range="3"/>
            </ZombieBornNode>
            <EndNode name="won"/>
            """);
        // The wave node goes on to the end only when all its zombies are dead. After 50 seconds
        // both must still be there, and the hero 20 units above them unhurt.
        run.Play(50);
        Assert.Equal((2, 100f), (Fight.Zombies.Count, run.Hero.hp));
    }
}
