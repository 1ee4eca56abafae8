namespace Linxi.Game;

/// <summary>
/// Plays camera shots one after the other, each with a caption and between black-outs. The game is slower meanwhile, and a shot
/// may freeze it until the player clicks.
/// </summary>
public sealed class CameraFocus : ScriptedView
{
    const string Slowness = "Focus", Freeze = "Pause";
    const float Speed = 0.5f, Patience = 0.5f;

    // x and y are fractions of the target's size from its lower left corner, z is the distance before it in target heights.
    static readonly (Vector3 From, Vector3 To)[] presetPositionPercent =
    [
        (new(0.5f, 2, 2), new(0.5f, 0, 2)), (new(0.1f, 0, 3), new(0.9f, 1, 3)),
        (new(0.4f, 1, 2), new(0.6f, 0, 2)), (new(0.6f, 1, 1), new(0.4f, 0.5f, 1)),
    ];

    static readonly (Vector3 From, Vector3 To)[] presetRotationPercent =
        [(new(0, -60, 0), new(0, 60, 0)), (new(0, -45, 0), new(0, 45, 0)), (new(0, -30, 0), new(0, 30, 0)),
            (new(0, 60, 0), default)];

    readonly List<CameraFocusTask> taskList = [];
    Action? allEndAction;
    float blackOut;
    bool isDarkening, isShown;

    public static CameraFocus? INSTANCE { get => field.Alive(); private set; }

    protected override SceneObject Eye => field ??= new SceneObject("PositionDelta", rotateDelta);
    protected override bool IsWanted => taskList.Count > 0;

    SceneObject rotateDelta => field ??= new SceneObject("rotationDelta", Owner);

    /// <summary>Queues a shot.</summary>
    /// <param name="fendAction">Called once, when all shots are over and the hero has the view again.</param>
    /// <param name="fromV3">The start of the move for the custom styles; the others pick their own.</param>
    /// <param name="focusCenter">The point that the camera looks at, in the target's space; 0 looks at its upper half.</param>
    public void CameraLook(SceneObject ftarget, CameraFocusStyle style, string taskTag = "", bool isPauseForEvent = false,
        Action? fendAction = null, Vector3 fromV3 = default, Vector3 toV3 = default, Vector3 focusCenter = default,
        CEffect screenEffect = CEffect.NoEffect, float duration = 5, float showTime = 1)
    {
        allEndAction += fendAction;
        taskList.Add(new CameraFocusTask
        {
            target = ftarget,
            focusStyle = style,
            tag = taskTag,
            isPauseForEvent = isPauseForEvent,
            notifyAction = isPauseForEvent ? ShowContinue : null,
            Move = style switch
            {
                CameraFocusStyle.LINEAR => Rng.Cosmetic.Pick(presetPositionPercent),
                CameraFocusStyle.ROTATE => Rng.Cosmetic.Pick(presetRotationPercent),
                _ => (fromV3, toV3),
            },
            focusCenter = focusCenter,
            effectType = screenEffect,
            duration = duration,
            showTime = showTime,
        });
    }

    /// <summary>Continues after a shot that has frozen the game.</summary>
    public void OnClick()
    {
        if (!isShown || taskList is not [{ isPauseForEvent: true } shot, ..]) return;
        GameSlowMotion.INSTANCE.Stop(Freeze);
        shot.isClickContinue = true;
    }

    protected override void Created()
    {
        base.Created();
        INSTANCE = this;
        PrefabResources.Get("UI/CameraFocusUI")?.Copy(GameMenu.INSTANCE?.uiCamera.Owner);
    }

    protected override void Begin() => BlackOut(taskList[0].showTime);

    protected override void Tick()
    {
        // The black-out itself is only a picture, which another effect or the player's settings may suppress.
        if (isDarkening && (blackOut -= Time.UnpausedDelta) <= 0) Cut();
        if (!isShown) return;
        taskList[0].Update(Owner, rotateDelta, Eye);
        if (taskList[0].IsOver) CallNext();
    }

    protected override void Clear()
    {
        if (isShown) ScreenEffect.INSTANCE?.PopEffect(taskList[0].effectType, EffectFade);
        if (isDarkening) ScreenEffect.INSTANCE?.PopEffect(CEffect.LookAnother, EffectFade);
        if (isPlaying) CameraFocusUI.INSTANCE?.Dismiss();
        taskList.Clear();
        allEndAction = null;
        isDarkening = isShown = false;
    }

    static void ShowContinue()
    {
        GameSlowMotion.INSTANCE.Slow(Freeze, 0, GameSlowMotion.UntilStopped);
        CameraFocusUI.INSTANCE?.clickToContinue.Active = true;
    }

    void BlackOut(float seconds)
    {
        isDarkening = true;
        blackOut = seconds + Patience;
        ScreenEffect.INSTANCE?.PushEffect(CEffect.LookAnother, EffectFade, 1,
            new CScreenFloat("showTime", seconds), new CScreenAction("showAction", Cut));
    }

    /// <summary>Cuts to the next shot, or back to the hero, while the screen is black.</summary>
    void Cut()
    {
        if (!isDarkening) return;
        isDarkening = false;
        ScreenEffect.INSTANCE?.PopEffect(CEffect.LookAnother, EffectFade);
        if (taskList.Count > 0) BeginAction(taskList[0]);
        else End();
    }

    void BeginAction(CameraFocusTask shot)
    {
        isShown = true;
        GameSlowMotion.INSTANCE.Slow(Slowness, Speed, shot.duration);
        ScreenEffect.INSTANCE?.PushEffect(shot.effectType, EffectFade);
        ShowRig();
        shot.Begin(Owner, rotateDelta, Eye);
        CameraFocusUI.INSTANCE?.Show(shot.tag);
    }

    void CallNext()
    {
        var over = taskList[0];
        taskList.RemoveAt(0);
        isShown = false;
        GameSlowMotion.INSTANCE.Stop(Freeze);
        ScreenEffect.INSTANCE?.PopEffect(over.effectType, EffectFade);
        CameraFocusUI.INSTANCE?.Dismiss();
        BlackOut(taskList.Count > 0 ? taskList[0].showTime : over.showTime);
    }

    void End()
    {
        GameSlowMotion.INSTANCE.Stop(Slowness);
        Return();
        var ended = allEndAction;
        allEndAction = null;
        ended?.Invoke();
    }
}
