/*
 * Fills four slots from the two weapon and two item names in Profile, and keeps one slot selected,
 * whose content goes to the stage, the labels and the two route buttons. Refresh reads the profile
 * again, decides which slot is selected and ends in Select, while a click on a filled slot calls
 * Select directly. The swap methods change Profile first and then refresh, because the slots take
 * their content only from there. The closer view is a separate state that fades the controls and
 * has to be undone before the page is shown again.
 */
namespace Linxi.Game;

/// <summary>The page on which the player chooses weapons and items for the next mission.</summary>
[MenuScreen(1, "loadout", Parent = "main", View = "Workbench")]
public sealed class MenuFirstpage : StagePage
{
    public MenuFirstpageGun gun1, gun2;
    public MenuFirstpageItem item1, item2;
    public Label titleLabel, powerLabel;
    public SceneObject gunTipsObj, itemTipsObj, shareBtnObj;

    /// <summary>Tells the reward for sharing.</summary>
    public Label shareRewardLabel;

    /// <summary>Buttons to the selected weapon and item. Without an item, a chest that can be opened comes first.</summary>
    public RouteButton upgrades, items;
    public Panel controls;

    /// <summary>
    /// Null before the first refresh, and later whenever no slot is selected, as when both weapon
    /// slots are empty.
    /// </summary>
    MenuFirstpageSlot? selected;
    bool isViewed;

    MenuFirstpageSlot[] Slots => [gun1, gun2, item1, item2];

    public override void Refresh()
    {
        // Has to come before the names are read, or a used-up item would still be handed to its
        // slot.
        DropWhatIsUsedUp();
        // On the first refresh each filled slot reports a change, so the last one would be
        // selected. Skipping that lets the fallback below begin with the first weapon.
        bool isFirstTime = selected == null;
        string[] goods = [Profile.Gun1Name, Profile.Gun2Name, Profile.Item1Name, Profile.Item2Name];
        foreach (var (slot, good) in Slots.Zip(goods))
            if (slot.Show(good) && !isFirstTime) selected = slot;
        gunTipsObj.Active = !(gun1.isEquiped && gun2.isEquiped) && MenuFirstpageGun.Spare != null;
        itemTipsObj.Active = !item1.isEquiped && !item2.isEquiped && ProfileItemConfigs.IsExistItems();
        // A slot that has become empty loses the selection to gun1, then gun2, then to nothing,
        // even if an item is still equipped.
        if (selected is not { isEquiped: true }) selected = gun1.isEquiped ? gun1 : gun2.isEquiped ? gun2 : null;
        Select(selected);
        SetShare();
    }

    public override void Show()
    {
        if (isViewed) ToggleView();
        base.Show();
    }

    public override void BackClick()
    {
        if (isViewed) ToggleView();
        else base.BackClick();
    }

    /// <summary>Hides the page's controls for a closer look at the weapon, or shows them again.</summary>
    public void ToggleView()
    {
        isViewed = !isViewed;
        Stage?.SetClose(isViewed);
        if (isViewed) Menu.INSTANCE!.mTopbar.Hide();
        else Menu.INSTANCE!.mTopbar.SetPage(hasBack: true);
        // The controls must be active for the fade to be seen in both directions. Only its end
        // hides them, and it reads isViewed at that moment.
        controls.Owner.Active = true;
        TweenUIPanel.Begin(controls.Owner, FadeInSeconds, isViewed ? 0 : 1).onFinished = _ => controls.Owner.Active = !isViewed;
    }

    /// <summary>Shows the content of a slot on the stage. Null clears it.</summary>
    public void Select(MenuFirstpageSlot? slot)
    {
        selected = slot;
        foreach (var other in Slots)
            other.SetChecked(other == slot);
        bool isGun = slot is MenuFirstpageGun;
        titleLabel.Text = isGun ? slot!.Good.ToUpperInvariant() : slot?.titleLabel.Text ?? "";
        powerLabel.Text = isGun
            ? $"{WordResources.GetWord("26001")} {StyleSheet.Tag("accent")}{ProfileGunData.GetScore(slot!.Good)}"
            : "";
        upgrades.route = isGun ? $"upgrade:{slot!.Good}" : "upgrade";
        // Without a selected item, the route falls back to BestBox, and to the grenade if that is
        // null.
        items.route = $"item:{(slot is MenuFirstpageItem ? slot.Good : ProfileItemConfigs.BestBox ?? "grenade")}";
        if (slot is MenuFirstpageItem) Stage?.ShowItem(slot.Good);
        else ShowWeapon(slot?.Good ?? "");
        ShowShareButton();
    }

    public void ChangeWeaponClick()
    {
        (Profile.Gun1Name, Profile.Gun2Name) = (Profile.Gun2Name, Profile.Gun1Name);
        Swapped(gun1, gun2);
    }

    public void ChangeItemClick()
    {
        (Profile.Item1Name, Profile.Item2Name) = (Profile.Item2Name, Profile.Item1Name);
        Swapped(item1, item2);
    }

    public void OnShareClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        MenuShare.Share(selected!.Good);
    }

    protected override void Settled() => ShowShareButton();

    protected override void Created() => ShareManager.DataGot += SetShare;

    protected override void Destroyed() => ShareManager.DataGot -= SetShare;

    /// <summary>A picture needs a weapon on the stage.</summary>
    void ShowShareButton() => shareBtnObj.Active = Constants.IsShowWxShare && Stage?.gunShow != null;

    void SetShare()
    {
        shareRewardLabel.Owner.Active = ShareManager.Reward != "";
        shareRewardLabel.Text = WordResources.GetWord(Profile.shareCount == 0 ? "share_first" : "share_daily");
    }

    void Swapped(MenuFirstpageSlot first, MenuFirstpageSlot second)
    {
        Profile.UpdateEqiupment();
        AudioManager.INSTANCE.Play("UI/button2");
        // The selection follows the goods: if gun1 was selected, its weapon is now in gun2. This
        // is worked out before Refresh, which sees both slots change and would always select the
        // second.
        var next = selected == first ? second : selected == second ? first : selected;
        Refresh();
        if (next is { isEquiped: true }) Select(next);
    }

    static void DropWhatIsUsedUp()
    {
        static bool IsUsedUp(string name) => name != "" && !ProfileItemConfigs.IsOwned(name);
        // Returns early so that the equipment is updated only when a name is really cleared.
        if (!IsUsedUp(Profile.Item1Name) && !IsUsedUp(Profile.Item2Name)) return;
        if (IsUsedUp(Profile.Item1Name)) Profile.Item1Name = "";
        if (IsUsedUp(Profile.Item2Name)) Profile.Item2Name = "";
        Profile.UpdateEqiupment();
    }
}
