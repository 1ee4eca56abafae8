namespace Linxi.Game;

/// <summary>The root of a mission's HUD: the rest of the game accesses all its parts through it.</summary>
public sealed class GameMenu : Component
{
    public const string TemplatePath = "UI/GameUIRoot";

    public UICamera uiCamera;
    public GameMenuController gameController;
    public GameMenuInformation gameInfomation;

    /// <summary>The panel around the goal and the hero's health, which has a fade of its own.</summary>
    public Panel status;

    public GameMenuTalkController talkController;
    public GameMenuPause pauseMenu;
    public GameMenuEnd endMenu;
    public GameCameraTouchPad touchPadLeft, touchPadRight;
    public SceneObject effectPanelTrans, effect2PanelTrans;
    public GameGunUIProjector lightProj;
    public RiverCrabSwitch colorFlashSwitch;
    public GameUILightningFlash lightningFlash;
    public CameraShakeEffect camShake;

    public static GameMenu? INSTANCE { get => field.Alive(); private set; }

    public GameUIColorFlash colorFlash => colorFlashSwitch.GetObjectComponent<GameUIColorFlash>("")!;

    /// <summary>False once the mission is lost or won: then it can be neither paused nor quit.</summary>
    public static bool IsUndecided => HeroController.INSTANCE is { IsPlaying: true };

    public static void CreateGameMenu() => PrefabResources.Get(TemplatePath)?.Copy();

    public void SetVisible(bool isVisible) => uiCamera.Owner.Active = isVisible;

    public void SetControllerVisible(bool isVisible)
    {
        gameController.panelTweener.On = false;
        gameController.panel.Alpha = isVisible ? 1 : 0;
        if (isVisible) gameController.canControl.Release(this);
        else gameController.canControl.Hold(this);
    }

    public void ShowPauseMenu()
    {
        if (!IsUndecided || pauseMenu.IsOpen) return;
        gameController.Hide();
        pauseMenu.Show();
    }

    protected override void Created()
    {
        INSTANCE = this;
        gameController.pauseClick += ShowPauseMenu;
        gameController.pauseClick += static () => ActivityMessage.SendClickRequest("PAUSE_IN_GAME");
    }
}
