namespace Linxi.Game;

public sealed class MenuFirstpageGun : MenuFirstpageSlot
{
    public Image gunTexture;
    public SceneObject backlight;

    protected override string Way => "gun:Pistol";

    protected override bool Fill(string name)
    {
        // One that would have to be downloaded stays equipped: only its slot shows empty.
        bool isHere = name != "" && AssetBundleLoader.IsCached(name);
        titleLabel.Text = name.ToUpperInvariant();
        gunTexture.Texture = isHere ? MenuWeaponLoader.Picture(name) : null;
        backlight.Active = isHere;
        return isHere;
    }
}
