namespace Linxi.Game;

// Speeds are in units a second, angles in degrees, to the right and downwards positive.
public sealed partial class Helicopter
{
    const float SlideWithin = 20, ArriveDistance = 2, MinTopSpeed = 2;
    const float SlowDownWithin = 30, SteerBeyond = 5;

    float speed, currentMaxSpeed, rotateYSpeed;
    bool isSlide, isMoveRotate;
    Vector3 moveTarget, lastMoveDir;
    float moveTargetHeading;
    Action? moveEndAction, moveReplaced;

    public STATE state { get; private set; }

    /// <summary>Flies to a position, and cancels any earlier flight.</summary>
    /// <param name="headingAfter">
    /// The Euler angles to which the helicopter turns after its arrival, with <paramref name="fisMoveRotate"/>.
    /// </param>
    /// <param name="isSlide">
    /// Whether the helicopter keeps its heading, as on any short flight, instead of flying nose first.
    /// </param>
    /// <param name="endAction">Called once, on arrival.</param>
    /// <param name="replaced">Called instead if another flight cancels this one.</param>
    public void MoveToPosition(Vector3 target, Vector3 headingAfter, float maxSpeed, bool isSlide, bool fisMoveRotate,
        Action? endAction = null, Action? replaced = null)
    {
        var earlier = moveReplaced;
        Stay();
        earlier?.Invoke();
        currentMaxSpeed = Math.Max(maxSpeed, MinTopSpeed);
        moveTarget = target;
        moveTargetHeading = headingAfter.Y;
        isMoveRotate = fisMoveRotate;
        this.isSlide = isSlide || Vector3.Distance(target, position) < SlideWithin;
        (moveEndAction, moveReplaced) = (endAction, replaced);
        speed = 0;
        state = STATE.Move;
    }

    /// <summary>Cancels the flight, and hovers on the spot.</summary>
    public void Stay()
    {
        state = STATE.Stay;
        moveEndAction = moveReplaced = null;
    }

    /// <summary>Accelerates, or brakes in time for the remaining distance.</summary>
    static void AdivceSpeed(
        float maxAcceAdd, float maxAcceDelete, float minSpeed, float maxSpeed, float distance, ref float currentSpeed)
    {
        currentSpeed = distance <= BrakingDistance(currentSpeed, maxAcceDelete)
            ? Math.Max(currentSpeed - maxAcceDelete * Time.Delta, minSpeed)
            : Math.Min(currentSpeed + maxAcceAdd * Time.Delta, maxSpeed);
    }

    /// <summary>Accelerates or brakes a turn, in time for the remaining signed angle.</summary>
    static void AdivceDirectionSpeed(
        float maxAcceAdd, float maxAcceDelete, float maxSpeed, float distance, ref float currentSpeed)
    {
        const float Aligned = 2, NearlyAligned = 5;
        float left = Math.Abs(distance), turning = Math.Abs(currentSpeed);
        int side = Math.Sign(currentSpeed != 0 ? currentSpeed : distance);
        if (left < Aligned) currentSpeed = 0;
        else if (left < NearlyAligned) currentSpeed = distance / 2;
        else if (currentSpeed * distance < 0) currentSpeed -= side * maxAcceAdd * Time.Delta;
        else if (left <= BrakingDistance(turning, maxAcceDelete))
            currentSpeed = side * Math.Max(0, turning - maxAcceDelete * Time.Delta);
        else currentSpeed = side * Math.Min(turning + maxAcceAdd * Time.Delta, maxSpeed);
    }

    static float BrakingDistance(float speed, float deceleration) => speed * speed * speed / (2 * deceleration * deceleration);

    void FlyOn()
    {
        if (!(isSlide ? SlidToPoint(moveTarget) : MoveToPoint(moveTarget))) return;
        var ended = moveEndAction;
        Stay();
        ended?.Invoke();
    }

    void Hover()
    {
        OnIdle();
        if (!isMoveRotate) return;
        AdivceDirectionSpeed(50, 50, 70, Geometry.Wrap180(moveTargetHeading - rotation.Y), ref rotateYSpeed);
        rotation += Vector3.UnitY * (rotateYSpeed * Time.Delta);
    }

    // The helicopter drifts on in its last direction, and levels out.
    void OnIdle()
    {
        speed = Math.Max(0, speed - 10 * Time.Delta);
        position += lastMoveDir * (speed * Time.Delta);
        rotation -= rotation with { Y = 0 } * Time.Delta;
    }

    /// <summary>Flies towards a point, nose first. Returns true on arrival.</summary>
    bool MoveToPoint(Vector3 target)
    {
        var dir = target - position;
        float d = dir.Length();
        if (d < SlowDownWithin) speed = Math.Max(Math.Clamp(0.5f * d, 3, 20), speed - 8 * Time.Delta);
        else AdivceSpeed(10, 10, 5, Math.Max(currentMaxSpeed - Math.Abs(BearingOf(dir)) / 5, MinTopSpeed), d, ref speed);
        UpdateMovePositionRotation(dir);
        return d <= ArriveDistance;
    }

    /// <summary>Flies towards a point without turning. Returns true on arrival.</summary>
    bool SlidToPoint(Vector3 target)
    {
        var dir = target - position;
        float d = dir.Length();
        UpdateSlidPositionRotation(dir);
        if (d >= 15) AdivceSpeed(2, 3, 4, currentMaxSpeed, d, ref speed);
        else if (speed < 4) AdivceSpeed(2, 3, 4, 4, d, ref speed);
        else speed = Math.Max(speed - (Math.Max(speed - 10, 0) + 5) * Time.Delta, 4);
        return d <= ArriveDistance;
    }

    float BearingOf(Vector3 dir) => InBody(dir).Yaw;

    Vector3 InBody(Vector3 dir) => Quaternion.Conjugate(Owner.Rotation).Rotate(dir);

    void UpdateMovePositionRotation(Vector3 dir)
    {
        var ahead = Owner.Forward;
        var (direction, seen) = (dir.Normalized, InBody(dir).Normalized);
        if (dir.Flat.Length() > SteerBeyond) AdivceDirectionSpeed(30, 30, 60, seen.Yaw, ref rotateYSpeed);
        else rotateYSpeed *= 0.9f;
        rotation += new Vector3(0.8f * speed - rotation.X, rotateYSpeed, Math.Min(-30 * seen.X - rotation.Z, speed)) * Time.Delta;
        position += (Math.Abs(direction.Y) < 0.2f ? ahead with { Y = direction.Y } : direction) * (speed * Time.Delta);
        lastMoveDir = Quaternion.FromEuler(rotation).Rotate(Vector3.UnitZ);
    }

    void UpdateSlidPositionRotation(Vector3 dir)
    {
        lastMoveDir = dir.Normalized;
        var motion = Quaternion.FromEuler(0, -Owner.Forward.Yaw, 0).Rotate(lastMoveDir) * speed;
        rotation += new Vector3(
            Math.Clamp(motion.Z - rotation.X, -10, 10), 0, Math.Clamp(-1.4f * motion.X - rotation.Z, -20, 20)) * Time.Delta;
        position += lastMoveDir * (speed * Time.Delta);
    }
}
