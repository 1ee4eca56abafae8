namespace Linxi.Game;

/// <summary>The mission's controls. Buttons and keys call its methods, and the weapons subscribe to its events.</summary>
public sealed class GameMenuController : Component
{
    /// <summary>The items for the next mission; an empty name hides the button.</summary>
    public static string item1Name = "", item2Name = "";

    public bool canControl = true;

    /// <summary>Also required for aiming: false while the hero is moved by the script.</summary>
    public bool canControlItem = true;

    public Panel panel;
    public TweenUIPanel panelTweener;
    public GameMenuItemView item1View, item2View;
    public SceneObject buttonChangeObj, buttonAimObj, buttonReleaseObj, buttonPauseObj;

    public event Action? fireDown, fireRelease, reloadClick, changeWeaponClick, aimClick, pauseClick;

    public void DownFire()
    {
        if (canControl) fireDown?.Invoke();
    }

    // Not gated by canControl, or a weapon could keep firing after the trigger is released.
    public void ReleaseFire() => fireRelease?.Invoke();

    public void ClickReload()
    {
        if (canControl) reloadClick?.Invoke();
    }

    public void ClickChangeWeapon()
    {
        if (canControl) changeWeaponClick?.Invoke();
    }

    public void ClickAim()
    {
        if (canControl && canControlItem) aimClick?.Invoke();
    }

    public void ClickPause()
    {
        if (!Constants.isTutorial) pauseClick?.Invoke();
    }

    public void ClickItem1(GameMenuItemView itemView) => Use(item1View);

    public void ClickItem2(GameMenuItemView itemView) => Use(item2View);

    public void Show()
    {
        // Controls that were hidden before the pause, as for a bullet camera, stay hidden.
        if (panel.Alpha > 0 || panelTweener.On) panelTweener.Replay();
        Owner.Active = true;
    }

    public void Hide() => Owner.Active = false;

    public void ResetButton()
    {
        var weapons = HeroController.INSTANCE?.weaponController;
        buttonChangeObj.Active = weapons?.totalCount > 1;
        if (HeroController.INSTANCE is { isDead: true }) Hide();
        if (weapons?.nowWeapon is not { } weapon) return;
        buttonAimObj.Active = weapon is { canBeAimed: true, isAimed: false };
        buttonReleaseObj.Active = weapon is { canBeAimed: true, isAimed: true };
    }

    protected override void Started()
    {
        buttonPauseObj.Active = !Constants.isTutorial;
        item1View.SetItemName(item1Name);
        item2View.SetItemName(item2Name);
        item1View.clickDelegate = ClickItem1;
        item2View.clickDelegate = ClickItem2;
    }

    protected override void Step() => ResetButton();

    void Use(GameMenuItemView view)
    {
        if (!canControl || !GameMenu.IsUndecided || view.Use() is not { } coolDown) return;
        item1View.CoolDown(coolDown);
        item2View.CoolDown(coolDown);
    }
}
