namespace Linxi.Game;

/// <summary>Keyboard and mouse in a mission. They do what the on-screen buttons do, while it is being played.</summary>
public sealed class MissionKeys : Component
{
    // A click on the right button switches the aim; a longer press lasts until it is let go.
    const float AimHoldSeconds = 0.35f;

    // A wheel sends several notches for one flick.
    const float WheelRestSeconds = 0.3f;

    public GameMenuEnemyDirection enemyDirection;

    /// <summary>What only a finger or the freed mouse needs.</summary>
    public SceneObject pointerButtons;

    bool hadFocus = true, isTriggerHeld, usesFingers;
    double? aimPressedAt;
    double wheelRestsUntil;

    GameMenu Hud => field ??= Owner.Require<GameMenu>();
    GameMenuController Controls => Hud.gameController;

    // Loading and pause both stop the time.
    bool IsPlaying => !Time.Stopped && Hud.uiCamera.IsRunning && HeroController.INSTANCE is { isLoaded: false };

    protected override void Step()
    {
        ReadPause();

        // The click that closed the pause is no shot.
        bool wasCaptured = Input.MouseCaptured;
        Input.MouseCaptured = IsPlaying && !Input.IsDown(Key.Alt);
        usesFingers = Input.Touches.Count > 0 || (usesFingers && Input.MouseMovement == Vector2.Zero);
        pointerButtons.Active = usesFingers || Input.IsDown(Key.Alt);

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
        bool back = Input.WentDown(Key.Escape);
        bool left = (hadFocus && !Input.HasFocus) || Input.Happened(InputKind.FocusLost) || Input.Happened(InputKind.Minimised);
        hadFocus = Input.HasFocus;
        if (left || (back && IsPlaying)) Hud.ShowPauseMenu();
        else if (back || Input.WentDown(Key.MouseBack)) Hud.pauseMenu.Hide();
    }

    // A click within one step is let go in the next, so that the weapon sees it.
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

        if (Input.Wheel == 0 || GameScopeRegulator.TakesWheel) return;
        if (Time.Real >= wheelRestsUntil) Controls.ClickChangeWeapon();
        wheelRestsUntil = Time.Real + WheelRestSeconds;
    }
}
