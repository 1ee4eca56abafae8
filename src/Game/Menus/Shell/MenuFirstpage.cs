/*
 * Shows the equipped weapons and items from Profile, and puts the selected weapon on the turntable
 * of the current view. Refresh fills the slots and passes a weapon name to SetGun, which a click
 * on a filled weapon slot also calls. The swap methods change Profile and then save and refresh
 * through Save.
 */
namespace Linxi.Game;

/// <summary>The hub between the title and the other pages: what the player takes along.</summary>
[MenuScreen(1, "loadout", Parent = "main", View = "Workbench")]
public sealed class MenuFirstpage : MenuPage
{
    public MenuFirstpageGun gun1, gun2;
    public MenuFirstpageItem item1, item2;
    public Label titleLabel, powerLabel;

    public Panel controls;

    string selected = "";
    bool isViewed;

    internal static MenuTurntable? Turntable => Menu.INSTANCE?.mViews.Current?.GetBelow<MenuTurntable>();

    public override void Refresh()
    {
        gun1.ShowWeapon(Profile.Gun1Name);
        gun2.ShowWeapon(Profile.Gun2Name);
        item1.ShowItem(Profile.Item1Name);
        item2.ShowItem(Profile.Item2Name);
        // The selection is a name, not a slot, so it stays on the same weapon through a swap. If
        // that weapon is no longer equipped, the first slot's is taken, then the second's, which
        // may be empty.
        if (selected == "" || selected != Profile.Gun1Name && selected != Profile.Gun2Name)
            selected = Profile.Gun1Name != "" ? Profile.Gun1Name : Profile.Gun2Name;
        SetGun(selected);
    }

    public override void Show()
    {
        // A page left in the closer view would otherwise come back with its controls hidden.
        if (isViewed) ToggleView();
        base.Show();
    }

    public override void BackClick()
    {
        if (isViewed) ToggleView();
        else base.BackClick();
    }

    /// <summary>Clears the page for a closer look at the weapon, and back.</summary>
    public void ToggleView()
    {
        isViewed = !isViewed;
        Turntable?.SetClose(isViewed);
        controls.Owner.Active = true;
        TweenUIPanel.Begin(controls.Owner, FadeInSeconds, isViewed ? 0 : 1).onFinished = _ => controls.Owner.Active = !isViewed;
    }

    public void SetGun(string weapon)
    {
        selected = weapon;
        // Without the check for an empty name, no selection would match an empty slot and mark it.
        gun1.SetChecked(weapon != "" && weapon == Profile.Gun1Name);
        gun2.SetChecked(weapon != "" && weapon == Profile.Gun2Name);
        Turntable?.Show(weapon);
        titleLabel.Text = weapon.ToUpperInvariant();
        powerLabel.Text = weapon == ""
            ? ""
            : $"{WordResources.GetWord("26001")} {StyleSheet.Tag("accent")}{ProfileGunData.GetScore(weapon)}";
    }

    public void ChangeWeaponClick()
    {
        (Profile.Gun1Name, Profile.Gun2Name) = (Profile.Gun2Name, Profile.Gun1Name);
        Save();
    }

    public void ChangeItemClick()
    {
        (Profile.Item1Name, Profile.Item2Name) = (Profile.Item2Name, Profile.Item1Name);
        Save();
    }

    void Save()
    {
        Profile.UpdateEqiupment();
        AudioManager.INSTANCE.Play("UI/button2");
        Refresh();
    }
}
