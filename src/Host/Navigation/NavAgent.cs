namespace Linxi.Host;

/// <summary>Finds a path for its object, steers it round other agents and keeps it on the nav mesh, whatever moves it.</summary>
public sealed class NavAgent : Component
{
    const int StepsBetweenReviews = 6;
    const float ArrivalRadius = 0.02f;
    const float TeleportDistance = 4;
    const float Patience = 2.5f;
    const float SqueezeAfter = 4 * Patience, SqueezeFactor = 0.8f;
    const float SwerveSmoothing = 0.3f;
    const float FullRadiusAfter = 0.4f;

    public float Speed = 3.5f;

    /// <summary>The turn rate in degrees per second.</summary>
    public float TurnSpeed = 360;

    public float Radius = 0.7f;
    public float Height = 3.4f;

    /// <summary>The height of the object's origin above the nav mesh.</summary>
    public float BaseOffset;

    /// <summary>The distance from the end of the path at which the agent has arrived.</summary>
    public float StoppingDistance;

    /// <summary>Agents with a higher number give way to those with a lower one.</summary>
    public int Priority = 50;

    public bool Moves = true;
    public bool Turns = true;

    readonly AgentPath path = new();
    NavMesh? mesh;
    NavPoint? surfacePoint;
    Vector3? destination;
    Vector3? requestedVelocity;
    Vector3 velocity;
    Vector3 stepStart;
    float swerve, chosenSwerve;
    float shortestDistance;
    float blockedFor;
    double enabledAt;
    int steps;

    /// <summary>The destination. Setting it also resumes a stopped agent.</summary>
    public Vector3 Destination
    {
        get => destination ?? Owner.Position;
        set
        {
            Stopped = false;
            if (destination == value && HasPath) return;
            destination = value;
            SyncWithOwner();
            FindPath();
        }
    }

    public bool Stopped { get; set; }
    public bool IsOnSurface => surfacePoint != null;

    /// <summary>Whether there is a path that the agent has not finished yet.</summary>
    public bool HasPath => !path.IsEmpty;

    /// <summary>Whether the destination is unreachable, so that the path leads to the nearest reachable point.</summary>
    public bool IsPathPartial => path.IsPartial;

    public float RemainingDistance => path.LengthFrom(Position);

    /// <summary>
    /// The velocity towards the next corner, with avoidance; zero when stopped, arrived, disabled or without a path.
    /// </summary>
    public Vector3 DesiredVelocity => IsWalking ? PlanarMath.Rotated(PathDirection, swerve) * Speed : Vector3.Zero;

    /// <summary>The speed limit for root motion in the current heading, so as not to run into anybody.</summary>
    public float FreeSpeed { get; private set; } = float.PositiveInfinity;

    /// <summary>The actual velocity of the last step. Setting it moves the agent in this one.</summary>
    public Vector3 Velocity
    {
        get => velocity;
        set => requestedVelocity = value;
    }

    internal NavPoint? SurfacePoint => surfacePoint;
    internal Vector3 Position { get; private set; }
    internal Vector3 PathDirection => PlanarMath.Direction(Position, path.Next);
    internal bool IsWalking => HasPath && !Stopped;
    internal bool IsImpatient => blockedFor > Patience;
    internal float DistanceLeft { get; private set; }

    /// <summary>An agent that has been stuck for long gets thinner, which resolves any jam.</summary>
    internal float EffectiveRadius => blockedFor > SqueezeAfter ? Radius * SqueezeFactor : Radius;

    /// <summary>Grows from 0 to 1 after the agent is enabled, so that one spawned in a crowd pushes others away gently.</summary>
    internal float RadiusFraction => Math.Min(1, (float)(Time.Now - enabledAt) / FullRadiusAfter);

    public void Move(Vector3 delta)
    {
        SyncWithOwner();
        Push(delta);
        ApplyPosition();
    }

    /// <summary>The nearest point that a short move towards the given one can reach.</summary>
    public Vector3 NearestTo(Vector3 point) => surfacePoint is { } here ? mesh!.MoveAlongSurface(here, point).Position : point;

    public void ResetPath()
    {
        destination = null;
        path.Clear();
    }

    protected override void Enabled()
    {
        enabledAt = Time.Now;
        Navigation.Add(this);
        SyncWithOwner();
    }

    protected override void Disabled()
    {
        Navigation.Remove(this);
        ResetPath();
        mesh = null;
        surfacePoint = null;
        requestedVelocity = null;
        velocity = Vector3.Zero;
    }

    /// <summary>Follows an object that something else has moved, and a rebuilt nav mesh.</summary>
    internal void SyncWithOwner()
    {
        if (!IsRunning) return;
        var feet = Owner.Position - Vector3.UnitY * BaseOffset;
        if (mesh != Navigation.Mesh || (IsOnSurface && Vector3.Distance(feet, Position) > TeleportDistance))
        {
            mesh = Navigation.Mesh;
            surfacePoint = mesh.Nearest(feet, float.PositiveInfinity);
            stepStart = Position = surfacePoint?.Position ?? feet;
            FindPath();
        }
        else if (feet != Position)
            Push(feet - Position);
        else
            return;
        ApplyPosition();
    }

    internal void Steer(List<NavAgent> crowd, int index)
    {
        stepStart = Position;
        if (!IsWalking || surfacePoint is not { } here)
        {
            swerve = chosenSwerve = blockedFor = 0;
            FreeSpeed = float.PositiveInfinity;
            return;
        }
        path.PassCorners(here);
        DistanceLeft = RemainingDistance;
        blockedFor += Time.Delta;
        if (DistanceLeft < shortestDistance - 2 * Radius)
        {
            shortestDistance = DistanceLeft;
            blockedFor = 0;
        }
        if ((steps++ + index) % StepsBetweenReviews == 0)
        {
            path.Review(here);
            (chosenSwerve, FreeSpeed) = Avoidance.Choose(this, chosenSwerve, crowd);
        }
        swerve = float.Lerp(chosenSwerve, swerve, MathF.Exp(-Time.Delta / SwerveSmoothing));
        if (Turns) TurnTowards(DesiredVelocity);
    }

    internal void MoveAlongPath()
    {
        SyncWithOwner();
        if (requestedVelocity is { } requested)
            Push(requested * Time.Delta);
        else if (Moves && IsWalking && path.OnLastLeg && PlanarMath.Distance(Position, path.Next) <= Speed * Time.Delta)
            Push(path.Next - Position);
        else if (Moves)
            Push(DesiredVelocity * Time.Delta);
        requestedVelocity = null;

        // With root motion a body can't reach a point inside its turning circle, and would circle it for ever.
        float turningRadius = Math.Min(velocity.Length() / (Math.Max(TurnSpeed, 1) * Geometry.ToRadians), Radius * 2);
        float arrival = Math.Max(StoppingDistance, Moves ? ArrivalRadius : turningRadius + Radius / 4);
        if (!path.OnLastLeg || PlanarMath.Distance(Position, path.Next) > arrival) return;
        path.Clear();
        if (!path.IsPartial) destination = null;
    }

    internal void Push(Vector3 delta)
    {
        if (surfacePoint is not { } here || delta == Vector3.Zero) return;
        surfacePoint = mesh!.MoveAlongSurface(here, Position + delta);
        Position = surfacePoint.Value.Position;
    }

    internal void EndStep()
    {
        velocity = (Position - stepStart) / Time.Delta;
        ApplyPosition();
    }

    void ApplyPosition()
    {
        if (IsOnSurface) Owner.Position = Position + Vector3.UnitY * BaseOffset;
    }

    void FindPath()
    {
        if (surfacePoint is { } here && destination is { } goal) path.Find(here, goal);
        else path.Clear();
        shortestDistance = DistanceLeft = RemainingDistance;
    }

    void TurnTowards(Vector3 direction)
    {
        if (direction == Vector3.Zero) return;
        float maxTurn = TurnSpeed * Time.Delta;
        float turn = Math.Clamp(Geometry.Wrap180(direction.Yaw - Owner.Forward.Yaw), -maxTurn, maxTurn);
        Owner.Rotation = Quaternion.FromEuler(0, turn, 0) * Owner.Rotation;
    }
}
