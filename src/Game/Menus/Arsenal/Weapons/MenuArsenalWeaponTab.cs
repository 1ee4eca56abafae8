namespace Linxi.Game;

/// <summary>A weapon in the strip.</summary>
public sealed class MenuArsenalWeaponTab : Component
{
    public Image picture;
    public Label label, tierLabel;
    public SceneObject ownedObj, equipedObj;

    public void SetText(string name)
    {
        bool isEquiped = Profile.IsEquipped(name);
        label.Text = name.ToUpperInvariant();
        tierLabel.Text = ProfileGunConfigs.GetTier(name) ?? "";
        picture.Texture = MenuWeaponLoader.Picture(name);
        equipedObj.Active = isEquiped;
        ownedObj.Active = !isEquiped && ProfileGunData.GetGunData(name).isOwned;
    }
}
