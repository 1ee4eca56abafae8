namespace Linxi.Game;

/// <summary>A screen that lives through a change of scene, shows how far a loader has come, and fades when it is done.</summary>
public abstract class LoadingScreen : Component
{
    const float BarWidth = 950, BarHeight = 18, BarMargin = 60;

    public TweenUIPanel panelTweener;
    public SceneObject circleTrans, fillTrans;

    /// <summary>The groove that the fill runs in.</summary>
    public SceneObject trackTrans;

    TimeHold? standstill;
    float targetProgress, currentProgress;
    bool isLoadEnd, isHided;

    protected virtual float rotateSpeed => 350;

    /// <summary>How much of the bar may fill in a second.</summary>
    protected virtual float progressSpeed => 1;

    protected override void Step()
    {
        circleTrans.LocalRotation *= Quaternion.FromEuler(0, 0, -rotateSpeed * Time.RealDelta);
        currentProgress = Math.Min(targetProgress, currentProgress + progressSpeed * Time.RealDelta);
        ShowProgress();
        if (isHided || !isLoadEnd || currentProgress < 1 || Graphics.IsPreparing) return;
        isHided = true;
        Hide();
    }

    protected override void Destroyed() => Uncover();

    /// <summary>Keeps the game's time still until the mission can be seen. A failed load leads to the menu instead.</summary>
    protected void LoadMission(GameStgLoader loader)
    {
        Owner.Survive();
        standstill = Time.Hold(0);
        Graphics.IsLevelCovered = true;
        loader.loadRoutineDelegate = (_, progress) => targetProgress = progress;
        loader.loadEndDelegate = _ => isLoadEnd = true;
        loader.loadFailedDelegate = _ =>
        {
            standstill.Release();
            var menuLoader = new SceneObject(nameof(MenuLoader)).Add<MenuLoader>();
            Follow(menuLoader);
            menuLoader.StartLoad();
        };
        loader.StartLoad();
    }

    protected void Follow(MenuLoader loader)
    {
        Owner.Survive();
        loader.loadRoutineDelegate += (_, progress) => targetProgress = Math.Max(targetProgress, progress);
        loader.loadEndDelegate += _ => isLoadEnd = true;
    }

    protected virtual void Hide() => Fade();

    protected void Fade()
    {
        Uncover();
        (panelTweener.from, panelTweener.to) = (1, 0);
        panelTweener.onFinished = _ => HideEnd();
        panelTweener.Replay();
    }

    void Uncover()
    {
        standstill?.Release();
        Graphics.IsLevelCovered = false;
    }

    void HideEnd()
    {
        HeroController.INSTANCE?.weaponController.EnableWeapon();
        Owner.Destroy();
    }

    void ShowProgress()
    {
        float width = Math.Min(BarWidth, InterfaceCamera.Width - 2 * BarMargin);
        trackTrans.LocalScale = new Vector3(width, BarHeight, 1);
        fillTrans.LocalScale = new Vector3(float.Lerp(0.01f, width, currentProgress), BarHeight, 1);
        fillTrans.LocalPosition = fillTrans.LocalPosition with { X = -width / 2 };
    }
}
