/*
 * Moves the gun between its poses and decides when the controls are held and given back. The
 * public operations set the flags isDown, isRunning and isAimed, then call Move, which tweens
 * towards the Pose that follows from them. Arrived ends the movement by reading the flags as they
 * are at that moment, so they must be set before Move is called.
 */
namespace Linxi.Game;

// The gun's stance: at rest, aimed, running, or lowered.
// Any movement may replace another before it has finished. So what has to follow (returning the controls, starting
// the injection) is done by whichever movement arrives.
public partial class GameWeaponGun
{
    protected const float AimTweenerTime = 0.3f, RunTweenerTime = 0.45f;
    const float DownTweenerTime = 0.3f;
    const float NormalFov = GameCameraController.NormalFov, AimGunFov = 30;

    /// <summary>
    /// isDown selects the pose, the other two record why the gun is down. isInjectionPending covers
    /// the time from PutDown until Arrived starts the injection.
    /// </summary>
    bool isDown, isDownByScript, isInjectionPending;

    /// <summary>
    /// A reload can be left only once the clip is filled: with a reload time of 2 s, from 1.8 s on.
    /// </summary>
    public bool canChangeAim => state == State.RELOAD ? CanLeaveReload : canChange;

    protected virtual bool CanLeaveReload => IsClipFilled;

    /// <summary>Delay and duration of the movement into the running pose.</summary>
    protected virtual (float Delay, float Seconds) RunMove => (0.3f, 0.55f);

    protected float aimFov => GameCameraController.FovAt(Stats.baseZoomRate);

    static GameInjection? Injection => HeroController.INSTANCE?.weaponController.injection;

    bool IsInjecting => isInjectionPending || Injection is { isPlaying: true };

    /// <summary>
    /// The order matters, since a gun can be down and running at once. It then stays down, and
    /// GetUp raises it into the running pose.
    /// </summary>
    WeaponPose Pose => isDown ? Parts.downPose : isRunning ? Parts.runPose : isAimed ? Parts.aimPose : Parts.normalPose;

    public override void AimClick()
    {
        if (!canBeAimed || !canChangeAim || isDown || isRunning) return;
        if (isAimed) ReleaseAim();
        else Aim();
    }

    public override void ReleaseAim()
    {
        if (!canChangeAim) return;
        LeaveSights();
        Enter(State.IDLE);
        ShowCrosshair();
        Move(RunTweenerTime);
    }

    public override void SetRun()
    {
        // Must come before DisableControls, which leaves the RELOAD state and with it the
        // unfinished reload.
        if (state == State.RELOAD) HurryReload();
        isRunning = true;
        isDown = IsInjecting;
        isDownByScript = false;
        DisableControls();
        // When an injection is under way, the lowering goes on undisturbed and its arrival still
        // starts the injection.
        if (!isDown) Move(RunMove.Seconds, RunMove.Delay);
    }

    public override void ReleaseRun()
    {
        LeaveSights();
        isRunning = false;
        isDown = IsInjecting;
        isDownByScript = false;
        if (!isDown) Move(RunTweenerTime);
    }

    public override void PutDown(bool isInjection)
    {
        // Only an injection completes the reload; a script that lowers the gun drops it, and the
        // clip stays as it was.
        if (state == State.RELOAD && isInjection) HurryReload();
        isDown = true;
        if (isInjection) isInjectionPending = true;
        else isDownByScript = true;
        DisableControls();
        Move(DownTweenerTime);
    }

    public override void GetUp(bool isInjection = false)
    {
        if (!isInjection) isDownByScript = false;
        // Either reason keeps the gun down. If a script lowers it during an injection, the
        // injection's end returns here and the script's own call raises it later.
        if (IsInjecting || isDownByScript) return;
        LeaveSights();
        isDown = false;
        Enter(State.IDLE);
        float seconds = isRunning ? 0.6f : 0.9f;
        Move(seconds);
        // An injection leaves a wide field of view.
        Zoom(Rig.sceneCamera, NormalFov, seconds);
    }

    public override void StandDown()
    {
        // Without the pending flag, a lowering that is still moving arrives without starting the
        // injection.
        isFiring = isInjectionPending = false;
        if (state == State.FIRE || isAimed) ReleaseAim();
    }

    /// <summary>Narrows the field of view while the gun comes up to the eye.</summary>
    protected virtual void ZoomIn()
    {
        Zoom(Rig.sceneCamera, aimFov, AimTweenerTime);
        Zoom(Rig.gunCamera, AimGunFov, AimTweenerTime);
    }

    protected virtual void ZoomOut()
    {
        Zoom(Rig.sceneCamera, NormalFov, RunTweenerTime);
        Zoom(Rig.gunCamera, NormalFov, RunTweenerTime);
    }

    /// <summary>Called when the gun has reached the eye.</summary>
    protected virtual void AimEnd()
    {
        // Hidden only on arrival, so that the gun is seen on its way up; LeaveSights shows it
        // again.
        if (scope != null) SetVisible(false);
    }

    protected static void Zoom(Camera camera, float fov, float seconds) =>
        Ease(TweenFieldOfView.Begin(camera.Owner, seconds, fov), 0);

    static void Ease(UITweener tween, float delay)
    {
        tween.method = UITweener.Method.EaseInOut;
        tween.delay = delay;
    }

    void Aim()
    {
        isAimed = true;
        Enter(State.AIM);
        aimPoint?.Hide();
        scope?.Show();
        ZoomIn();
        Move(AimTweenerTime);
    }

    protected void LeaveSights()
    {
        if (!isAimed) return;
        isAimed = false;
        // A gun that is firing stays in FIRE, so losing the sights doesn't interrupt a held
        // trigger.
        if (state == State.AIM) Enter(State.IDLE);
        ZoomOut();
        if (scope == null) return;
        scope.Hide();
        Barrel.Flash?.Hide();
        SetVisible(true);
    }

    void DisableControls()
    {
        LeaveSights();
        isFiring = false;
        Enter(State.IDLE);
        aimPoint?.Hide();
        // Arrived releases this hold once the gun is neither down nor running.
        GameMenu.INSTANCE?.gameController.canControl.Hold(this);
    }

    void ShowCrosshair()
    {
        if (!isDown && !isRunning) aimPoint?.Show();
    }

    protected void Move(float seconds, float delay = 0)
    {
        // A hidden gun gets no steps, so its tweens would never finish.
        if (!IsShown) seconds = 0;
        var shift = TweenPosition.Begin(Owner, seconds, Pose.Position);
        Ease(shift, delay);
        Ease(TweenRotation.Begin(Owner, seconds, Pose.Angles), delay);
        // Without a duration the arrival is handled at once, so a hidden gun still starts a
        // pending injection.
        if (seconds > 0) shift.onFinished = _ => Arrived();
        else Arrived();
    }

    void Arrived()
    {
        // While the gun is being equipped, canChange is false and ProcessEquip shows the crosshair
        // instead.
        if (isAimed) AimEnd();
        else if (IsShown && canChange) ShowCrosshair();
        if (isInjectionPending)
        {
            // Cleared first, so that later arrivals don't start the same injection again.
            isInjectionPending = false;
            Injection?.Inject();
        }
        if (!isDown && !isRunning) GameMenu.INSTANCE?.gameController.canControl.Release(this);
    }
}
