/*
 * Shows one weapon slot, whose click selects its weapon on the page above or, when empty, opens
 * the screen for "gun".
 */
namespace Linxi.Game;

/// <summary>A weapon slot of the first page.</summary>
public sealed class MenuFirstpageGun : Component
{
    public Label titleLabel;
    public Image gunTexture;
    public SceneObject addInfoObj, selectedSpriteObj, backlight;

    string weaponName = "";

    public void ShowWeapon(string name)
    {
        // A weapon that isn't cached makes the slot look empty, but its name stays in Profile.
        weaponName = AssetBundleLoader.IsCached(name) ? name : "";
        titleLabel.Text = weaponName.ToUpperInvariant();
        gunTexture.Texture = weaponName == "" ? null : MenuWeaponLoader.Picture(weaponName);
        addInfoObj.Active = weaponName == "";
        backlight.Active = weaponName != "";
        // An empty slot is usable only if a screen answers the route, since Go would otherwise
        // just log a warning.
        Owner.Require<Button>().Usable = weaponName != "" || MenuScreens.Find("gun") != null;
    }

    public void SetChecked(bool isChecked) => selectedSpriteObj.Active = isChecked;

    public void Click()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        if (weaponName != "") Owner.GetAbove<MenuFirstpage>()!.SetGun(weaponName);
        else Menu.INSTANCE!.Go("gun");
    }
}
