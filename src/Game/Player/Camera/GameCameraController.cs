namespace Linxi.Game;

/// <summary>The hero's eyes: the cameras, the nodes that shake them, and the look by mouse and touch.</summary>
public sealed class GameCameraController : RealTimeScale
{
    public const float NormalFov = 45;

    // A drag turns the view by this share at once, and by smoothBaseAcc more through the look speed.
    const float ImmediateShare = 0.1f;

    // A mouse covers far more units than a thumb: this makes it 0.06 degrees a count.
    const float MouseShare = 0.125f;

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

    public SceneObject mainCameraTrans => sceneCamera.Owner;

    /// <summary>What a drag on the look pad has left to turn: x the yaw, y the pitch.</summary>
    public Vector2 speed { get; private set; }

    public bool canMove { get; private set; } = true;

    /// <summary>While a tween turns the camera, the player's movement is dropped.</summary>
    public bool IsTurning => mainCameraTrans.Get<TweenRotation>() is { IsRunning: true };

    /// <summary>The degrees of yaw and pitch for one count of the mouse, at the present zoom.</summary>
    public Vector2 DegreesPerCount =>
        new Vector2(sensitiveX, sensitiveY) * (ImmediateShare + smoothBaseAcc) * ZoomFactor * MouseShare * Input.UnitsPerCount;

    bool TakesLook => canMove && !IsTurning && !Time.Stopped;

    float ZoomFactor => sceneCamera.On ? sceneCamera.FieldOfView / NormalFov : 0;

    /// <summary>The field of view that shows things so many times larger.</summary>
    public static float FovAt(float zoom) =>
        2 * MathF.Asin(MathF.Sin(NormalFov / 2 * Geometry.ToRadians) / zoom) * Geometry.ToDegrees;

    public void OnCameraTouchMove(Vector2 delta)
    {
        if (!TakesLook) return;
        var drag = Unlocked(delta);
        bool smooth = camType == GameCameraType.SMOOTH;
        speed = Shortened(speed + drag * (smooth ? smoothBaseAcc * ZoomFactor : rotMul), baseMaxSpeed);
        if (smooth) Turn(mainCameraTrans, drag * ZoomFactor * ImmediateShare);
        OpenCrosshair(drag);
    }

    public void ApplyFire(float force)
    {
        fireRot.ApplyFire(force * 0.5f);
        fireShake.ApplyFire(force * 10);
        mainFireShake.ApplyFire(force * 10);
    }

    /// <summary>A blow, in degrees a second about the camera's own axes.</summary>
    public void ApplyForce(Vector3 force) => fireRot.ApplyForce(force);

    /// <summary>Turns the camera to these local angles. The mouse waits meanwhile, so slow motion must not stretch it.</summary>
    public TweenRotation TurnTo(Vector3 angles, float seconds)
    {
        var turn = TweenRotation.Begin(mainCameraTrans, seconds, angles);
        (turn.method, turn.ignoreTimeScale, turn.waitsInPause, turn.delay) = (UITweener.Method.EaseInOut, true, true, 0);
        StopMove();
        return turn;
    }

    /// <summary>The hero's last fall; the look stays locked after it.</summary>
    public void TweenToGround(Vector3 hitDirection)
    {
        mainFireShake.On = false;
        isVerticalLocked = isHorizontalLocked = true;
        StopMove();
        new CameraDeathFall(mainCameraTrans).Begin(hitDirection);
    }

    /// <summary>Turns the hero's body to where the camera looks.</summary>
    public void ExchangeCameraAngleY() => HandYaw(mainCameraTrans, Owner, kept: 0);

    /// <summary>Turns the hero's back to where the camera looks.</summary>
    public void ExchangeCameraAngleY180() => HandYaw(mainCameraTrans, Owner, kept: 180);

    /// <summary>Gives all of the yaw to the camera.</summary>
    public void ExchangeCameraAngleYInverse() => HandYaw(Owner, mainCameraTrans, kept: 0);

    public void DisableMove()
    {
        canMove = false;
        StopMove();
    }

    public void EnableMove() => canMove = true;

    public void StopMove() => speed = Vector2.Zero;

    protected override void Created()
    {
        INSTANCE = this;
        sceneCamera.FieldOfView = NormalFov;
        float setting = float.Lerp(0.5f, 1.5f, Math.Clamp(Profile.sensitive * 0.5f, 0, 1));
        sensitiveX *= setting;
        sensitiveY *= setting;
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
        var sway = Shortened(speed + FollowMouse(), baseMaxSpeed);
        Turn(camRotType == GameCameraRotType.ROTCAMERA ? mainCameraTrans : Owner, speed);
        if (camType == GameCameraType.NOSMOOTH)
        {
            StopMove();
            return;
        }
        if (GameWeapon.Current is { } weapon) weaponMoveFollow.Move(weapon.isAimed ? sway * 0.25f : sway);
        speed = Shortened(speed, Math.Max(speed.Length() - seconds * smoothResistance * smoothBaseAcc, 0));
    }

    // After all that zooms in a step, or the sky would trail the street.
    protected override void LateStep() => effectCamera.FieldOfView = sceneBgCamera.FieldOfView = sceneCamera.FieldOfView;

    static Vector2 Shortened(Vector2 vector, float length) =>
        vector.Length() > length ? Vector2.Normalize(vector) * length : vector;

    static void OpenCrosshair(Vector2 drag) => GameWeapon.Current?.aimPoint?.Shoot(MathF.Sqrt(drag.Length()) / 20);

    static void HandYaw(SceneObject giver, SceneObject taker, float kept)
    {
        taker.LocalEuler += Vector3.UnitY * (giver.LocalEuler.Y + kept);
        giver.LocalEuler = giver.LocalEuler with { Y = kept };
    }

    /// <summary>The mouse knows no cap and no decay. Returns the look speed that the same drag would have had.</summary>
    Vector2 FollowMouse()
    {
        if (!TakesLook || Input.MouseMovement == Vector2.Zero) return Vector2.Zero;
        var drag = Unlocked(Input.MouseMovement) * MouseShare;
        Turn(mainCameraTrans, drag * ZoomFactor * (ImmediateShare + smoothBaseAcc));
        OpenCrosshair(drag);
        return drag * ZoomFactor * smoothBaseAcc;
    }

    Vector2 Unlocked(Vector2 delta) => new(isHorizontalLocked ? 0 : delta.X, isVerticalLocked ? 0 : -delta.Y);

    // Tweens turn the same camera, so its angles are read each time.
    void Turn(SceneObject yawed, Vector2 amount)
    {
        if (amount.X != 0) yawed.LocalEuler += Vector3.UnitY * amount.X * sensitiveX;
        var angles = mainCameraTrans.LocalEuler;
        float before = Geometry.Wrap180(angles.X);
        float pitch = Math.Clamp(before + amount.Y * sensitiveY, verticalMinRot, verticalMaxRot);
        if (pitch != before) mainCameraTrans.LocalEuler = angles with { X = pitch };
    }
}
