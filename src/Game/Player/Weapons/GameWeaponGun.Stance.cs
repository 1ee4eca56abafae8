namespace Linxi.Game;

// How the gun is held: at rest, aimed, carried for a run, or put down.
// Any movement may replace another before it has arrived. So what an arrival owes (the controls, the injection)
// is kept as state, and paid by whichever movement gets there.
public partial class GameWeaponGun
{
    protected const float AimTweenerTime = 0.3f, RunTweenerTime = 0.45f;
    const float downTweenerTime = 0.3f;
    const float normalFov = GameCameraController.NormalFov, aimGunFov = 30;

    bool isDown, isDownByScript, owesControl, owesInjection;

    public bool canChangeAim => state == State.RELOAD ? CanLeaveReload : canChange;

    protected virtual bool CanLeaveReload => IsClipFilled;

    /// <summary>How long the gun waits before it sinks for a run, and how long that takes.</summary>
    protected virtual (float Delay, float Seconds) RunMove => (0.3f, 0.55f);

    /// <summary>Whether the end of the hero's move breaks off what the gun is doing.</summary>
    protected virtual bool RestsOnArrival => false;

    protected float aimFov => GameCameraController.FovAt(Stats.baseZoomRate);

    static GameInjection? Injection => HeroController.INSTANCE?.weaponController.injection;

    bool IsInjecting => owesInjection || Injection is { isPlaying: true };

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
        if (state == State.RELOAD) HurryReload();
        (isRunning, isDown, isDownByScript) = (true, IsInjecting, false);
        GiveUpControl();
        if (!isDown) Move(RunMove.Seconds, RunMove.Delay);
    }

    public override void ReleaseRun()
    {
        LeaveSights();
        (isRunning, isDown, isDownByScript) = (false, IsInjecting, false);
        if (RestsOnArrival) Enter(State.IDLE);
        if (!isDown) Move(RunTweenerTime);
    }

    public override void PutDown(bool isInjection)
    {
        if (state == State.RELOAD && isInjection) HurryReload();
        isDown = true;
        if (isInjection) owesInjection = true;
        else isDownByScript = true;
        GiveUpControl();
        Move(downTweenerTime);
    }

    public override void GetUp(bool isInjection = false)
    {
        if (!isInjection) isDownByScript = false;
        if (IsInjecting || isDownByScript) return;
        LeaveSights();
        isDown = false;
        Enter(State.IDLE);
        float seconds = isRunning ? 0.6f : 0.9f;
        Move(seconds);
        // An injection has left the view wide.
        Zoom(Rig.sceneCamera, normalFov, seconds);
    }

    public override void StandDown()
    {
        (isFiring, owesInjection, owesControl) = (false, false, false);
        if (state == State.FIRE || isAimed) ReleaseAim();
    }

    /// <summary>Narrows the view as the gun comes up to the eye.</summary>
    protected virtual void ZoomIn()
    {
        Zoom(Rig.sceneCamera, aimFov, AimTweenerTime);
        Zoom(Rig.gunCamera, aimGunFov, AimTweenerTime);
    }

    protected virtual void ZoomOut()
    {
        Zoom(Rig.sceneCamera, normalFov, RunTweenerTime);
        Zoom(Rig.gunCamera, normalFov, RunTweenerTime);
    }

    /// <summary>The gun has reached the eye.</summary>
    protected virtual void AimEnd()
    {
        if (scope != null) SetVisible(false);
    }

    protected static void Zoom(Camera camera, float fov, float seconds) =>
        Ease(TweenFieldOfView.Begin(camera.Owner, seconds, fov), 0);

    static void Ease(UITweener tween, float delay) => (tween.method, tween.delay) = (UITweener.Method.EaseInOut, delay);

    void Aim()
    {
        isAimed = true;
        Enter(State.AIM);
        aimPoint?.Hide();
        scope?.Show();
        ZoomIn();
        Move(AimTweenerTime);
    }

    void LeaveSights()
    {
        if (!isAimed) return;
        isAimed = false;
        if (state == State.AIM) Enter(State.IDLE);
        ZoomOut();
        if (scope == null) return;
        scope.Hide();
        Parts.muzzleFlash?.Hide();
        SetVisible(true);
    }

    void GiveUpControl()
    {
        LeaveSights();
        isFiring = false;
        Enter(State.IDLE);
        aimPoint?.Hide();
        owesControl = true;
        GameMenu.INSTANCE?.gameController.canControl = false;
    }

    void ShowCrosshair()
    {
        if (!isDown && !isRunning) aimPoint?.Show();
    }

    void Move(float seconds, float delay = 0)
    {
        // A gun that is not shown gets no steps, so its tweens would never arrive.
        if (!IsShown) seconds = 0;
        var shift = TweenPosition.Begin(Owner, seconds, Pose.Position);
        Ease(shift, delay);
        Ease(TweenRotation.Begin(Owner, seconds, Pose.Angles), delay);
        if (seconds > 0) shift.onFinished = _ => Arrived();
        else Arrived();
    }

    void Arrived()
    {
        if (isAimed) AimEnd();
        else if (IsShown && canChange) ShowCrosshair();
        if (owesInjection)
        {
            owesInjection = false;
            Injection?.Inject();
        }
        if (!owesControl || isDown || isRunning) return;
        owesControl = false;
        GameMenu.INSTANCE?.gameController.canControl = true;
    }
}
