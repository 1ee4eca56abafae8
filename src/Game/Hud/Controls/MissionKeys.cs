namespace Linxi.Game;

/// <summary>Keyboard and mouse input in a mission, which triggers the same actions as the on-screen buttons.</summary>
public sealed class MissionKeys : Component
{
    // A click of the right button toggles aiming; a longer press aims until it is released.
    const float AimHoldSeconds = 0.35f;

    // A flick of the wheel sends several notches.
    const float WheelDebounceSeconds = 0.3f;

    public GameMenuEnemyDirection enemyDirection;

    /// <summary>Buttons that only touch or the free mouse cursor needs.</summary>
    public SceneObject pointerButtons;

    bool hadFocus = true, isTriggerHeld, usesTouch;
    double? aimPressedAt;
    double wheelIgnoredUntil;

    GameMenu Hud => field ??= Owner.Require<GameMenu>();
    GameMenuController Controls => Hud.gameController;

    // Loading and pause both stop time.
    bool IsPlaying => !Time.Stopped && Hud.uiCamera.IsRunning && HeroController.INSTANCE is { isLoaded: false };

    protected override void Step()
    {
        ReadPause();

        // The click that closes the pause menu must not fire.
        bool wasCaptured = Input.MouseCaptured;
        Input.MouseCaptured = IsPlaying && !Input.IsDown(Key.Alt);
        usesTouch = Input.Touches.Count > 0 || (usesTouch && Input.MouseMovement == Vector2.Zero);
        pointerButtons.Active = usesTouch || Input.IsDown(Key.Alt);

        bool acts = IsPlaying && GameMenu.IsUndecided;
        bool mouseActs = acts && wasCaptured && Input.MouseCaptured;
        ReadTrigger(mouseActs);
        if (acts) ReadKeys();
        if (mouseActs) ReadMouse();
    }

    protected override void Disabled()
    {
        Input.MouseCaptured = false;
        ReadTrigger(acts: false);
    }

    void ReadPause()
    {
        bool escape = Input.WentDown(Key.Escape);
        bool lostFocus = (hadFocus && !Input.HasFocus)
            || Input.Happened(InputKind.FocusLost) || Input.Happened(InputKind.Minimised);
        hadFocus = Input.HasFocus;
        if (lostFocus || (escape && IsPlaying)) Hud.ShowPauseMenu();
        else if ((escape || Input.WentDown(Key.MouseBack)) && !Boxes.TakeKeys) Hud.pauseMenu.Hide();
    }

    // A click within one step is released in the next, so that the weapon registers it.
    void ReadTrigger(bool acts)
    {
        bool pulled = acts && Input.WentDown(Key.MouseLeft);
        if (isTriggerHeld && (pulled || !acts || !Input.IsDown(Key.MouseLeft)))
        {
            isTriggerHeld = false;
            Controls.ReleaseFire();
        }
        if (!pulled) return;
        isTriggerHeld = true;
        Controls.DownFire();
    }

    void ReadKeys()
    {
        if (Input.WentDown(Key.R)) Controls.ClickReload();
        if (Input.WentDown(Key.Q)) Controls.ClickChangeWeapon();
        if (Input.WentDown(Key.Digit1) && Controls.item1View.IsRunning) Controls.item1View.OnClick();
        if (Input.WentDown(Key.Digit2) && Controls.item2View.IsRunning) Controls.item2View.OnClick();
        if (Input.WentDown(Key.F) && enemyDirection.turnButtonObj.ActiveInScene) enemyDirection.TurnClick();
    }

    void ReadMouse()
    {
        if (Input.WentDown(Key.MouseRight) && (Controls.buttonAimObj.Active || Controls.buttonReleaseObj.Active))
        {
            aimPressedAt = Time.Real;
            Controls.ClickAim();
        }
        if (!Input.IsDown(Key.MouseRight))
        {
            if (Time.Real - aimPressedAt > AimHoldSeconds && Controls.buttonReleaseObj.Active) Controls.ClickAim();
            aimPressedAt = null;
        }

        if (Input.Wheel == 0 || GameScopeRegulator.CapturesWheel) return;
        if (Time.Real >= wheelIgnoredUntil) Controls.ClickChangeWeapon();
        wheelIgnoredUntil = Time.Real + WheelDebounceSeconds;
    }
}
