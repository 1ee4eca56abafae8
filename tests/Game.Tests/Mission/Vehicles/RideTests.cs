/*
 * Checks the pickup, which a script item brings, and the helicopter, which a graph flies. The
 * first test follows one whole ride and shoots from it. The second breaks rides off at many
 * moments by death or by giving up, then starts another mission in the same run, because the seat
 * and the helicopter are held in static members that could carry over.
 */
using Linxi.Bot;
using static Linxi.Game.Tests.GraphRun;
using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

/// <summary>The town's rides, as its missions have them.</summary>
public sealed class RideTests
{
    /// <summary>
    /// Item writes a rotation of zero, which is replaced here by a heading of 270. Replace changes
    /// nothing if that text isn't found exactly, so the two must keep step.
    /// </summary>
    static readonly string Pickup = Item("EscapeCar", "30", "84.5,0,0").Replace("<A>0,0,0</A>", "<A>0,270,0</A>");
    static readonly string ToTheJam = Event(0, "<P>91,0,0</P><A>0,90,0</A>");

    /// <summary>
    /// Single throws unless exactly one car is in the scene.
    /// </summary>
    static GameEscapeCar Car => Scene.All<GameEscapeCar>().Single();

    [Fact]
    public void The_pickup_backs_up_takes_him_and_drives_off_while_he_looks_and_shoots_where_he_likes()
    {
        using var run = new MissionRun(ToTheJam + Pickup + LongWait);
        // Until returns the time it waited, so he must be seated neither too soon nor too late.
        Assert.InRange(run.Until(() => HeroSeat.Taken != null), 2, 8);
        Assert.Near(new(84.5f, 0, 0), Car.Owner.Position, 0.1f);
        run.Play(2);
        float from = Car.Owner.Position.X;
        run.Play(5);
        // It drives towards smaller X, 20 units in 5 seconds, which is a speed of 4.
        Assert.Equal(20, from - Car.Owner.Position.X, 0.2f);
        Assert.Near(Car.seat.Owner.Position, run.Hero.Owner.Position, 0.01f);

        // The road throws the view about, but never away from where he points.
        foreach (var direction in new Vector3[] { new(30, 0, 9), new(30, 0, -9) })
        {
            run.Until(() => run.PointAt(run.Rig.mainCameraTrans.Position + direction) < 2.5f);
            int bullets = run.Weapon.currentClipBullet;
            run.Tap(Key.MouseLeft);
            run.Play(0.3f);
            Assert.Equal(bullets - 1, run.Weapon.currentClipBullet);
        }
    }

    public static TheoryData<string, string, float> Ends()
    {
        // Four moments for the pickup and six for the helicopter, each with both ways to end, make
        // 20 cases. The moments are seconds of play, from almost at once to late in the ride.
        var ends = new TheoryData<string, string, float>();
        foreach (string how in new[] { "die", "quit" })
        {
            foreach (float after in new[] { 0.1f, 2.5f, 4.1f, 9 })
                ends.Add("pickup", how, after);
            foreach (float after in new[] { 0.1f, 6, 14, 23, 44, 52 })
                ends.Add("helicopter", how, after);
        }
        return ends;
    }

    [Theory]
    [MemberData(nameof(Ends))]
    public void However_a_ride_is_broken_off_the_result_comes_and_the_next_mission_is_normal(string vehicle, string how,
        float after)
    {
        const string Flight = """
            <HelicopterBornNode name="born" isStartHere="true" helicopterBornPosition="60 20 0" next="in"/>
            <HelicopterMoveNode name="in" helicopterMovePosition="20 9 0" next="aboard"/>
            <HelicopterAboardNode name="aboard" duration="2" next="out"/>
            <HelicopterMoveNode name="out" helicopterMovePosition="90 23 0" speed="4" next="down"/>
            <HeroBornNode name="down" heroBornPosition="6 0 0" next="rest"/> <ActionNode name="rest" delayTime="99"/>
            """;
        // The graph file is there in both cases, but only the script with the Graph item plays it.
        using var run = new MissionRun(vehicle == "pickup" ? ToTheJam + Pickup + LongWait : Item("Graph") + LongWait,
            files: Graph(Flight));
        run.Play(after);
        if (how == "die") run.Hero.Hit(9999, isRight: true);
        else run.GiveUp();
        // Death and giving up must both lead to the end menu, with the mission not complete.
        run.Until(() => GameMenu.INSTANCE!.endMenu.Owner.Active, within: 6);
        Assert.False(Constants.IsMissionComplete);

        Trial.ReturnToMenu(run);
        MissionRun.Choice().Start(["M629"]);
        run.Until(() => Trial.HasBegun);
        // Nothing of the broken ride may be left: no seat taken, no helicopter, and a hero without
        // a parent.
        Assert.Equal((null, null, null), (HeroSeat.Taken, LogicRoot.helicopter, run.Hero.Owner.Parent));
        run.Play(1);
        // He must also be able to walk again, and time must run at its normal speed.
        Assert.Equal((true, true, 1f), (run.Hero.agent.On, run.Rig.canMove.IsOpen, Time.Speed));
    }
}
