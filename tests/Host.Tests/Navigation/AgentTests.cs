/*
 * Checks NavAgent by letting agents walk on small floors for a number of steps. Most tests use the
 * doorway plan: a wall from x 40 to 42 with a gap that begins at z 20 and has its middle at z 21.
 * An agent either moves its object itself or, with Moves off, only turns it, and the test then
 * moves it along Forward as a game would. Until steps the run until a condition holds and returns
 * the seconds that took.
 */
namespace Linxi.Host.Tests;

public sealed class AgentTests : IDisposable
{
    readonly HostRun run = new();

    /// <summary>
    /// Field initializers run before this body, so the run exists by the time the floor is built.
    /// </summary>
    public AgentTests() => FloorPlan.BuildDoorway();

    public void Dispose() => run.Dispose();

    [Fact]
    public void An_agent_walks_its_path_at_its_speed_and_a_new_destination_resumes_it()
    {
        var agent = Agent(10, 3);
        agent.Destination = new(72, 0, 3);
        float length = agent.RemainingDistance;
        agent.Stopped = true;
        run.Play(0.5f);
        Assert.Equal(new Vector3(10, 0, 3), agent.Owner.Position);
        Assert.Equal(Vector3.Zero, agent.DesiredVelocity);

        // Setting a destination, even the same one, has to end the stop, as nothing here sets
        // Stopped back.
        agent.Destination = new(72, 0, 3);
        // About 71 units at speed 5, so some 14 seconds.
        Assert.Equal(length / agent.Speed, run.Until(() => !agent.HasPath), 0.2);
        Assert.Near(new(72, 0, 3), agent.Owner.Position, 0.03f);
        Assert.True(agent.Owner.Forward.X > 0.8f);
    }

    [Fact]
    public void Whatever_moves_the_object_it_stays_on_the_nav_mesh_until_the_agent_is_disabled()
    {
        // This point is off the floor, which begins at z 0, so the agent is put on the nearest
        // edge.
        var agent = Agent(39, -7);
        Assert.Equal(new Vector3(39, 0, 0), agent.Owner.Position);

        // The wall at x 40 stops the movement along x, but the part along z still counts, so the
        // agent slides along it.
        agent.Move(new(5, 0, 1));
        Assert.Equal(new Vector3(40, 0, 1), agent.Owner.Position);

        agent.Owner.Position += new Vector3(2.5f, 1, 1);
        run.Step();
        Assert.Equal(new Vector3(40, 0, 2), agent.Owner.Position);

        // After the step only the part along the wall is left of the velocity.
        agent.Velocity = new(60, 0, 60);
        run.Step();
        Assert.Near(new(0, 0, 60), agent.Velocity, 0.01f);

        // A disabled agent lets go of its object, which may then stay in the wall and above the
        // floor.
        agent.On = false;
        agent.Owner.Position = new(41, 9, 2);
        run.Step();
        Assert.Equal(new Vector3(41, 9, 2), agent.Owner.Position);
    }

    [Fact]
    public void An_agent_that_spawns_on_another_pushes_it_aside_gradually()
    {
        var first = Agent(10, 10);
        run.Play(1);
        var second = Agent(10.1f, 10);
        // Watches half a second step by step: the overlap must be resolved in that time, yet the
        // speeds may never add up to more than 4, which a sudden jump apart would exceed.
        for (int step = 0; step < Time.StepsPerSecond / 2; step++)
        {
            run.Step();
            Assert.InRange(first.Velocity.Length() + second.Velocity.Length(), 0, 4);
        }
        Assert.Equal(first.Radius + second.Radius, Vector3.Distance(first.Owner.Position, second.Owner.Position), 0.02);
    }

    [Fact]
    public void An_agent_waits_before_an_obstacle_and_goes_on_when_it_is_gone()
    {
        // Three units deep around z 21, so the gate covers the whole gap, and the path can only
        // lead up to it.
        var gate = new SceneObject("gate") { Position = new(41, 0, 21) }.Add(new NavObstacle { Size = new(1, 2, 3) });
        var agent = Agent(30, 21);
        agent.Destination = new(50, 0, 21);
        run.Play(6);
        Assert.True(agent.IsPathPartial);
        Assert.InRange(agent.Owner.Position.X, 39, 40);

        gate.On = false;
        run.Until(() => agent.Owner.Position.X > 49, within: 4);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_agent_gets_out_of_the_corner_beside_the_foot_of_a_ramp(bool agentMoves)
    {
        // A flat floor, a ramp that rises 6 over 10 units from x 110, and a strip 0.7 wide beside
        // its foot. An agent on the strip's outer edge is close to the ramp's side but has to go
        // back to x 110 to get onto it.
        FloorPlan.BuildQuads(
            (new(100, 0, 0), new(110, 0, 4)), (new(100, 0, 4), new(110, 0, 6)), (new(100, 0, 6), new(110, 0, 8)),
            (new(110, 0, 4), new(120, 6, 6)), (new(110, 0, 6), new(110.7f, 0, 8)));
        foreach (float z in new[] { 6, 6.01f, 6.3f, 7.5f })
        {
            // With Moves off the agent goes where it faces, so each start is tried in four
            // directions.
            foreach (float yaw in new[] { 0, 90, 180, 270 })
            {
                var agent = Agent(110.7f, z);
                agent.Owner.Euler = new(0, yaw, 0);
                (agent.Moves, agent.Destination) = (agentMoves, new(119, 5.4f, 5));
                run.Until(() =>
                {
                    if (!agentMoves) agent.Owner.Position += agent.Owner.Forward * agent.Speed * Time.Delta;
                    return agent.Owner.Position.X > 118;
                }, within: 8, $"z {z} yaw {yaw}");
                // Removes the agent so that it is not in the way of the next one.
                agent.Owner.Destroy();
            }
        }
    }

    [Fact]
    public void Agents_avoid_and_never_push_one_with_a_lower_priority_number()
    {
        var (post, walker) = (Agent(20, 10), Agent(10, 10));
        post.Priority = 30;
        walker.Destination = new(30, 0, 10);
        // The straight way is 20 units, or 4 seconds; the half second above that is for going
        // round the post, which must not move at all.
        Assert.InRange(run.Until(() => !walker.HasPath), 4, 4.5f);
        Assert.Equal(new Vector3(20, 0, 10), post.Owner.Position);
    }

    [Fact]
    public void Agents_that_stand_in_a_door_do_not_block_it_for_ever()
    {
        // Two agents without a destination stand 1.4 apart in the gap, and the third has to get
        // past them.
        var (_, _, walker) = (Agent(41, 20.3f), Agent(41, 21.7f), Agent(30, 21));
        walker.Destination = new(50, 0, 21);
        run.Until(() => !walker.HasPath, within: 15);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    [InlineData(false, true)]
    public void A_hundred_agents_get_through_a_door_without_passing_through_one_another(bool agentMoves, bool bothWays)
    {
        var crowd = Enumerable.Range(0, 100).Select(i =>
        {
            // A grid of ten by ten, 3 units apart. As the middle of the wall is at x 41, 82 - x
            // mirrors a place to the other side: agent 23 starts at x 13, z 13 and goes to x 69.
            // With bothWays those with an even number go the opposite way.
            var (x, z) = (4 + i % 10 * 3, 7 + i / 10 * 3);
            bool back = bothWays && i % 2 == 0;
            var agent = Agent(back ? 82 - x : x, z);
            (agent.Moves, agent.Destination) = (agentMoves, new(back ? x : 82 - x, 0, z));
            return agent;
        }).ToList();

        float nearest = float.MaxValue;
        run.Until(() =>
        {
            foreach (var agent in crowd.Where(agent => !agentMoves && agent.HasPath))
                agent.Owner.Position += agent.Owner.Forward * agent.Speed * Time.Delta;
            for (int i = 0; i < crowd.Count; i++)
            {
                for (int j = 0; j < i; j++)
                    nearest = Math.Min(nearest, Vector3.Distance(crowd[i].Owner.Position, crowd[j].Owner.Position));
            }
            return !crowd.Any(agent => agent.HasPath);
        }, within: 90);
        // Two agents that just touch are 2 radii apart. The lower limit allows some squeezing but
        // no passing through, and the upper one makes sure that the crowd really was dense.
        Assert.InRange(nearest, 1.2f * crowd[0].Radius, 2.1f * crowd[0].Radius);
    }

    static NavAgent Agent(float x, float z) =>
        new SceneObject("agent") { Position = new(x, 0, z) }.Add(new NavAgent { Speed = 5 });
}
