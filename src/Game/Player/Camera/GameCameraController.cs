namespace Linxi.Game;

/// <summary>The first-person camera rig: the cameras, the nodes that shake them, and mouse and touch look.</summary>
public sealed partial class GameCameraController : RealTimeScale
{
    public const float NormalFov = 45;

    /// <summary>The duration of a scripted turn of the view, in seconds.</summary>
    public const float TurnSeconds = 0.5f;

    // A drag turns the view by this fraction at once, and by smoothBaseAcc more through the look speed.
    const float ImmediateFraction = 0.1f;

    // A mouse covers far more units than a thumb: this makes it 0.06 degrees a count.
    const float MouseScale = 0.125f;
    const float MinSensitivity = 0.5f, MaxSensitivity = 1.5f;
    const float AimedSway = 0.25f;
    const float ViewKick = 0.5f, Kickback = 10;
    const float CrosshairDragScale = 20;

    public Camera sceneCamera, gunCamera, effectCamera, sceneBgCamera;
    public GameCameraFireRot fireRot;
    public GameGunFireShake mainFireShake, fireShake;
    public CameraShakeEffect cameraShake, slowMotionShake, gunShake;
    public GameWeaponMoveFollow weaponMoveFollow;
    public GameGunBob gunBob;

    public float verticalMinRot = -60, verticalMaxRot = 60;
    public float sensitiveX = 1.2f, sensitiveY = 0.65f;
    public bool isVerticalLocked, isHorizontalLocked;
    public float baseMaxSpeed = 4;
    public float smoothBaseAcc = 0.5f;
    public float smoothResistance = 5000;
    public float rotMul = 0.5f;
    public GameCameraType camType = GameCameraType.SMOOTH;
    public GameCameraRotType camRotType = GameCameraRotType.ROTCAMERA;

    public static GameCameraController? INSTANCE { get => field.Alive(); private set; }

    /// <summary>The player's sensitivity, as a factor of the look speed.</summary>
    public static float Sensitivity => float.Lerp(MinSensitivity, MaxSensitivity, Math.Clamp(Profile.sensitive * 0.5f, 0, 1));

    public SceneObject mainCameraTrans => sceneCamera.Owner;

    /// <summary>The smoothed look speed of a drag on the touch pad: x the yaw, y the pitch.</summary>
    public Vector2 speed { get; private set; }

    /// <summary>The gate for look input. Closing it also stops a view that is still turning.</summary>
    public ControlGate canMove { get; } = new();

    /// <summary>While a tween turns the camera, look input is ignored.</summary>
    public bool IsTurning => mainCameraTrans.Get<TweenRotation>() is { IsRunning: true };

    /// <summary>The angle for one count of the mouse in any direction, at the present zoom.</summary>
    public float DegreesPerCount =>
        sensitiveX * (ImmediateFraction + smoothBaseAcc) * ZoomFactor * MouseScale * Input.UnitsPerCount;

    // A thumb turns the view further to the sides than up and down.
    Vector2 TouchSensitivity => new(sensitiveX, sensitiveY);

    bool CanLook => canMove.IsOpen && !IsTurning && !Time.Stopped;

    float ZoomFactor => sceneCamera.On ? sceneCamera.FieldOfView / NormalFov : 0;

    /// <summary>The field of view for a magnification.</summary>
    public static float FovAt(float zoom) =>
        2 * MathF.Asin(MathF.Sin(NormalFov / 2 * Geometry.ToRadians) / zoom) * Geometry.ToDegrees;

    public void OnCameraTouchMove(Vector2 delta)
    {
        if (!CanLook) return;
        var drag = WithoutLockedAxes(delta);
        bool smooth = camType == GameCameraType.SMOOTH;
        speed = ClampLength(speed + drag * (smooth ? smoothBaseAcc * ZoomFactor : rotMul), baseMaxSpeed);
        if (smooth) Turn(mainCameraTrans, drag * ZoomFactor * ImmediateFraction * TouchSensitivity);
        OpenCrosshair(drag);
    }

    public void ApplyFire(float force)
    {
        fireRot.ApplyFire(force * ViewKick);
        fireShake.ApplyFire(force * Kickback);
        mainFireShake.ApplyFire(force * Kickback);
    }

    /// <summary>An impulse in degrees per second about the camera's local axes.</summary>
    public void ApplyForce(Vector3 force) => fireRot.ApplyForce(force);

    /// <summary>Turns the camera to these local angles, on real time, as look input is ignored meanwhile.</summary>
    public TweenRotation TurnTo(Vector3 angles, float seconds)
    {
        var turn = TweenRotation.Begin(mainCameraTrans, seconds, angles);
        turn.method = UITweener.Method.EaseInOut;
        turn.ignoreTimeScale = true;
        turn.waitsInPause = true;
        turn.delay = 0;
        StopMove();
        return turn;
    }

    /// <summary>Turns the view towards a direction in world space.</summary>
    public void TurnTowards(Vector3 direction)
    {
        var view = Quaternion.Conjugate(mainCameraTrans.Parent!.Rotation).Rotate(direction);
        TurnTo(new Vector3(view.Pitch, view.Yaw, 0), TurnSeconds);
    }

    /// <summary>Plays the death camera. The look stays locked after it.</summary>
    public void TweenToGround(Vector3 hitDirection)
    {
        upLocalAngle = mainCameraTrans.LocalEuler;
        mainFireShake.On = false;
        isVerticalLocked = isHorizontalLocked = true;
        StopMove();
        new CameraDeathFall(mainCameraTrans).Begin(hitDirection);
    }

    /// <summary>Transfers the camera's yaw to the hero's body.</summary>
    public void ExchangeCameraAngleY() => TransferYaw(mainCameraTrans, Owner, kept: 0);

    /// <summary>Turns the hero's body away from the view direction, while the view stays as it is.</summary>
    public void ExchangeCameraAngleY180() => TransferYaw(mainCameraTrans, Owner, kept: 180);

    /// <summary>Transfers the body's yaw to the camera.</summary>
    public void ExchangeCameraAngleYInverse() => TransferYaw(Owner, mainCameraTrans, kept: 0);

    public void StopMove() => speed = Vector2.Zero;

    protected override void Created()
    {
        INSTANCE = this;
        sceneCamera.FieldOfView = NormalFov;
        sensitiveX *= Sensitivity;
        sensitiveY *= Sensitivity;
    }

    protected override void Started()
    {
        if (GameMenu.INSTANCE is not { } menu) return;
        menu.touchPadLeft.onDrag += OnCameraTouchMove;
        menu.touchPadRight.Owner.Active = false;
    }

    protected override void Step()
    {
        float seconds = UpdateRealTimeDelta();
        if (!canMove.IsOpen) StopMove();
        var sway = ClampLength(speed + FollowMouse(), baseMaxSpeed);
        Turn(camRotType == GameCameraRotType.ROTCAMERA ? mainCameraTrans : Owner, speed * TouchSensitivity);
        if (camType == GameCameraType.NOSMOOTH)
        {
            StopMove();
            return;
        }
        if (GameWeapon.Current is { } weapon) weaponMoveFollow.Move(weapon.isAimed ? sway * AimedSway : sway);
        speed = ClampLength(speed, Math.Max(speed.Length() - seconds * smoothResistance * smoothBaseAcc, 0));
    }

    // Late, after all zooming of the step, or the background would lag a frame behind.
    protected override void LateStep() => effectCamera.FieldOfView = sceneBgCamera.FieldOfView = sceneCamera.FieldOfView;

    static Vector2 ClampLength(Vector2 vector, float length) =>
        vector.Length() > length ? Vector2.Normalize(vector) * length : vector;

    static void OpenCrosshair(Vector2 drag) =>
        GameWeapon.Current?.aimPoint?.Shoot(MathF.Sqrt(drag.Length()) / CrosshairDragScale);

    static void TransferYaw(SceneObject from, SceneObject to, float kept)
    {
        to.LocalEuler += Vector3.UnitY * (from.LocalEuler.Y + kept);
        from.LocalEuler = from.LocalEuler with { Y = kept };
    }

    /// <summary>Applies mouse look unsmoothed. Returns the look speed of an equal drag, for the weapon sway.</summary>
    Vector2 FollowMouse()
    {
        if (!CanLook || Input.MouseMovement == Vector2.Zero) return Vector2.Zero;
        var drag = WithoutLockedAxes(Input.MouseMovement) * MouseScale;
        Turn(mainCameraTrans, drag * ZoomFactor * (ImmediateFraction + smoothBaseAcc) * sensitiveX);
        OpenCrosshair(drag);
        return drag * ZoomFactor * smoothBaseAcc;
    }

    Vector2 WithoutLockedAxes(Vector2 delta) => new(isHorizontalLocked ? 0 : delta.X, isVerticalLocked ? 0 : -delta.Y);

    // Tweens turn the same camera, so its angles are read each time.
    void Turn(SceneObject yawed, Vector2 degrees)
    {
        if (degrees.X != 0) yawed.LocalEuler += Vector3.UnitY * degrees.X;
        var angles = mainCameraTrans.LocalEuler;
        float before = Geometry.Wrap180(angles.X);
        float pitch = Math.Clamp(before + degrees.Y, verticalMinRot, verticalMaxRot);
        if (pitch != before) mainCameraTrans.LocalEuler = angles with { X = pitch };
    }
}
