namespace Linxi.Game;

/// <summary>A screen that survives a scene change, shows the progress of a loader, and fades out when it has finished.</summary>
public abstract class LoadingScreen : Component
{
    const float BarWidth = 950, BarHeight = 18, BarMargin = 60;

    public TweenUIPanel panelTweener;
    public SceneObject circleTrans, fillTrans;

    /// <summary>The background of the progress bar.</summary>
    public SceneObject trackTrans;

    TimeHold? timeHold;
    float targetProgress, currentProgress;
    bool isLoadEnd, isHided;

    // Only a mission stays covered until all its assets are on the GPU; the menu appears earlier.
    bool isMission;

    /// <summary>The loading screen that covers the menu while it starts.</summary>
    public static LoadingScreen? BeforeMenu { get => field.Alive(); private set; }

    protected virtual float rotateSpeed => 350;

    /// <summary>The maximum fraction of the bar that fills per second.</summary>
    protected virtual float progressSpeed => 1;

    protected override void Step()
    {
        circleTrans.LocalRotation *= Quaternion.FromEuler(0, 0, -rotateSpeed * Time.RealDelta);
        currentProgress = Math.Min(targetProgress, currentProgress + progressSpeed * Time.RealDelta);
        ShowProgress();
        if (isHided || !isLoadEnd || currentProgress < 1 || isMission && Graphics.IsWarmingUp) return;
        isHided = true;
        Hide();
    }

    protected override void Destroyed() => RevealLevel();

    /// <summary>Stops game time until the mission is visible. If it cannot be loaded, the menu is loaded instead.</summary>
    protected void LoadMission(GameStgLoader loader)
    {
        Owner.Survive();
        isMission = true;
        timeHold = Time.Hold(0);
        Graphics.Cover = Owner.Require<Camera>();
        loader.loadRoutineDelegate = (_, progress) => targetProgress = progress;
        loader.loadEndDelegate = _ =>
        {
            isLoadEnd = true;
            Graphics.PrepareLevel();
        };
        loader.loadFailedDelegate = _ =>
        {
            isMission = false;
            timeHold.Release();
            var menuLoader = new SceneObject(nameof(MenuLoader)).Add<MenuLoader>();
            TrackProgress(menuLoader);
            menuLoader.StartLoad();
        };
        loader.StartLoad();
    }

    protected void TrackProgress(MenuLoader loader)
    {
        BeforeMenu = this;
        Owner.Survive();
        loader.loadRoutineDelegate += (_, progress) => targetProgress = Math.Max(targetProgress, progress);
        loader.loadEndDelegate += _ => isLoadEnd = true;
    }

    protected virtual void Hide() => FadeOut();

    protected void FadeOut()
    {
        RevealLevel();
        panelTweener.from = 1;
        panelTweener.to = 0;
        panelTweener.onFinished = _ => HideEnd();
        panelTweener.Replay();
    }

    void RevealLevel()
    {
        timeHold?.Release();
        Graphics.Cover = null;
    }

    void HideEnd()
    {
        HeroController.INSTANCE?.weaponController.EnableWeapon();
        Owner.Destroy();
    }

    void ShowProgress()
    {
        float width = Math.Min(BarWidth, UICamera.Width - 2 * BarMargin);
        trackTrans.LocalScale = new Vector3(width, BarHeight, 1);
        fillTrans.LocalScale = new Vector3(float.Lerp(0.01f, width, currentProgress), BarHeight, 1);
        fillTrans.LocalPosition = fillTrans.LocalPosition with { X = -width / 2 };
    }
}
