namespace Linxi.Host;

/// <summary>Finds the way for a body, steers it round others and keeps it on the walkable surface, whoever moves it.</summary>
public sealed class NavAgent : Component
{
    const int StepsBetweenReviews = 6;
    const float ArrivalRadius = 0.02f;
    const float LongestStride = 4;
    const float Patience = 2.5f;
    const float SwerveEase = 0.3f;
    const float MakesRoomIn = 0.4f;

    public float Speed = 3.5f;

    /// <summary>Degrees a second.</summary>
    public float TurnSpeed = 360;

    public float Radius = 0.7f;
    public float Height = 3.4f;

    /// <summary>How high above the surface the object's origin is kept.</summary>
    public float BaseOffset;

    /// <summary>It has arrived when it is this near to the end of its way.</summary>
    public float StoppingDistance;

    /// <summary>The lower number keeps its way, others walk round it.</summary>
    public int Priority = 50;

    public bool Moves = true;
    public bool Turns = true;

    readonly Route route = new();
    NavMesh? surface;
    NavPoint? place;
    Vector3? destination;
    Vector3? writtenVelocity;
    Vector3 velocity;
    Vector3 stepStart;
    float swerve, chosenSwerve;
    float shortestWay;
    float blockedFor;
    double enabledAt;
    int steps;

    /// <summary>A new destination sets a stopped agent going again.</summary>
    public Vector3 Destination
    {
        get => destination ?? Owner.Position;
        set
        {
            Stopped = false;
            if (destination == value && HasPath) return;
            destination = value;
            Follow();
            FindRoute();
        }
    }

    public bool Stopped { get; set; }
    public bool IsOnSurface => place != null;

    /// <summary>There is a way that it has not walked to the end yet.</summary>
    public bool HasPath => !route.IsEmpty;

    /// <summary>The destination can't be reached: the way leads as near to it as the surface does.</summary>
    public bool IsPathPartial => route.IsPartial;

    public float RemainingDistance => route.LengthFrom(Position);

    /// <summary>
    /// Towards the next corner and round whoever is in the way; zero when stopped, arrived, off or without a way.
    /// </summary>
    public Vector3 DesiredVelocity => IsWalking ? Plan.Turned(Course, swerve) * Speed : Vector3.Zero;

    /// <summary>How fast a body that walks by itself can go where it faces without running into somebody.</summary>
    public float FreeSpeed { get; private set; } = float.PositiveInfinity;

    /// <summary>Read: how the body really moved in the last step. Written: moves it so in this one.</summary>
    public Vector3 Velocity
    {
        get => velocity;
        set => writtenVelocity = value;
    }

    internal NavPoint? Place => place;
    internal Vector3 Position { get; private set; }
    internal Vector3 Course => Plan.Direction(Position, route.Next);
    internal bool IsWalking => HasPath && !Stopped;
    internal bool IsImpatient => blockedFor > Patience;
    internal float WayLeft { get; private set; }

    /// <summary>Who has been stuck for long draws the shoulders in, which undoes any wedge.</summary>
    internal float Girth => blockedFor > 4 * Patience ? Radius * 0.8f : Radius;

    /// <summary>The share of its room that it claims so far: who drops in among others shoves them aside by and by.</summary>
    internal float Presence => Math.Min(1, (float)(Time.Now - enabledAt) / MakesRoomIn);

    public void Move(Vector3 delta)
    {
        Follow();
        Push(delta);
        PlaceBody();
    }

    /// <summary>Where a move to a point close by would end.</summary>
    public Vector3 NearestTo(Vector3 point) => place is { } here ? surface!.Slide(here, point).Position : point;

    public void ResetPath()
    {
        destination = null;
        route.Clear();
    }

    protected override void Enabled()
    {
        enabledAt = Time.Now;
        Navigation.Add(this);
        Follow();
    }

    protected override void Disabled()
    {
        Navigation.Remove(this);
        ResetPath();
        (surface, place, writtenVelocity, velocity) = (null, null, null, Vector3.Zero);
    }

    /// <summary>Catches up with a body that somebody else has moved, and with a surface that has changed.</summary>
    internal void Follow()
    {
        if (!IsRunning) return;
        var feet = Owner.Position - Vector3.UnitY * BaseOffset;
        if (surface != Navigation.Mesh || (IsOnSurface && Vector3.Distance(feet, Position) > LongestStride))
        {
            surface = Navigation.Mesh;
            place = surface.Nearest(feet, float.PositiveInfinity);
            stepStart = Position = place?.Position ?? feet;
            FindRoute();
        }
        else if (feet != Position)
            Push(feet - Position);
        else
            return;
        PlaceBody();
    }

    internal void Steer(List<NavAgent> crowd, int index)
    {
        stepStart = Position;
        if (!IsWalking || place is not { } here)
        {
            (swerve, chosenSwerve, blockedFor, FreeSpeed) = (0, 0, 0, float.PositiveInfinity);
            return;
        }
        route.PassCorners(Position);
        WayLeft = RemainingDistance;
        blockedFor += Time.Delta;
        if (WayLeft < shortestWay - 2 * Radius) (shortestWay, blockedFor) = (WayLeft, 0);
        if ((steps++ + index) % StepsBetweenReviews == 0)
        {
            route.Review(here);
            (chosenSwerve, FreeSpeed) = Avoidance.Choose(this, chosenSwerve, crowd);
        }
        swerve = float.Lerp(chosenSwerve, swerve, MathF.Exp(-Time.Delta / SwerveEase));
        if (Turns) TurnTowards(DesiredVelocity);
    }

    internal void Travel()
    {
        Follow();
        if (writtenVelocity is { } written)
            Push(written * Time.Delta);
        else if (Moves && IsWalking && route.OnLastLeg && Plan.Distance(Position, route.Next) <= Speed * Time.Delta)
            Push(route.Next - Position);
        else if (Moves)
            Push(DesiredVelocity * Time.Delta);
        writtenVelocity = null;

        // A body that walks by itself can't reach a point inside its turning circle, and would go round it for ever.
        float turningRadius = Math.Min(velocity.Length() / (Math.Max(TurnSpeed, 1) * Geometry.ToRadians), Radius * 2);
        float arrival = Math.Max(StoppingDistance, Moves ? ArrivalRadius : turningRadius + Radius / 4);
        if (!route.OnLastLeg || Plan.Distance(Position, route.Next) > arrival) return;
        route.Clear();
        if (!route.IsPartial) destination = null;
    }

    internal void Push(Vector3 delta)
    {
        if (place is not { } here || delta == Vector3.Zero) return;
        place = surface!.Slide(here, Position + delta);
        Position = place.Value.Position;
    }

    internal void EndStep()
    {
        velocity = (Position - stepStart) / Time.Delta;
        PlaceBody();
    }

    void PlaceBody()
    {
        if (IsOnSurface) Owner.Position = Position + Vector3.UnitY * BaseOffset;
    }

    void FindRoute()
    {
        if (place is { } here && destination is { } goal) route.Find(here, goal);
        else route.Clear();
        shortestWay = WayLeft = RemainingDistance;
    }

    void TurnTowards(Vector3 direction)
    {
        if (direction == Vector3.Zero) return;
        float most = TurnSpeed * Time.Delta;
        float turn = Math.Clamp(Geometry.Wrap180(direction.Yaw - Owner.Forward.Yaw), -most, most);
        Owner.Rotation = Quaternion.FromEuler(0, turn, 0) * Owner.Rotation;
    }
}
