namespace Linxi.Game;

/// <summary>The pause menu, which stops time until the player resumes or quits.</summary>
public sealed class GameMenuPause : Component
{
    public Label infoLabel;
    public TweenUIPanel panelTweener;
    public UITweener[] tweeners = [];
    public SceneObject quitButtonObj;

    TimeHold? hold;

    /// <summary>Whether the menu is open. Already false while the panel fades out.</summary>
    public bool IsOpen => hold != null;

    public void Show()
    {
        if (IsOpen) return;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button2");
        hold = Time.Hold(0);
        Owner.Active = true;
        Slide(open: true);
        // The goal line names the present task. What is played for points keeps one, and its description tells how to make them.
        string rules = MissionRules.IsForScore(GameStgLoader.missionName) ? GameStgLoader.stgConfig?.descriptionkey ?? "" : "";
        infoLabel.Word = WordResources.GetWord(rules) != "" ? rules : GameMenu.INSTANCE!.gameInfomation.label.Word;
        quitButtonObj.Active = !Constants.isTutorial;
        GameCameraController.INSTANCE?.StopMove();
        GameWeapon.Current?.isFiring = false;
        ScreenEffect.INSTANCE?.PushEffect(CEffect.SingleDark);
    }

    public void Hide()
    {
        if (!IsOpen) return;
        ReleaseTime();
        Slide(open: false);
        GameMenu.INSTANCE?.gameController.Show();
        ScreenEffect.INSTANCE?.PopEffect(CEffect.SingleDark);
    }

    public void PlayClick()
    {
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button1");
        Hide();
    }

    public void QuitClick()
    {
        if (!IsOpen || !GameMenu.IsUndecided) return;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/back");
        Hide();
        HeroController.INSTANCE?.PlayHeroDieNoSlomo();
    }

    public void HideEnd() => Owner.Active = false;

    protected override void Step()
    {
        if (!GameMenu.IsUndecided) Hide();
    }

    protected override void Destroyed() => ReleaseTime();

    void Slide(bool open)
    {
        panelTweener.onFinished = open ? null : _ => HideEnd();
        panelTweener.Play(open);
        foreach (var tweener in tweeners)
            tweener.Play(!open);
    }

    void ReleaseTime()
    {
        hold?.Release();
        hold = null;
    }
}
