/*
 * Chains the points of a path into edges and moves the boss along them by writing his position
 * directly. The constructor picks the way, links the edges and enters the first; after that Step
 * runs the current phase until no edge is left. A run goes from Running to the next edge, with a
 * rest between if he pauses there; a leap goes through Turning, Flying and Resting. Leave must
 * come at the end, because the edges are borrowed from the root.
 */
namespace Linxi.Game;

/// <summary>
/// Leads a boss from the first point of a path to its last: over ground and walls, and by a leap where the path has one. His agent
/// is off meanwhile.
/// </summary>
sealed class BossRoute
{
    const float TurnSeconds = 1, RestSeconds = 0.3f, PauseSeconds = 1, TakeOffLead = 0.3f, FadeSeconds = 0.5f;
    const float StopDistance = 10, StopBraking = 23, MinStopSpeed = 8, RunTurn = 0.02f, LeapTurn = 0.05f;

    enum Phase { Running, Turning, Flying, Resting }

    readonly ZombieBoss boss;
    readonly LogicRoot root;
    readonly ZombiePath path;
    readonly PathGait gait;
    readonly List<RunTimePathConnection> edges = [];

    Leap? leap;
    Phase phase;
    /// <summary>
    /// The walkPercent is a fraction from 0 to 1 of the current edge, and timer counts the seconds
    /// of the current phase.
    /// </summary>
    float walkPercent, timer;
    /// <summary>
    /// Lets a clip begin once per phase: the take-off while he turns, the landing while he flies.
    /// </summary>
    bool hasBegunClip;

    /// <param name="startsHere">Whether the boss first runs to the first point, instead of being placed there.</param>
    public BossRoute(ZombieBoss boss, LogicRoot root, ZombiePath path, PathGait gait, bool startsHere)
    {
        (this.boss, this.root, this.path, this.gait) = (boss, root, path, gait);
        boss.agent.On = false;
        var nodes = Way();
        // The extra first edge leads from where he stands to the first point. If he is already
        // there, its length is 0 and Link leaves it out.
        if (startsHere) Link(new PathNode("") { subPositions = { boss.Owner.Position }, subNormals = { boss.Surface } },
            nodes[0], isJump: false);
        else if (nodes.Count > 1)
        {
            (boss.Owner.Position, boss.Surface) = (nodes[0].position, nodes[0].normal);
            boss.TurnTo(nodes[1].position - nodes[0].position, 1);
        }
        // Neighbours without a link between them count as a run, not as a leap.
        for (int i = 1; i < nodes.Count; i++)
            Link(nodes[i - 1], nodes[i], path.connectionMap[nodes[i - 1].runTimeIndex, nodes[i].runTimeIndex]?.isJump ?? false);
        // Without edges this enters null, and the first Step reports arrival.
        Enter(edges.FirstOrDefault());
    }

    /// <summary>
    /// Held by the path, not by the route. Null means that he has arrived or that the route was
    /// left.
    /// </summary>
    RunTimePathConnection? Edge => path.currentConnection;

    /// <summary>Moves the boss along. Returns whether he has arrived.</summary>
    public bool Step()
    {
        if (Edge is not { } edge) return true;
        timer += Time.Delta;
        switch (phase)
        {
            case Phase.Running: Run(edge); break;
            case Phase.Turning: Turn(edge); break;
            case Phase.Flying: Fly(); break;
            case Phase.Resting: Rest(edge); break;
        }
        // Asks again, because the phase may just have entered the next edge, or null after the
        // last.
        return Edge == null;
    }

    /// <summary>Frees the edges. A boss who is still in the air lands at once, unless he is dead and falls.</summary>
    public void Leave()
    {
        // Needs the current edge, so it comes before the edges are freed. A dead boss stays in the
        // air, from where his fall starts.
        if (phase == Phase.Flying && Edge is { } edge && boss.hp > 0) boss.Owner.Position = edge.to.position;
        edges.ForEach(root.FreeConnection);
        edges.Clear();
        path.currentConnection = null;
        boss.FallSilent(FadeSeconds);
    }

    /// <summary>
    /// The way over the links that seems shortest, and longer from then on, so that he may take another one the next time. Points
    /// without links are taken in their order.
    /// </summary>
    List<PathNode> Way()
    {
        var nodes = path.nodeList;
        List<int> found = [];
        if (nodes.Count < 2 || !path.SearchPath(0, nodes.Count - 1, found, isType: false)) return nodes;
        // Pairs each point with the one after it: 0, 3, 5 gives the links 0 to 3 and 3 to 5.
        path.AddPathDistance(found.Zip(found.Skip(1), (from, to) => path.connectionMap[from, to]!));
        return [.. found.Select(index => nodes[index])];
    }

    void Link(PathNode from, PathNode to, bool isJump)
    {
        float length = Vector3.Distance(from.position, to.position);
        // Run divides by the length, so an edge of length 0 must not enter the chain.
        if (length == 0) return;
        var edge = root.GetConnection();
        (edge.from, edge.to, edge.realDistance, edge.isJump) = (from, to, length, isJump);
        // A point whose type isn't 0 is always a stop. At the others chance decides, so a
        // stopPercent of 0.25 stops him at about a quarter of them.
        edge.isStopOnEnd = to.type != 0 || Rng.Gameplay.Value < path.stopPercent;
        if (edges.Count > 0) (edges[^1].next, edge.pre) = (edge, edges[^1]);
        edges.Add(edge);
    }

    void Enter(RunTimePathConnection? edge)
    {
        // Set before the path calculates its curve below, which is for the current edge.
        path.currentConnection = edge;
        (walkPercent, timer, hasBegunClip) = (0, 0, false);
        if (edge == null) return;
        if (edge.isJump)
        {
            phase = Phase.Turning;
            edge.to.UpdateIndex();
            boss.FallSilent(FadeSeconds);
        }
        else
        {
            phase = Phase.Running;
            path.CalculateNormalAndPosition();
            boss.BeginRun();
        }
    }

    void Run(RunTimePathConnection edge)
    {
        boss.SpeedUp(gait.Acceleration, gait.TopSpeed);
        bool isStopNear = edge.isStopOnEnd && path.DistanceToNextPointNoY(boss.Owner.Position) < StopDistance;
        // SpeedUp has already acted in this step. At MinStopSpeed or below he no longer brakes, so
        // that he still reaches the point.
        if (isStopNear && boss.currentSpeed > MinStopSpeed) boss.Brake(StopBraking);
        boss.Mutter();
        // A Pace of 12 for half a second on an edge of 24 adds 0.25. The limit of 1 keeps him from
        // running past the end.
        walkPercent = Math.Min(walkPercent + boss.Pace * Time.Delta / edge.realDistance, 1);
        path.curve.Evaluate(walkPercent, out var position, out var normal);
        (boss.Owner.Position, boss.Surface) = (position, normal);
        boss.TurnTo(edge.to.position - position, RunTurn);
        if (walkPercent < 1) return;
        boss.Surface = edge.to.normal;
        if (HasPause(edge)) (phase, timer) = (Phase.Resting, 0);
        else Enter(edge.next);
    }

    void Rest(RunTimePathConnection edge)
    {
        boss.Brake(StopBraking);
        // Serves the pause after a run as well as the landing of a leap, which takes 0.3 seconds
        // when there is no stop or no further edge.
        if (timer > (HasPause(edge) ? PauseSeconds : RestSeconds)) Enter(edge.next);
    }

    static bool HasPause(RunTimePathConnection edge) => edge is { isStopOnEnd: true, next: not null };

    void Turn(RunTimePathConnection edge)
    {
        boss.Brake(gait.Acceleration);
        boss.Surface = Vector3.UnitY;
        boss.TurnTo(edge.to.position - boss.Owner.Position, LeapTurn);
        // The clip begins 0.7 seconds into the turn, so that its first 0.3 seconds play before he
        // leaves the ground.
        if (!hasBegunClip && timer >= TurnSeconds - TakeOffLead)
        {
            hasBegunClip = true;
            boss.BeginLeap();
        }
        if (timer < TurnSeconds) return;
        // Starts from where he is now, and clears the flag so that the landing clip can begin in
        // flight.
        leap = new Leap(boss.Owner.Position, edge.to.position, gait);
        (phase, timer, hasBegunClip) = (Phase.Flying, 0, false);
    }

    void Fly()
    {
        boss.Owner.Position = leap!.At(timer);
        if (!hasBegunClip && timer >= leap.Seconds - gait.LandingLead)
        {
            hasBegunClip = true;
            boss.BeginLanding();
        }
        // At has returned the exact target by now, so he rests on the point itself.
        if (timer >= leap.Seconds) (phase, timer) = (Phase.Resting, 0);
    }
}
