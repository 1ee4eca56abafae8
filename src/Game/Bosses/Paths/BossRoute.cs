namespace Linxi.Game;

/// <summary>
/// Leads a boss along the points of a path in their order: over ground and walls, and by a leap where the path has one. His agent is
/// off meanwhile.
/// </summary>
sealed class BossRoute
{
    const float TurnSeconds = 1, RestSeconds = 0.3f, TakeOffLead = 0.3f;
    const float StopDistance = 10, StopBraking = 23, MinStopSpeed = 8, RunTurn = 0.02f, LeapTurn = 0.05f;

    enum Phase { Running, Turning, Flying, Resting }

    readonly ZombieBoss boss;
    readonly LogicRoot root;
    readonly ZombiePath path;
    readonly PathGait gait;
    readonly List<RunTimePathConnection> edges = [];

    Leap? leap;
    Phase phase;
    float walkPercent, timer;
    bool hasBegunClip;

    /// <param name="startsHere">He first runs to the first point, instead of being put there.</param>
    public BossRoute(ZombieBoss boss, LogicRoot root, ZombiePath path, PathGait gait, bool startsHere)
    {
        (this.boss, this.root, this.path, this.gait) = (boss, root, path, gait);
        boss.agent.On = false;
        var nodes = path.nodeList;
        if (startsHere) Link(new PathNode("here") { subPositions = { boss.Owner.Position }, subNormals = { boss.Owner.Up } }, nodes[0]);
        else
        {
            boss.Owner.Position = nodes[0].position;
            if (nodes.Count > 1 && Facing(nodes[1].position - nodes[0].position, nodes[0].normal) is { } rotation)
                boss.Owner.Rotation = rotation;
        }
        for (int i = 1; i < nodes.Count; i++)
            Link(nodes[i - 1], nodes[i]);
        Enter(edges.FirstOrDefault());
    }

    RunTimePathConnection? Edge => path.currentConnection;

    /// <summary>The rotation of who stands on a surface and looks along his way. Null for a way straight up or down from it.</summary>
    public static Quaternion? Facing(Vector3 way, Vector3 normal)
    {
        var axis = Vector3.Cross(Vector3.UnitY, normal).Normalized;
        float lean = Vector3.UnitY.AngleTo(normal) * Geometry.ToRadians;
        // Below a ceiling any axis will do.
        if (axis == Vector3.Zero) axis = Vector3.UnitX;
        var upright = Quaternion.CreateFromAxisAngle(axis, lean);
        var ahead = Quaternion.Conjugate(upright).Rotate(way).Flat;
        return ahead == Vector3.Zero ? null : upright * Quaternion.LookRotation(ahead);
    }

    /// <summary>Returns whether he has arrived.</summary>
    public bool Step()
    {
        if (Edge is not { } edge) return true;
        timer += Time.Delta;
        switch (phase)
        {
            case Phase.Running: Run(edge); break;
            case Phase.Turning: Turn(edge); break;
            case Phase.Flying: Fly(); break;
            case Phase.Resting when timer > RestSeconds: Enter(edge.next); break;
        }
        return Edge == null;
    }

    /// <summary>Gives the edges back. Who is still in the air lands at once, unless he falls.</summary>
    public void Leave()
    {
        if (phase == Phase.Flying && Edge is { } edge && boss.hp > 0) boss.Owner.Position = edge.to.position;
        edges.ForEach(root.FreeConnection);
        edges.Clear();
        path.currentConnection = null;
        boss.FallSilent();
    }

    void Link(PathNode from, PathNode to)
    {
        float length = Vector3.Distance(from.position, to.position);
        if (length == 0) return;
        var edge = root.GetConnection();
        (edge.from, edge.to, edge.realDistance) = (from, to, length);
        edge.isStopOnEnd = to.type != 0;
        if (from.uid != "here") edge.isJump = path.connectionMap[from.runTimeIndex, to.runTimeIndex]?.isJump ?? false;
        if (edges.Count > 0) (edges[^1].next, edge.pre) = (edge, edges[^1]);
        edges.Add(edge);
    }

    void Enter(RunTimePathConnection? edge)
    {
        path.currentConnection = edge;
        (walkPercent, timer, hasBegunClip) = (0, 0, false);
        if (edge == null) return;
        phase = edge.isJump ? Phase.Turning : Phase.Running;
        if (edge.isJump) boss.FallSilent();
        else
        {
            path.CalculateNormalAndPosition();
            boss.BeginRun();
        }
    }

    void Run(RunTimePathConnection edge)
    {
        boss.SpeedUp(gait.Acceleration, gait.TopSpeed);
        if (edge.isStopOnEnd && path.DistanceToNextPointNoY(boss.Owner.Position) < StopDistance && boss.currentSpeed > MinStopSpeed)
            boss.Brake(StopBraking);
        walkPercent = Math.Min(walkPercent + boss.currentSpeed * Time.Delta / edge.realDistance, 1);
        path.curve.Evaluate(walkPercent, out var position, out var normal);
        boss.Owner.Position = position;
        TurnTo(edge.to.position - position, normal, RunTurn);
        if (walkPercent >= 1) Enter(edge.next);
    }

    void Turn(RunTimePathConnection edge)
    {
        boss.Brake(gait.Acceleration);
        TurnTo((edge.to.position - boss.Owner.Position).Flat, Vector3.UnitY, LeapTurn);
        if (!hasBegunClip && timer >= TurnSeconds - TakeOffLead)
        {
            hasBegunClip = true;
            boss.BeginLeap();
        }
        if (timer < TurnSeconds) return;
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
        if (timer >= leap.Seconds) (phase, timer) = (Phase.Resting, 0);
    }

    void TurnTo(Vector3 way, Vector3 normal, float share)
    {
        if (Facing(way, normal) is { } rotation) boss.Owner.Rotation = AbsTween.SLerp(boss.Owner.Rotation, rotation, share);
    }
}
