namespace Linxi.Game;

/// <summary>The mission's controls. Buttons and keys call its methods, and the weapons subscribe to its events.</summary>
public sealed class GameMenuController : Component
{
    /// <summary>The items for the next mission; an empty name hides the button.</summary>
    public static string item1Name = "", item2Name = "";

    public Panel panel;
    public TweenUIPanel panelTweener;
    public GameMenuItemView item1View, item2View;
    public SceneObject buttonChangeObj, buttonAimObj, buttonReleaseObj, buttonPauseObj;

    bool isFireHeld, isTriggerPulled;

    public event Action? fireDown, fireRelease, reloadClick, changeWeaponClick, aimClick, pauseClick;

    /// <summary>
    /// The gate for weapons and items. Closing it releases the trigger; when it opens, a fire button that is still held pulls it
    /// again.
    /// </summary>
    public ControlGate canControl { get; } = new();

    /// <summary>The second gate for aiming, which is held while the script moves the hero.</summary>
    public ControlGate canControlItem { get; } = new();

    public void DownFire()
    {
        isFireHeld = true;
        UpdateTrigger();
    }

    public void ReleaseFire()
    {
        isFireHeld = false;
        UpdateTrigger();
    }

    public void ClickReload()
    {
        if (canControl.IsOpen) reloadClick?.Invoke();
    }

    public void ClickChangeWeapon()
    {
        if (canControl.IsOpen) changeWeaponClick?.Invoke();
    }

    public void ClickAim()
    {
        if (canControl.IsOpen && canControlItem.IsOpen) aimClick?.Invoke();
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

    protected override void Step()
    {
        UpdateTrigger();
        ResetButton();
    }

    protected override void Disabled() => ReleaseFire();

    void UpdateTrigger()
    {
        bool isPulled = isFireHeld && canControl.IsOpen;
        if (isPulled == isTriggerPulled) return;
        isTriggerPulled = isPulled;
        (isPulled ? fireDown : fireRelease)?.Invoke();
    }

    void Use(GameMenuItemView view)
    {
        if (!canControl.IsOpen || !GameMenu.IsUndecided || view.Use() is not { } coolDown) return;
        foreach (var shown in new[] { item1View, item2View })
        {
            // Both may hold the same item.
            shown.SetItemName(shown.itemName);
            shown.CoolDown(coolDown);
        }
    }
}
