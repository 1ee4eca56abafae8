namespace Linxi.Game;

/// <summary>The control panel. Buttons and keys call its operations, and the weapons listen to its events.</summary>
public sealed class GameMenuController : Component
{
    /// <summary>The items for the next mission; an empty name hides the button.</summary>
    public static string item1Name = "", item2Name = "";

    public bool canControl = true;

    /// <summary>A second gate, for aiming only: closed while the hero is led along.</summary>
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

    // Without a gate: the weapon would fire on if the gate closed while the trigger is held.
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
        // Controls that were hidden before the pause, for a bullet's flight, stay so.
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
